/*
 * Creates the FirebaseManager and registers it before Init, so it can already be resolved while it
 * initialises. The context must be an incremental one, or the cast throws.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;

namespace Tilewind.App.Startup;

/// <summary>Starts the services that come with the platform.</summary>
public sealed class LoadStartupObjectsCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var platformServices = new FirebaseManager();
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister(platformServices);
        incremental.RegisterContext();
        platformServices.Init();
        CurrentStatus = CommandStatus.Success;
    }
}
