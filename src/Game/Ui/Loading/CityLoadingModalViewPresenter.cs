/*
 * Polls the loading progress of one location and moves a bar towards it. Setup names the location
 * and shows its present progress at once; OnFrame then reads a new target at intervals through
 * ReadProgress and eases the bar to it. Both paths end in ShowProgress, which writes the
 * percentage, swaps the texts and raises FinishedEvent at 100. OnHide clears the state, so the
 * view can be set up again.
 */
using Tilewind.App.Contexts;
using Tilewind.Content.Locations;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Loading;

/// <summary>Shows how much of a location has been loaded, and when the player can go there.</summary>
public sealed class CityLoadingModalViewPresenter : ViewPresenter, ICityLoadingModalViewPresenter
{
    private const string ProcessingHeaderTextLoc = "GETTING_READY_DOTS";
    private const string ProcessingDescriptionTextLoc = "CITY_LOADING_MODAL_BEING_PROCESSED";
    private const string ProcessingButtonTextLoc = "GO_NOW";
    private const string FinishedHeaderTextLoc = "READY_TO_GO";
    private const string FinishedDescriptionTextLoc = "CITY_LOADING_MODAL_FINISHED";
    private const string FinishedButtonTextLoc = "LEVEL_START_GO_BTN";

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal LocalizedTextPro _headerText = null!;

    [Authored]
    internal LocalizedTextPro _descriptionText = null!;

    [Authored]
    internal LocalizedTextPro _buttonText = null!;

    /// <summary>Seconds between two looks at the real progress.</summary>
    [Authored]
    internal float _progressUpdateRate = 0.5f;

    /// <summary>
    /// Lower bound, in seconds, of the random _animTimer that Setup draws.
    /// </summary>
    [Authored]
    internal float _minAnimTime = 5;

    [Authored]
    internal float _maxAnimTime = 7;

    private float _animTimer = 5;
    /// <summary>
    /// The percentage last written; -1 matches no real one, so the first call of ShowProgress
    /// always writes the texts.
    /// </summary>
    private int _lastSetPercentProgress = -1;
    private string? _locationUid;
    private float _progressUpdateTimer;
    /// <summary>
    /// The progress last read. It stays at -1 until the first reading, and OnFrame does not move
    /// the bar before that.
    /// </summary>
    private float _targetProgressValue = -1;
    private LocationBundleManager _locationBundleManager = null!;
    private float _moveTimer;

    public event Action FinishedEvent = static () => { };

    public event Action GoButtonClicked = static () => { };

    /// <summary>
    /// Needs the manager from OnContextInitialized. A location that is already loaded raises
    /// FinishedEvent inside this call, so listeners must subscribe first.
    /// </summary>
    public void Setup(string locationUid)
    {
        _locationUid = locationUid;
        _animTimer = ShowRandom.Between(_minAnimTime, _maxAnimTime);
        ShowProgress(_locationBundleManager.GetLocationLoadingProgress(locationUid));
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _locationBundleManager = context.Resolve<LocationBundleManager>();
        _goButton.ReplaceOnClick(() => GoButtonClicked());
    }

    protected override void OnHide()
    {
        base.OnHide();
        _locationUid = null;
        _lastSetPercentProgress = -1;
        _moveTimer = 0;
        _progressUpdateTimer = 0;
        _targetProgressValue = -1;
    }

    protected override void OnFrame()
    {
        if (_locationUid is null)
            return;

        // Reading stops once the target is 1. From then on _moveTimer is no longer reset, so the
        // share can grow to 1 and the bar really reaches its end.
        if (_targetProgressValue < 1)
            ReadProgress(_locationUid);

        float shown = _progressBar.GetProgress();
        if (_targetProgressValue <= 0 || shown >= _targetProgressValue)
            return;

        // Moves by a share of the remaining gap. From 0.2 to a target of 0.6, with _moveTimer at
        // 0.25 and _animTimer at 5, the share is 0.05 and the bar goes to 0.22.
        _moveTimer += FrameTime.Delta;
        float share = Math.Clamp(_moveTimer / _animTimer, 0, 1);
        ShowProgress(shown + ((Math.Clamp(_targetProgressValue, 0, 1) - shown) * share));
    }

    private void ReadProgress(string locationUid)
    {
        _progressUpdateTimer += FrameTime.Delta;
        if (_progressUpdateTimer <= _progressUpdateRate)
            return;

        _progressUpdateTimer = 0;
        _moveTimer = 0;
        _targetProgressValue = _locationBundleManager.GetLocationLoadingProgress(locationUid);
    }

    private void ShowProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        _progressBar.SetProgress(progress);
        // The cast cuts off the fraction: 0.999 gives 99, so the finished state waits for a full
        // bar.
        int percent = Math.Clamp((int)(progress * 100), 0, 100);
        // An unchanged percentage ends here, which also keeps FinishedEvent from being raised
        // again while the bar stays at 100.
        if (percent == _lastSetPercentProgress)
            return;

        _progressText.Text = $"{percent}%";
        _lastSetPercentProgress = percent;
        bool isFinished = percent == 100;
        _headerText.SetTextId(isFinished ? FinishedHeaderTextLoc : ProcessingHeaderTextLoc);
        _descriptionText.SetTextId(isFinished ? FinishedDescriptionTextLoc : ProcessingDescriptionTextLoc);
        _buttonText.SetTextId(isFinished ? FinishedButtonTextLoc : ProcessingButtonTextLoc);
        if (isFinished)
            FinishedEvent();
    }
}
