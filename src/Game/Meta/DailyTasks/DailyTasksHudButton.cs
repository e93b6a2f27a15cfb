/*
 * Draws the side button that opens the daily tasks. OnInit stores the manager that visibility,
 * remaining time and taps rely on, so it has to run before those members are used; the badge comes
 * from the notification manager instead. A tap passes autoShow as false, which keeps it out of the
 * automatic popup analytics.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DailyTasks;

/// <summary>The side button of the daily tasks, with the time left of the day.</summary>
public sealed class DailyTasksHudButton : GenericHudComponent
{
    private IDailyTasksManager _dailyTasks = null!;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => NotificationManager.GetDailyTaskNotifier();

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _dailyTasks.ShouldShowHud(GetCurrentScreenType());

    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ModalsFilter = [ModalsType.DailyTasksModal] };

    protected override void OnInit(IContext context) => _dailyTasks = context.Resolve<IDailyTasksManager>();

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override TimeSpan GetRemainingTime(string? argument) => TimeSpan.FromSeconds(_dailyTasks.GetTimeLeft());

    protected override void ButtonAction()
    {
        // Logged before the modal opens, so the event holds the badge state that the player tapped
        // on.
        HudTaps.Log("daily_tasks", notifierStatus: Notifier.GetRewardStatus());
        _dailyTasks.ShowModal(autoShow: false);
    }
}
