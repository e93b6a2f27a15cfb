/*
 * Runs the postcard window: Setup stores the content, OnShow turns it into texts for the view, and
 * closing the window calls the completion callback. The view button takes another way out, handing
 * that callback to the replay listeners and closing without calling it. Setup therefore has to
 * come before the window is shown.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>Shows the postcard of a finished scene.</summary>
public sealed class ZazevovozizSnapshotModalController : BaseModalsController<IZazevovozizSnapshotModalViewPresenter>
{
    private Sprite? _snapshot;
    private Action? _onComplete;
    private SnapshotMode _snapshotMode;
    /// <summary>
    /// Tells OnPostHide which way the window was closed.
    /// </summary>
    private bool _replayRequested;
    private string? _cityId;
    private string? _countryId;
    private string _subTitleId = "";
    private string _infoId = "";
    private ILocalizationManager _localizationManager = null!;

    /// <summary>Raised by the view button with the completion callback, which is then not called. Drops its listeners.</summary>
    public event Action<Action?>? OnReplayRequested;

    public override bool CanBypassTransition() => true;

    public void Setup(
        Sprite? snapshot,
        string? cityId,
        string? countryId,
        string subTitleId,
        string infoId,
        Action? onComplete,
        SnapshotMode mode)
    {
        (_snapshot, _onComplete, _snapshotMode) = (snapshot, onComplete, mode);
        (_cityId, _countryId, _subTitleId, _infoId) = (cityId, countryId, subTitleId, infoId);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        View?.OnViewButtonClicked -= ViewButtonHandler;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _localizationManager = context.Resolve<ILocalizationManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Cleared at each showing, or an earlier replay would suppress the callback of this one.
        _replayRequested = false;
        string title = string.IsNullOrEmpty(_cityId) ? "" : _localizationManager.getLocalizedText(_cityId);
        // City and country are joined here, for example "Lisbon, Portugal"; without a country id
        // the city stands alone.
        if (!string.IsNullOrEmpty(_countryId))
            title += ", " + _localizationManager.getLocalizedText(_countryId);

        View!.Setup(_snapshot, title, _subTitleId, _infoId, _snapshotMode);
        // Removed first, so showing the window repeatedly does not make one tap run the handler
        // twice.
        View.OnViewButtonClicked -= ViewButtonHandler;
        View.OnViewButtonClicked += ViewButtonHandler;
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        if (!_replayRequested)
            _onComplete?.Invoke();
    }

    private void ViewButtonHandler()
    {
        // Set before Hide, because OnPostHide reads it to decide about the callback.
        _replayRequested = true;
        Action<Action?>? listeners = OnReplayRequested;
        // Emptied before the call, so a listener that subscribes again while it runs stays
        // subscribed for the next replay.
        OnReplayRequested = null;
        listeners?.Invoke(_onComplete);
        Hide();
    }
}
