using System.Numerics;
using Engine.Devices;

namespace Tilewind.Ui.Rotation;

/// <summary>Tracks the orientation of the UI. Angles are in radians.</summary>
public interface IOrientationTracker
{
    event Action<DeviceOrientation>? OrientationChanged;

    /// <summary>Returns the orientation that was announced last.</summary>
    DeviceOrientation GetCurrentDeviceOrientation();

    /// <summary>Returns the signed angle of the shorter turn, from -π to π.</summary>
    float GetAngleOfRotationFromTo(DeviceOrientation from, DeviceOrientation to);

    /// <summary>Whether the turn is half a circle, which keeps the shape of the screen.</summary>
    bool IsRotationFlip(DeviceOrientation from, DeviceOrientation to);

    /// <summary>Turns a vector by the current orientation.</summary>
    /// <param name="inverseLandscape">Also negates its y in a landscape orientation.</param>
    Vector2 GetOrientationRotatedVector(Vector2 vector, bool inverseLandscape);
}
