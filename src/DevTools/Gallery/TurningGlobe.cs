using System.Numerics;

namespace Tilewind.DevTools.Gallery;

/// <summary>Turns its object about the upright axis.</summary>
internal sealed class TurningGlobe : Component
{
    protected override void OnFrame() =>
        Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll((float)FrameTime.Now, 0.3f, 0);
}
