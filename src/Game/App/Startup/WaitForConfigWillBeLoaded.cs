using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;

namespace Tilewind.App.Startup;

/// <summary>Waits for the configuration without a time-out, because the game cannot run without it.</summary>
public sealed class WaitForConfigWillBeLoaded : CommandBase
{
    private IConfig? _config;

    public WaitForConfigWillBeLoaded()
    {
        IsTimeConstraint = false;
    }

    public override void Execute(IContext context)
    {
        base.Execute(context);
        _config ??= context.Resolve<IConfig>();
        if (_config.Loaded)
            CurrentStatus = CommandStatus.Success;
    }
}
