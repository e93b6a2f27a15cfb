using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

public sealed class StartupManagersCommand(BrainCloudManager brainCloudManager) : CommandBase
{
    private readonly BrainCloudManager _brainCloudManager = brainCloudManager;

    public override void Execute(IContext context)
    {
        FeatureServices.AddStartupManagers((IIncrementalContext)context, _brainCloudManager);
        context.Resolve<IModalsManager>().Init(context.Resolve<IScreensManager>(), context.Resolve<IGenericModalsBlocker>());
        CurrentStatus = CommandStatus.Success;
    }
}
