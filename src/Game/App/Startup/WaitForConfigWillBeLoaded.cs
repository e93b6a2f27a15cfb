using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;

namespace Tilewind.App.Startup;

/// <summary>Without configuration there is no game, so this waits as long as it takes.</summary>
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
