/*
 * Animates a reward icon that shrinks into place, bounces and reveals a number counting up.
 * OnEnabled hides both parts and schedules the landing, whose end calls Count. Tweens belong to
 * this component, so OnDisabled can stop them together.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Currencies;

namespace Tilewind.Levels.Success;

/// <summary>A reward that lands after the one before it and then counts up.</summary>
public sealed class RewardLanding : UICurrencyBaseComponent
{
    private const double FirstDelay = 0.55;
    private const double DelayBetween = 0.3;
    private const double LandSeconds = 0.28;
    private const double LiftSeconds = 0.15;
    private const float StartScale = 2.4f;
    private const float LiftScale = 1.18f;

    private int _value;

    public override void SetValue(int value)
    {
        _value = value;
        base.SetValue(value);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.StopTweens();
        // The place among the siblings sets the order: the first starts at 0.55, the second at
        // 0.85, the third at 1.15. A landing takes 0.28, so it ends before the next begins.
        double delay = FirstDelay + (Transform.SiblingIndex * DelayBetween);
        _icon.Alpha = 0;
        _icon.Transform.LocalScale = new Vector3(StartScale);
        _number.SceneObject.SetActive(false);
        Run(_icon.FadeTo(1, LandSeconds / 2), delay);
        Run(_icon.Transform.ScaleTo(1, LandSeconds).WithEase(Ease.InQuad), delay);
        Run(Tweens.Delay(LandSeconds, Count, this), delay);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.StopTweens();
    }

    private void Count()
    {
        _icon.Transform.LocalScale = new Vector3(LiftScale);
        Run(_icon.Transform.ScaleTo(1, LiftSeconds), 0);
        _number.SceneObject.SetActive(true);
        if (_value <= 1)
            return;

        // Large amounts count for longer, but do not hold up the sequence.
        double seconds = Math.Clamp(_value * 0.012, 0.3, 1.2);
        // A value of 10 counts for 0.3 seconds, 50 for 0.6 and 200 for 1.2.
        Run(Tweens.Value(0, _value, seconds, value => _number.Text = ((int)value).ToCurrency(), this), 0);
    }

    private void Run(Tween tween, double delay) => tween.After(delay).OwnedBy(this).Unscaled();
}
