/*
 * Repeats a tween that swells the scale from 1 to 1.03 and back, starting five seconds after
 * enabling or release. Pressing or disabling stops it and resets the scale.
 */
using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>Makes an idle button pulse, so that the player sees how to go on.</summary>
public sealed class IdleBreath : Component, IPressed, IReleased
{
    private const double IdleSeconds = 5;
    private const double BreathSeconds = 1.6;
    private const float LargestScale = 1.03f;

    public void OnPressed(PointerEvent e) => Rest();

    public void OnReleased(PointerEvent e) => Breathe();

    protected override void OnEnabled() => Breathe();

    protected override void OnDisabled() => Rest();

    private void Breathe()
    {
        // Stops a running tween first, so that two never drive the scale together.
        Rest();
        Tweens.Value(0, 1, BreathSeconds, SetBreath, this)
            .WithEase(Ease.Linear)
            .After(IdleSeconds)
            .Repeat(-1)
            .Unscaled();
    }

    private void SetBreath(float share)
    {
        // Gives 0 at share 0, 1 at 0.5 and 0 again at 1, so repeats join without a jump.
        float fullness = (1 - MathF.Cos(share * MathF.Tau)) / 2;
        Transform.LocalScale = new(1 + ((LargestScale - 1) * fullness));
    }

    private void Rest()
    {
        if (!this.HasTweens())
            return;

        this.StopTweens();
        Transform.LocalScale = new(1);
    }
}
