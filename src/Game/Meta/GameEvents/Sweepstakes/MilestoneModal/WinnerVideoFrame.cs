/*
 * Scales and fades a winner's video frame in and out, and shows or hides the web view with it.
 * Show activates the object before animating, while Hide deactivates it only once the shrinking is
 * done. The close buttons and the web view's Abandoned event all lead to Hide.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

/// <summary>The frame in which a winner's video plays over the milestone modal.</summary>
public sealed class WinnerVideoFrame : QzvComponent
{
    private const float ShowSeconds = 0.3f;
    private const float HideSeconds = 0.2f;

    [Authored]
    internal Transform _frame = null!;

    [Authored]
    internal UiGroup _scrim = null!;

    [Authored]
    internal WebViewController _webViewController = null!;

    [Authored]
    internal UiButton?[] _closeButtons = [];

    public void Show(string url)
    {
        SceneObject.SetActive(true);
        Animate(1, ShowSeconds);
        _webViewController.Show(url);
    }

    public void Hide()
    {
        // With the object or a parent inactive there is nothing to fade, so it is switched off at
        // once.
        if (!SceneObject.ActiveInHierarchy)
        {
            SceneObject.SetActive(false);
            return;
        }

        Animate(0, HideSeconds).WhenDone(() => SceneObject.SetActive(false));
        _webViewController.Hide();
    }

    protected override void OnCreated()
    {
        (_frame.LocalScale, _scrim.Alpha) = (Vector3.Zero, 0);
        _closeButtons.ReplaceOnClick(Hide);
        _webViewController.Abandoned += Hide;
    }

    private Tween Animate(float share, float seconds)
    {
        // Running tweens are stopped so that two never write the same values. The fade starts from
        // the present alpha, so reopening halfway does not jump.
        this.StopTweens();
        Tweens.Value(_scrim.Alpha, share, seconds, alpha => _scrim.Alpha = alpha, this).WithEase(Ease.InCubic);
        // Both tweens last equally long, so the caller can take the end of this one as the end of
        // the fade too.
        return _frame.ScaleTo(share, seconds).OwnedBy(this);
    }
}
