using Tilewind.App.Contexts;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks;

/// <summary>Introduces the daily tasks when their lock has opened.</summary>
public sealed class DailyTasksIntroModalPriorityHandler(IContext context) : DailyTasksModalPriorityHandler(context)
{
    public override bool ShouldShow(ScreenType currentScreen) => DailyTasks.ShouldAutoShowIntro(currentScreen);
}
