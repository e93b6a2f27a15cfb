/*
 * Slides a modal between two heights and sets the matching triggers on its animators. A hide can
 * end in three ways: the slide arrives, a clip reports its end, or the fallback timer fires. Each
 * leads to OnHideAnimationCompleted, where the first to arrive takes the stored callback and stops
 * the timer, so later ones find nothing to call. Disabling the component in the middle of a hide
 * drops the callback without calling it.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Modals;

/// <summary>Lets a modal slide in and out and plays its own animations with it.</summary>
public sealed class ModalsSlideDownAnimation : QzvComponent, IModalsAnimation
{
    private const string HideId = "Hide";
    private const string ShowId = "Show";

    [Authored]
    internal Curve? _animationCurve;

    /// <summary>The height at which the modal stays.</summary>
    [Authored]
    internal int _finalPosY = 300;

    /// <summary>The height that it comes from and goes to.</summary>
    [Authored]
    internal int _startPosY = 2000;

    [Authored]
    internal float _duration = 0.3f;

    [Authored]
    internal Animator[] _animators = [];

    [Authored]
    internal bool _useSlideAnim = true;

    /// <summary>
    /// Skips the slide, the triggers and the timer, so the callback runs before Hide returns.
    /// </summary>
    [Authored]
    internal bool _instantHide;

    /// <summary>Seconds after which the modal counts as hidden, whatever its animations do.</summary>
    [Authored]
    internal float _fallbackHidingTimerDuration = 2;

    /// <summary>
    /// Trigger switches the animators on, and the end of the show animation switches them off again
    /// unless a hide has begun.
    /// </summary>
    [Authored]
    internal bool _enableAnimatorsOnlyForAnimation;

    /// <summary>
    /// Non-null while a hide runs, which is how Hide and ShowAnimationFinished recognise one.
    /// </summary>
    private Action? _onHideCompleted;
    private Animator? _mainAnimator;
    private Tween? _hidingTimer;
    private Tween? _slide;

    public void Show()
    {
        _mainAnimator = SceneObject.Get<Animator>();
        if (_useSlideAnim)
        {
            PutAtStart();
            Slide(_finalPosY);
        }

        Trigger(ShowId, HideId);
    }

    /// <summary>Hides the modal. Calls during the animation are ignored.</summary>
    public void Hide(Action? onCompleted)
    {
        if (_instantHide)
        {
            HideAtOnce();
            onCompleted.SafeInvoke();
            return;
        }

        _hidingTimer ??= Tweens.Delay(_fallbackHidingTimerDuration, HidingTimerCallback, this);
        if (_onHideCompleted is not null)
            return;

        // A null callback is replaced by an empty one, because null in this field would mean that
        // no hide runs.
        _onHideCompleted = onCompleted ?? DelegateExtensions.Empty;
        if (_useSlideAnim)
            Slide(_startPosY).WhenDone(EndSlide);

        Trigger(HideId, ShowId);
    }

    [AnimationTriggered(ShowId)]
    public void ShowAnimationFinished()
    {
        // A modal that is hidden early needs its animators for that.
        if (_enableAnimatorsOnlyForAnimation && _onHideCompleted is null)
            Array.ForEach(_animators, static animator => animator.Enabled = false);
    }

    [AnimationTriggered(HideId)]
    public void OnHideAnimationCompleted()
    {
        Action? onCompleted = _onHideCompleted;
        // Cleared before the call, so that a callback which hides the modal again can register a
        // new one.
        _onHideCompleted = null;
        ResetHidingTimer();
        onCompleted.SafeInvoke();
    }

    public void HidingTimerCallback()
    {
        _hidingTimer = null;
        OnHideAnimationCompleted();
    }

    public void ResetHidingTimer()
    {
        _hidingTimer?.Stop();
        _hidingTimer = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _onHideCompleted = null;
        Array.ForEach(_animators, static animator => animator.SafeResetTrigger(HideId));
        ResetHidingTimer();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _onHideCompleted = null;
    }

    private void HideAtOnce()
    {
        _slide?.Stop();
        if (_useSlideAnim)
            PutAtStart();

        Array.ForEach(_animators, static animator => animator.Rebind());
    }

    private void EndSlide()
    {
        _mainAnimator.SafeRebind();
        OnHideAnimationCompleted();
    }

    private void PutAtStart() => Transform.LocalPosition = Transform.LocalPosition with { Y = _startPosY };

    private Tween Slide(float height)
    {
        // A hide during the opening takes over from the height reached so far; two tweens at once
        // would both drive Y.
        _slide?.Stop();
        return _slide = Transform.LocalMoveYTo(height, _duration).WithEase(_animationCurve ?? Curve.Straight);
    }

    private void Trigger(string wanted, string other)
    {
        foreach (Animator animator in _animators)
        {
            if (_enableAnimatorsOnlyForAnimation)
                animator.Enabled = true;

            // Clears a trigger that the animator may not have consumed yet, or a quick show and
            // hide could play both.
            animator.SafeResetTrigger(other);
            animator.SafeSetTrigger(wanted);
        }
    }
}
