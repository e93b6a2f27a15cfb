/*
 * Opens the daily tasks as an automatic popup when the manager reports a completed task not yet
 * seen. DailyTasksIntroModalPriorityHandler inherits Show and replaces only the condition.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks;

/// <summary>Opens the daily tasks when one has been completed.</summary>
public class DailyTasksModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    protected IDailyTasksManager DailyTasks { get; } = context.Resolve<IDailyTasksManager>();

    public override bool ShouldShow(ScreenType currentScreen) => DailyTasks.ShouldAutoShow(currentScreen);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        DailyTasks.ShowModal(autoShow: true);
        // Reports success at once, without waiting for the modal to close.
        successCallback(true);
        yield break;
    }
}
