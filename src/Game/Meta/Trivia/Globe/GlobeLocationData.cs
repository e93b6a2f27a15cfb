using System.Numerics;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>A place on the globe. The angles are those from which the camera looks straight at it, in degrees.</summary>
public sealed class GlobeLocationData(float yaw, float pitch, float height)
{
    public float Yaw { get; } = yaw;

    /// <summary>Negative in the north.</summary>
    public float Pitch { get; } = pitch;

    public Vector3 Position { get; } = Vector3.Transform(Vector3.UnitZ * height, Turns.Look(pitch, yaw));

    /// <summary>Null while no player shows here.</summary>
    public ChallengeLocationMarker? Marker { get; set; }
}
