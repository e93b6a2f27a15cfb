/*
 * Adds the user settings to the start-up context, built on the vibrations wrapper already there.
 * RunningGameServices completes them later through Setup, once locks and locations are available.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Services.Haptics;
using Tilewind.Services.Settings;

namespace Tilewind.App.Startup;

public sealed class SetupUserRelatedCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister(new UserSettings(context.Resolve<IVibrationsWrapper>()));
        incremental.RegisterContext();
        CurrentStatus = CommandStatus.Success;
    }
}
