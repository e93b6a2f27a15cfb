/*
 * Shows a reward icon with two amount labels, of which UseCustomLocalization leaves one active.
 * The string Setup writes to both, so they can be switched later without another Setup.
 */
using Engine.Clips;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Currencies;

/// <summary>One reward of a league.</summary>
public sealed class UICurrencyComponentLeagueReward
    : UICurrencyBaseComponent, ICustomCurrencyLocalizator, ICurrencyDelayedAnimation
{
    /// <summary>Replaces the usual amount label while custom localization is on.</summary>
    [Authored]
    internal UiText _extraNumberText = null!;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal SceneObject? _animationHolder;

    public override void Setup(Sprite? icon, string value)
    {
        base.Setup(icon, value);
        _extraNumberText.Text = value;
    }

    public void UseCustomLocalization(bool useCustom)
    {
        _number.SceneObject.SetActive(!useCustom);
        _extraNumberText.SceneObject.SetActive(useCustom);
    }

    public void EnableAnimationWithDelay(float delaySeconds)
    {
        _animationHolder.SetActiveSafe(true);
        // The holder is active at once, the animator only after the delay; it is checked then
        // because it may be gone by that time.
        Rx.Invoke(delaySeconds, _ => _animator.OrNull()?.Enabled = true);
    }
}
