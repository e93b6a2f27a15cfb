/*
 * Ends a reward presentation: OutroAnimationFinished runs a one-shot callback and then hides the
 * holder and the object through Clean. Clean can also be called alone, which hides them but leaves
 * the callback in place.
 */
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Triggers;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>The presentation of a blueprint and a gift, which puts itself away after its outro.</summary>
public sealed class FeedbackRewardController : QzvComponent
{
    [Authored]
    internal SceneObject? _blueprintHolder;

    [Authored]
    internal UiButton? _closeButton;

    [Authored]
    internal Animator? _blueprintAnimator;

    [Authored]
    internal AnimationEventCatcher? _blueprintAnimationEventCatcher;

    [Authored]
    internal SkeletonView? _giftAnimation;

    [Authored]
    internal LocalizedTextPro? _souvenirSubtitle;

    /// <summary>Runs once, when the outro has ended.</summary>
    public Action? PostGiftCallback { get; set; }

    public void OutroAnimationFinished()
    {
        // Cleared before the call, so a second outro event runs nothing, and a callback that sets
        // PostGiftCallback anew keeps its new value.
        Action? callback = PostGiftCallback;
        PostGiftCallback = null;
        callback?.Invoke();
        Clean();
    }

    public void Clean()
    {
        _blueprintHolder.SetActiveSafe(false);
        SceneObject.SetActive(false);
    }

    protected override void OnDestroyed() => PostGiftCallback = null;
}
