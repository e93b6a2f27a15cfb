/*
 * Turns the object each frame in proportion to the frame time, so a frame of 0.02 s adds 2
 * degrees.
 */
using System.Numerics;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Spins its object about the vertical axis.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    protected override void OnFrame()
    {
        float angle = float.DegreesToRadians(DegreesPerSecond * FrameTime.Delta);
        // Normalized so that rounding does not build up over many frames.
        Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle) * Transform.Rotation);
    }
}
