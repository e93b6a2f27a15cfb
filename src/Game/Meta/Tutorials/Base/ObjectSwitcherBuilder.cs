using System.Collections;
using Engine.Clips;
using Tilewind.App;
using Tilewind.App.Audio;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>
/// Builds the routine of a dialog: show an object, wait for the player's tap, play its hide clip, switch it off.
/// </summary>
/// <param name="objectToSwitch">Shown at the start.</param>
/// <param name="animatorToSendHide">Has the states "Idle" and "Hide".</param>
/// <param name="waitingCondition">True while the player has not tapped.</param>
/// <param name="coroutineExecutor">Runs the delayed switch-off, which outlasts the routine.</param>
/// <param name="resetAction">Forgets a tap.</param>
/// <param name="tapAction">Runs once when the player has tapped through.</param>
public sealed class ObjectSwitcherBuilder(
    SceneObject objectToSwitch,
    Animator animatorToSendHide,
    Func<bool> waitingCondition,
    ICoroutineExecutor coroutineExecutor,
    Action? resetAction,
    Action? tapAction = null)
{
    public const float TimeOfNonSkippableRangeAfterSkipping = 0.4f;

    private string? _sound;
    private float _delayBeforeWaitingCondition;
    private float _delayForAnimation = 0.5f;
    private float _postponedDisableDelay;
    private bool _skippableDialog;
    private bool _shouldEnableUICampatibility;
    private Action? _onStart;

    /// <summary>The gestures' setting from before the dialog; null while it is not changed.</summary>
    private bool? _yieldedToUi;

    public ObjectSwitcherBuilder AddMinimumDelayBeforeWaitingCondtion(float seconds)
    {
        _delayBeforeWaitingCondition = seconds;
        return this;
    }

    /// <summary>A tap during the minimum delay skips the intro instead of closing the dialog.</summary>
    public ObjectSwitcherBuilder SetupAsSkippableDialog()
    {
        _skippableDialog = true;
        return this;
    }

    public ObjectSwitcherBuilder AddSound(string soundId)
    {
        _sound = soundId;
        return this;
    }

    public ObjectSwitcherBuilder OverrideOutroDelay(float seconds)
    {
        _delayForAnimation = seconds;
        return this;
    }

    /// <summary>Sets what runs just before the object is shown.</summary>
    public ObjectSwitcherBuilder AddCallbackOnStart(Action onStart)
    {
        _onStart = onStart;
        return this;
    }

    /// <summary>Leaves the object on for that long after the routine has ended.</summary>
    public ObjectSwitcherBuilder PostponeDisablingFor(float seconds)
    {
        _postponedDisableDelay = seconds;
        return this;
    }

    /// <summary>While the dialog shows, touches on the interface don't count as gestures.</summary>
    public ObjectSwitcherBuilder TemporaryEnableUICampatibility()
    {
        _shouldEnableUICampatibility = true;
        return this;
    }

    /// <summary>Drops the callbacks, and restores the gestures if the routine was stopped half way.</summary>
    public void Destroy()
    {
        RestoreGestures();
        (resetAction, tapAction, _onStart) = (null, null, null);
    }

    public IEnumerator GetCoroutine()
    {
        if (_shouldEnableUICampatibility)
            (_yieldedToUi, Gestures.YieldsToUi) = (Gestures.YieldsToUi, true);

        yield return null;
        _onStart?.Invoke();
        objectToSwitch.SetActive(true);
        if (_sound is not null)
            AudioProxy.PlaySound(_sound);

        yield return _skippableDialog ? PlaySkippableIntro() : Wait.Seconds(_delayBeforeWaitingCondition);
        yield return Wait.While(waitingCondition);

        tapAction?.Invoke();
        animatorToSendHide.Speed = 1;
        animatorToSendHide.Play("Hide");
        yield return Wait.Seconds(_delayForAnimation);
        coroutineExecutor.StartCoroutine(SwitchOffLater());
        RestoreGestures();
        resetAction?.Invoke();
    }

    private void RestoreGestures()
    {
        Gestures.YieldsToUi = _yieldedToUi ?? Gestures.YieldsToUi;
        _yieldedToUi = null;
    }

    private IEnumerator SwitchOffLater()
    {
        yield return null;
        yield return null;
        yield return Wait.Seconds(_postponedDisableDelay);
        objectToSwitch.OrNull()?.SetActive(false);
    }

    private IEnumerator PlaySkippableIntro()
    {
        double end = FrameTime.Now + _delayBeforeWaitingCondition;
        do
        {
            yield return null;
        }
        while (FrameTime.Now < end && waitingCondition());

        if (FrameTime.Now < end)
        {
            animatorToSendHide.Play("Idle");
            yield return Wait.Seconds(TimeOfNonSkippableRangeAfterSkipping);
        }

        resetAction?.Invoke();
    }
}
