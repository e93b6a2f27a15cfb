/*
 * Shows and hides a speech bubble through animator triggers, switching its object off once the
 * hide clip has had time to finish.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Guidance;

public sealed class RoyaleEventSpeechBubble : QzvComponent
{
    internal const string ShowTrigger = "Show";
    internal const string HideTrigger = "Hide";
    internal const float HideSeconds = 0.15f;

    [Authored]
    internal Animator _bubbleAnimator = null!;

    public void Show()
    {
        // Cancels a pending hide, which would otherwise switch the bubble off shortly after it was
        // shown.
        this.StopTweens();
        SceneObject.SetActive(true);
        _bubbleAnimator.SetTrigger(ShowTrigger);
    }

    public void Hide()
    {
        _bubbleAnimator.SetTrigger(HideTrigger);
        Tweens.Delay(HideSeconds, HideInstantly, this);
    }

    public void HideInstantly() => SceneObject.SetActive(false);
}
