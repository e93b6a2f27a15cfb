/*
 * Writes the held amount and the goal into two labels and can pass the change since an earlier
 * balance to a counting animation. CheckForInsufficient does this work, and SetupInsufficient
 * reaches it through the base class. SetupPreviousBalance, SetupTimeDelay and LockAnimation only
 * store values, so call them before the check that has to use them.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Currencies;

/// <summary>Shows how much of a currency the player holds and how much is needed, as in "40/100".</summary>
public sealed class UICurrencyInsufficientComponentWithGoal
    : UICurrencyInsufficientComponent, IUICurrencyInsufficientComponentBalanceDeltaSupport
{
    [Authored]
    internal UiText _goalNumberText = null!;

    [Authored]
    internal UITextNumberIncrementationAnimation? _textIncrementationAnimation;

    [Authored]
    internal UiImage? _additionalCurrencyImage;

    [Authored]
    internal Animator? _animator;

    /// <summary>The switch of the animator that holds the pulsation.</summary>
    [Authored]
    internal string _pulseBool = "Idle";

    /// <summary>Keeps the shown amount between 0 and the goal.</summary>
    [Authored]
    internal bool _clamp = true;

    private Balance? _previousBalance;
    private float _timeDelay;
    private int _clampedCurrentNumber;
    private bool _animated;
    private bool _locked;
    private bool? _pendingPulsation;

    public override void Setup(Sprite? icon, int value)
    {
        base.Setup(icon, value);
        _additionalCurrencyImage.OrNull()?.Sprite = icon;
    }

    public override void SetupInsufficient(Balance balance, string currencyUid)
    {
        base.SetupInsufficient(balance, currencyUid);
        // Cleared after the base call, because the check inside that call sets the flag; the next
        // check can then start a count.
        _animated = false;
    }

    public override void CheckForInsufficient(Balance? newBalance)
    {
        base.CheckForInsufficient(newBalance);
        int held = HeldIn(Balance);
        // With a goal of 100, 140 held is shown as 100 and -5 as 0. The comparisons with the goal
        // below use the unclamped amount.
        _clampedCurrentNumber = _clamp ? Math.Max(0, Math.Min(held, GoalNumber)) : held;
        SetValue(_clampedCurrentNumber);
        _goalNumberText.Text = string.Format(CultureInfo.InvariantCulture, "/{0}", GoalNumber);
        if (_locked || _textIncrementationAnimation.OrNull() is not { } count)
            return;

        // A previous 40, a current 70 and a goal of 100 count from 40 to 70, short at both ends.
        // Without a previous balance start and end are equal.
        int start = _previousBalance is null ? _clampedCurrentNumber : HeldIn(_previousBalance);
        count.Setup(_timeDelay, start, _clampedCurrentNumber, held < GoalNumber, start < GoalNumber);
        if (!_animated)
            count.Animate();

        _animated = true;
    }

    public void LockAnimation(bool locked) => _locked = locked;

    /// <summary>On an inactive object the setting takes effect when the component is next enabled.</summary>
    public void EnablePulsationAnimation(bool enable)
    {
        if (_animator.OrNull() is not { } animator)
            return;

        // Null means that nothing is waiting, so a call on an active object also drops an older
        // setting that was still pending.
        _pendingPulsation = SceneObject.ActiveInHierarchy ? null : enable;
        if (_pendingPulsation is null)
            animator.SetSwitch(_pulseBool, enable);
    }

    public void SetupPreviousBalance(Balance? previousBalance) => _previousBalance = previousBalance;

    public void SetupTimeDelay(float seconds) => _timeDelay = seconds;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_pendingPulsation is { } enable)
            EnablePulsationAnimation(enable);
    }

    /// <summary>
    /// Amounts outside the int range stop at its limits instead of wrapping round.
    /// </summary>
    private int HeldIn(Balance balance) => int.CreateSaturating(balance.GetCurrencyDelta(CurrencyUid));
}
