/*
 * Ties the generic side button to the daily tasks. Visibility, remaining time and the tap all go
 * to IDailyTasksManager, which OnInit resolves, so OnInit has to run before the base class reads
 * any of them.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.DailyTasks;

/// <summary>The side button of the daily tasks, with the time left of the day.</summary>
public sealed class DailyTaskHud : GenericHudComponent
{
    private IDailyTasksManager _dailyTasks = null!;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => NotificationManager.GetDailyTaskNotifier();

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _dailyTasks.ShouldShowHud(GetCurrentScreenType());

    /// <summary>
    /// The predicate reads JustShown when it is called and not when the data is created, so it sees
    /// the state at that moment.
    /// </summary>
    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ShouldInterruptPredicate = () => !_dailyTasks.JustShown };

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
        // Logged before the modal opens, so the entry holds the notifier's status at the time of
        // the tap.
        HudTaps.Log("daily_tasks", notifierStatus: Notifier.GetStatus());
        _dailyTasks.ShowModal(autoShow: false);
    }
}
