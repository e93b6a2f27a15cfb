/*
 * Drives the popup that reports on a long-running process. InitializeByContext has to run first,
 * since it wires both buttons and resolves the dispatcher that cancelling needs. The owner then
 * sets the callbacks and reports progress through ShowFirstBar and ShowSecondBar, which also open
 * the popup. Hide empties the bars and makes the cancel button usable again, but leaves the
 * callbacks as they are.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.LevelTools.Popups;

/// <summary>Shows the progress of a long process in two bars, and lets the developer cancel it or skip a step.</summary>
public sealed class M3EditorProgressPopup : QzvComponent, IContextInitializable
{
    /// <summary>
    /// Optional: SetProcessTitle does nothing when no title is there.
    /// </summary>
    [Authored]
    internal UiText? _mainTitle;

    [Authored]
    internal UiText _firstBarTitle = null!;

    [Authored]
    internal UiText _secondBarTitle = null!;

    [Authored]
    internal UiImage _firstBarProgressImage = null!;

    [Authored]
    internal UiImage _secondBarProgressImage = null!;

    [Authored]
    internal UiButton _cancelButton = null!;

    [Authored]
    internal UiButton _skipButton = null!;

    private Action? _cancelCallback;
    private Action? _skipCallback;
    private IEventDispatcher _eventDispatcher = null!;

    public void InitializeByContext(IContext context)
    {
        ClearBars();
        _cancelButton.ReplaceOnClick(OnCancelButton);
        _skipButton.ReplaceOnClick(OnSkip);
        // Skipping is not offered until SetSkipCallback switches this button on.
        _skipButton.SceneObject.SetActive(false);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    public void SetProcessTitle(string text) => _mainTitle.OrNull()?.Text = text;

    public void SetCancelCallback(Action? callback) => _cancelCallback = callback;

    public void SetSkipCallback(Action? callback)
    {
        _skipCallback = callback;
        _skipButton.SceneObject.SetActive(true);
    }

    public void ShowFirstBar(string text, float progress) => ShowBar(_firstBarTitle, _firstBarProgressImage, text, progress);

    public void ShowSecondBar(string text, float progress) => ShowBar(_secondBarTitle, _secondBarProgressImage, text, progress);

    public void Show() => SceneObject.SetActive(true);

    public void Hide()
    {
        ClearBars();
        SceneObject.SetActive(false);
        _cancelButton.Interactable = true;
    }

    /// <summary>Cancels once; the button stays off until <see cref="Hide"/>.</summary>
    public void OnCancelButton()
    {
        // The callback has returned before listeners hear of the cancellation, because the message
        // goes out only in the next frame.
        _cancelCallback?.Invoke();
        _cancelCallback = null;
        _cancelButton.Interactable = false;
        _eventDispatcher.TriggerEventNextFrame(_eventDispatcher.GetMessage<ProcessCancelledEvent>());
    }

    public void OnSkip() => _skipCallback?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A destroyed popup must not keep the owners of the callbacks alive.
        _cancelCallback = null;
        _skipCallback = null;
    }

    /// <summary>
    /// Progress becomes the fill amount unchanged, with no clamping here: 0.25 is passed on as
    /// 0.25, and 0 is what ClearBars sets.
    /// </summary>
    private void ShowBar(UiText title, UiImage bar, string text, float progress)
    {
        title.SceneObject.SetActive(true);
        title.Text = text;
        bar.FillAmount = progress;
        Show();
    }

    /// <summary>
    /// Only the titles are switched off; the images are merely emptied, which is why ShowBar
    /// switches on nothing but the title.
    /// </summary>
    private void ClearBars()
    {
        _firstBarTitle.SceneObject.SetActive(false);
        _secondBarTitle.SceneObject.SetActive(false);
        _firstBarProgressImage.FillAmount = 0;
        _secondBarProgressImage.FillAmount = 0;
    }
}
