using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Config.Loading;

namespace Tilewind.App.Startup;

/// <summary>Reads the configuration that came with the game or was downloaded before.</summary>
/// <remarks>It has no time-out, because the game cannot run without it, however slow the disk is.</remarks>
public sealed class LoadVitalConfigsCommand(ConfigsLoader configsLoader) : CommandBase
{
    private readonly ConfigsLoader _configsLoader = configsLoader;

    protected override void CommandExecutionStart(IContext context)
    {
        IsTimeConstraint = false;
        LoadAsync(context).Forget();
    }

    private async Task LoadAsync(IContext context)
    {
        await _configsLoader.Init(async: true);
        context.Resolve<IConfig>().Init(_configsLoader);
        CurrentStatus = CommandStatus.Success;
    }
}
