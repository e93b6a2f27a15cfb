/*
 * Lets the features add their start-up managers, then connects the modals manager with the screens
 * manager and the modals blocker, resolved from the same context.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

public sealed class StartupManagersCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        FeatureServices.AddStartupManagers((IIncrementalContext)context);
        context.Resolve<IModalsManager>().Init(context.Resolve<IScreensManager>(), context.Resolve<IGenericModalsBlocker>());
        CurrentStatus = CommandStatus.Success;
    }
}
