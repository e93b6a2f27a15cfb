/*
 * Sets the icon and amount through the base class, then restarts a tween that rewrites the text
 * from 0 to the amount.
 */
using System.Globalization;
using Engine.Motion;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency whose amount counts up from 0. The amount is written without digit groups.</summary>
public sealed class SelfIncrementalCurrencyComponent : UICurrencyBaseComponent
{
    [Authored]
    internal float _incrementDelay = 0.3f;

    [Authored]
    internal float _incrementDuration = 0.6f;

    [Authored]
    internal Curve _incrementationCurve = Curve.Smooth;

    public override void Setup(Sprite? icon, int value)
    {
        base.Setup(icon, value);
        Write(0);
        // Ends a count still running from an earlier Setup, which would otherwise write over this
        // one.
        this.StopTweens();
        Tweens.Value(0, 1, _incrementDuration, progress => Write(Math.Clamp(progress, 0, 1)), this)
            .WithEase(_incrementationCurve)
            .After(_incrementDelay);

        // Rounds to whole units: 50 at progress 0.25 is 12.5, shown as 12, since halves go to the
        // even number.
        void Write(double progress) => Setup(((int)Math.Round(progress * value)).ToString(CultureInfo.InvariantCulture));
    }
}
