/*
 * Drives the visibility switch of an animator. The button toggles the panel, and the end of a
 * touch hides it unless the panel was opened in the same frame. The _justShown flag carries that
 * exception from Show to the touch handler and lasts until the late frame step.
 */
using System.Collections;
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>A small panel with an explanation. A button opens it and any touch closes it.</summary>
public sealed class GenericInfoPanel : QzvComponent
{
    private const string Visible = "Visible";

    [Authored]
    internal Animator _showHideAnimator = null!;

    [Authored]
    internal UiButton? _invokeButton;

    private bool _justShown;
    private bool _shown;

    public void Show()
    {
        // Showing a panel that is already open does not renew the protection, so a touch ending in
        // this frame still closes it.
        if (!_shown)
            _justShown = true;

        _shown = true;
        _showHideAnimator.SetSwitch(Visible, on: true);
    }

    public void Show(float delaySeconds)
    {
        // On an inactive object the request is dropped, not kept for later.
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(ShowLater(delaySeconds));
    }

    public void Hide()
    {
        _justShown = false;
        _shown = false;
        _showHideAnimator.SetSwitch(Visible, on: false);
    }

    protected override void OnCreated()
    {
        Gestures.TouchEnded.Add(OnTouchUpHandler);
        if (_invokeButton is null)
            return;

        _invokeButton.ReplaceOnClick(Switch);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Gestures.TouchEnded.Remove(OnTouchUpHandler);
    }

    /// <summary>The touch that opened the panel must not close it.</summary>
    protected override void OnLateFrame() => _justShown = false;

    private void Switch()
    {
        if (_shown)
            Hide();
        else
            Show();
    }

    private IEnumerator ShowLater(float seconds)
    {
        yield return new WaitSeconds(seconds);
        // The panel may have been opened during the wait. Show is skipped only if both the flag
        // and the animator say that it is visible.
        if (!_shown || !_showHideAnimator.GetSwitch(Visible))
            Show();
    }

    private void OnTouchUpHandler(GestureEvent touch)
    {
        if (SceneObject.ActiveInHierarchy && !_justShown)
            Hide();
    }
}
