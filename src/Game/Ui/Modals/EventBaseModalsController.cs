using Tilewind.Services.Analytics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>The base of controllers for modals that belong to a timed event.</summary>
public abstract class EventBaseModalsController<TViewPresenter> : BaseModalsController<TViewPresenter>
    where TViewPresenter : class, IViewPresenter
{
    protected virtual string EventUid { get; set; } = "";

    protected override void OnPostHide()
    {
        const string click = DauInteractions.TapOnAutoPopups.GameEventClick;
        const string close = DauInteractions.TapOnAutoPopups.GameEventClose;
        base.OnPostHide();
        DauInteractions.TapOnAutoPopups.LogIfExpected(ClosedIntentionally ? close : click, EventUid);
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(close, click);
    }
}
