/*
 * Ties a side button to the state of the login manager. The manager's claim and end events make
 * the button check its visibility again, and a tap asks the manager to open the calendar. Reading
 * the visibility also makes the manager look up the event, which can start a new calendar and
 * resets the badge.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>The side button of the login calendar. It shows while a day can be collected.</summary>
public sealed class DailyLoginHud : GenericHudComponent
{
    private DailyLoginManager _dailyLoginManager = null!;

    protected override bool ConnectionDependent => true;

    protected override INotifierStatus Notifier => NotificationManager.GetDailyLoginNotifier();

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _dailyLoginManager.ShouldShowHud;

    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ModalsFilter = [ModalsType.DailyLoginModal] };

    protected override void OnInit(IContext context) => _dailyLoginManager = context.Resolve<DailyLoginManager>();

    /// <summary>
    /// Looks the event up again, because the timer reads the manager's last found event.
    /// </summary>
    protected override void OnShow() => _dailyLoginManager.UpdateGameEvent();

    protected override void OnHide()
    {
    }

    /// <summary>
    /// Zero while no event is bound.
    /// </summary>
    protected override TimeSpan GetRemainingTime(string? argument) =>
        _dailyLoginManager.GameEvent?.GetTimeLeft() ?? TimeSpan.Zero;

    protected override void ButtonAction()
    {
        HudTaps.Log(DauInteractions.TapOnHud.DailyLogin);
        // The anchor is where the manager puts its offline text if it lacks the server's time.
        _dailyLoginManager.TryShowDailyLoginModal(FloatingTextAnchor, ShowMode.Delayed);
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        // A claimed day is no longer available, so this check hides the button.
        _dailyLoginManager.CurrentDayClaimed += RefreshVisibility;
        _dailyLoginManager.GameEventEnded += RefreshVisibility;
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        _dailyLoginManager.CurrentDayClaimed -= RefreshVisibility;
        _dailyLoginManager.GameEventEnded -= RefreshVisibility;
    }
}
