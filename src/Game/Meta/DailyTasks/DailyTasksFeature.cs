/*
 * Plugs the daily tasks into the app: their modal, their service, the side button and two
 * automatic popups. The popup handlers and the button's asset reference are given as factories,
 * and each receives what it needs as an argument.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.DailyTasks.Views;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DailyTasks;

internal sealed class DailyTasksFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<DailyTasksController, IDailyTasksModalViewPresenter>(ModalsType.DailyTasksModal);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // One instance stands behind both interfaces, so the reminders work from the same state as
        // the modal and the side button.
        var manager = new DailyTasksManager();
        context.AddServiceToRegister<IDailyTasksManager>(manager);
        context.AddServiceToRegister<IDailyTasksReminderSource>(manager);
        // This reference asks ShouldShowHud whether the button is to be created at all.
        context.AddHudAssetReference(static name => new DailyTaskHudAssetReference(name));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.DailyTasksIntro, static services => new DailyTasksIntroModalPriorityHandler(services));
        context.AddAutoPopupHandler(
            PriorityHandlerNames.DailyTasks, static services => new DailyTasksModalPriorityHandler(services));
    }
}
