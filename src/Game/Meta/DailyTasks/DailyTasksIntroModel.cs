/*
 * Ties the intro modal to its config and logs one event when it appears and another when it goes.
 * The two events differ in category and family but share the intro item and a notifier status of
 * 0.
 */
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DailyTasks;

public sealed class DailyTasksIntroModel : GenericInfoModel
{
    public override string ConfigName => DailyTasksIntroConfig.Name;

    public override string Name => nameof(DailyTasksIntroModel);

    public override void OnShow() => Log(DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.DailyTasks);

    public override void OnHide() => Log(DauInteractions.TapOnAutoPopups.Name, DauInteractions.TapOnAutoPopups.DailyTasksClicks);

    private static void Log(string category, string family) =>
        Analytics.LogEvent(new DauInteractionsEvent(category, family, DauInteractions.AutoPopups.Intro, notifierStatus: 0));
}
