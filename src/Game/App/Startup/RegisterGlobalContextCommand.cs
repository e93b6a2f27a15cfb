using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Creates the services that load the content of screens.</summary>
public sealed class RegisterGlobalContextCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        IReadOnlyList<ISpecializedResourceManager> resourceManagers =
            FeatureServices.AddResourceManagers((IIncrementalContext)context);
        var screens = (ScreensManager)context.Resolve<IScreensManager>();
        foreach (ISpecializedResourceManager manager in resourceManagers)
            screens.AddResourceManager(manager);

        CurrentStatus = CommandStatus.Success;
    }
}
