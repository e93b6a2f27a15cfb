using System.Collections;
using Engine.Clips;
using Tilewind.App.Audio;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>
/// Builds the routine of a dialog: show an object, wait for the player's tap, play its hide clip, switch it off.
/// </summary>
/// <param name="objectToSwitch">Shown at the start.</param>
/// <param name="animatorToSendHide">Has the states "Idle" and "Hide".</param>
/// <param name="waitingCondition">True while the player has not tapped.</param>
/// <param name="resetAction">Forgets a tap.</param>
public sealed class ObjectSwitcherBuilder(
    SceneObject objectToSwitch, Animator animatorToSendHide, Func<bool> waitingCondition, Action? resetAction)
{
    public const float TimeOfNonSkippableRangeAfterSkipping = 0.4f;

    private string? _sound;
    private float _delayBeforeWaitingCondition;
    private float _delayForAnimation = 0.5f;
    private bool _skippableDialog;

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

    public IEnumerator GetCoroutine()
    {
        yield return null;
        objectToSwitch.SetActive(true);
        if (_sound is not null)
            AudioProxy.PlaySound(_sound);

        yield return _skippableDialog ? PlaySkippableIntro() : Wait.Seconds(_delayBeforeWaitingCondition);
        yield return Wait.While(waitingCondition);

        animatorToSendHide.Speed = 1;
        animatorToSendHide.Play("Hide");
        yield return Wait.Seconds(_delayForAnimation);
        objectToSwitch.SetActive(false);
        resetAction?.Invoke();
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
