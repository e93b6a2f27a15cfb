/*
 * Adds the speed times the frame time to the object's local angle each frame; SetRotation changes
 * only the speed and Run only enables the component.
 */
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Turns its object at a steady speed.</summary>
public sealed class RotateAnimator : QzvComponent
{
    private const float SlowestSpeed = 0.001f;

    /// <summary>In degrees per second.</summary>
    [Authored]
    internal float _rotationSpeed;

    public void Run() => Enabled = true;

    public RotateAnimator SetRotation(float degreesPerSecond)
    {
        _rotationSpeed = degreesPerSecond;
        return this;
    }

    protected override void OnFrame()
    {
        // Speeds within 0.001 of zero, either way, leave the angle untouched.
        if (MathF.Abs(_rotationSpeed) > SlowestSpeed)
            Transform.LocalAngle += FrameTime.Delta * _rotationSpeed;
    }
}
