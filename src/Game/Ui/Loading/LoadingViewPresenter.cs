/*
 * Eases a bar and a percentage text towards the progress reported by its caller. Load and
 * UpdateProgress only store the target; OnFrame moves the shown value and draws it. The text is an
 * asset that arrives later, after OnContextInitialized, so the bar can run without it. While the
 * screen is enabled and opaque, it also keeps the device running frames that are not seen.
 */
using System.Collections;
using Engine.Devices;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Loading;

/// <summary>
/// The screen that the player sees while the game starts. What it shows runs after the real progress and never goes back.
/// </summary>
public sealed class LoadingViewPresenter : ScreensViewPresenter, ILoadingViewPresenter, ICoroutineExecutor
{
    private const string PercentageTextName = "ProgressDescriptionText";

    [Authored]
    internal UiRect _percentageTextHolder = null!;

    [Authored]
    internal UiButton? _resetButton;

    [Authored]
    internal UiButton? _confirmButton;

    [Authored]
    internal UiButton? _cancelButton;

    [Authored]
    internal UiGroup? _canvasGroup;

    /// <summary>Shows the same as the text.</summary>
    [Authored]
    internal ProgressBar? _progressBar;

    /// <summary>Hidden until there are texts.</summary>
    [Authored]
    internal SceneObject? _tip;

    private UiText? _percentageText;
    /// <summary>
    /// The target as reported; it is clamped to 0 to 1 only when OnFrame uses it.
    /// </summary>
    private float _progress;
    /// <summary>
    /// The value on show, which only OnFrame changes.
    /// </summary>
    private float _currentProgress;
    private float _animTimer;
    private float _moveTimer;
    /// <summary>
    /// Set by Load or by OnContextInitialized, whichever comes first; OnFrame does nothing before.
    /// </summary>
    private bool _initialized;
    private string _progressFormat = "{0}%";

    public event Action OnResetClicked = static () => { };

    public event Action OnConfirmResetClicked = static () => { };

    public event Action OnCancelResetClicked = static () => { };

    public void Load(float progress, string uid)
    {
        UpdateProgress(progress);
        _initialized = true;
    }

    /// <summary>
    /// Restarts the easing, so each report begins with small steps from the value on show.
    /// </summary>
    public void UpdateProgress(float progress)
    {
        _progress = progress;
        _moveTimer = 0;
    }

    public override void SetTransparency(float alpha)
    {
        // Once the screen fades, the start is over and the next screen takes the taps.
        bool isOpaque = alpha >= 1;
        // The &= can only switch the flag off. Fading back to opaque does not switch it on again;
        // OnEnabled does that.
        Device.RunsUnseenFrames &= isOpaque;
        if (_canvasGroup.OrNull() is not { } group)
            return;

        group.Alpha = alpha;
        group.BlocksPointer = isOpaque;
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Seconds after a report until the shown value has caught up with it.
        _animTimer = ShowRandom.Between(1f, 1.5f);
        foreach (UiButton? button in new[] { _resetButton, _confirmButton, _cancelButton })
            button?.SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // Each command of the start takes at least a frame.
        Device.RunsUnseenFrames = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Device.RunsUnseenFrames = false;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _initialized = true;
        _tip?.SetActive(true);
        _progressFormat = Localization.getLocalizedText("LOADING_PROGRESS_TEXT");
        AddPercentageText(context.Resolve<IAssetsManager>()).Forget();
    }

    protected override void OnFrame()
    {
        // A target below the shown value is ignored, so the bar waits instead of going back.
        if (!_initialized || _progress < _currentProgress)
            return;

        _moveTimer += FrameTime.Delta;
        float share = Math.Clamp(_moveTimer / _animTimer, 0, 1);
        // With 0.1 on show, a target of 0.5, _moveTimer at 0.3 and _animTimer at 1.2, the share is
        // 0.25 and the new value is 0.2.
        _currentProgress += (Math.Clamp(_progress, 0, 1) - _currentProgress) * share;
        _progressBar?.SetProgress(_currentProgress);
        ShowPercentage();
    }

    private async Task AddPercentageText(IAssetsManager assets)
    {
        SceneObject? template = (await assets.LoadAsync<SceneObject>(PercentageTextName))?.Get();
        // The view may have been destroyed during the await, and then there is nothing to attach
        // the text to.
        if (template is null || !this.IsAlive())
            return;

        _percentageText = Templates.Copy(template, _percentageTextHolder, active: true).GetInChildren<UiText>();
        // Fills the new text at once, because OnFrame may be skipping its updates at this moment.
        ShowPercentage();
    }

    private void ShowPercentage()
    {
        // Halves go to the even number: 98.5 shows 98 and 99.5 shows 100, so 100 can appear just
        // before the bar is full.
        if (_percentageText.OrNull() is { } label)
            label.Text = string.Format(_progressFormat, (int)MathF.Round(_currentProgress * 100, MidpointRounding.ToEven));
    }
}
