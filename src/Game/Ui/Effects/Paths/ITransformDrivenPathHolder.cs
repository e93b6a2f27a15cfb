using System.Numerics;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>Owns a path along which rewards fly. It gives either a moving point to follow or waypoints.</summary>
public interface ITransformDrivenPathHolder
{
    /// <summary>The name under which <see cref="TransformDrivenPathsRegister"/> knows the holder.</summary>
    string PathUid { get; }

    /// <summary>A blocked path must not be flown.</summary>
    bool IsBlocked => false;

    /// <summary>Returns the handle of one flight, or null if the holder has no moving point.</summary>
    FollowingTransform? GetFollowingTransformFromStartPosition(Vector3? startPosition = null);

    /// <summary>Returns a new array of world positions.</summary>
    Vector3[] GetWaypointPositions();
}
