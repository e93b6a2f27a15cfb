using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>The base of controllers for modals that belong to a timed event.</summary>
/// <remarks>
/// A modal that names its <see cref="RunningPeriod"/> notices when that period ends, while it shows or while it waited for its
/// turn. It then makes way for a notice, or shows the result if it overrides <see cref="ShowEnd"/>. It does neither while another
/// modal covers it.
/// </remarks>
public abstract class EventBaseModalsController<TViewPresenter> : BaseModalsController<TViewPresenter>
    where TViewPresenter : class, IViewPresenter
{
    private IModalsManager _modalsManager = null!;
    private GenericModalFactory _genericModals = null!;
    private ILocalizationManager _localization = null!;
    private DateTime? _presentedPeriod;
    private Routine? _endWatch;

    protected virtual string EventUid { get; set; } = "";

    /// <summary>The event's name in the player's language.</summary>
    protected virtual string EventName => "";

    /// <summary>The start of the event's period that runs now. Null if none runs, or if its end does not matter here.</summary>
    protected virtual DateTime? RunningPeriod => null;

    /// <summary>Whether the event's next period has begun behind the modal. The player has seen nothing of that one.</summary>
    protected bool HasNextPeriodBegun =>
        _presentedPeriod is { } presented && RunningPeriod is { } running && running != presented;

    public override void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true)
    {
        _presentedPeriod = RunningPeriod;
        base.ShowModal(showMode, setupParams, playHaptic);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _modalsManager = context.Resolve<IModalsManager>();
        _genericModals = context.Resolve<GenericModalFactory>();
        _localization = context.Resolve<ILocalizationManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        StopWatching();
        if (_presentedPeriod is { } period)
            _endWatch = CoroutineExecutor.StartCoroutine(WatchForEnd(period));
    }

    protected override void OnHide()
    {
        base.OnHide();
        StopWatching();
    }

    protected override void OnPostHide()
    {
        const string click = DauInteractions.TapOnAutoPopups.GameEventClick;
        const string close = DauInteractions.TapOnAutoPopups.GameEventClose;
        base.OnPostHide();
        DauInteractions.TapOnAutoPopups.LogIfExpected(ClosedIntentionally ? close : click, EventUid);
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(close, click);
    }

    /// <summary>Runs once when the period that the modal presents has ended, and stops when the modal hides.</summary>
    protected virtual IEnumerator ShowEnd()
    {
        MakeWayForNotice();
        yield break;
    }

    /// <summary>Closes the modal, and says that the event is over.</summary>
    protected void MakeWayForNotice()
    {
        string eventName = EventName;
        _endWatch = null;
        Hide();
        _genericModals.ShowEventOver(_localization, eventName);
    }

    private IEnumerator WatchForEnd(DateTime period)
    {
        // A modal can't be closed from within its own showing.
        do
            yield return null;
        while (RunningPeriod == period || _modalsManager.CurrentActiveModal != this);

        yield return ShowEnd();
    }

    private void StopWatching()
    {
        CoroutineExecutor.StopCoroutine(_endWatch);
        _endWatch = null;
    }
}
