using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Config.Loading;

namespace Tilewind.App.Startup;

/// <summary>Reads the configuration that came with the game or was downloaded before.</summary>
public sealed class LoadVitalConfigsCommand(ConfigsLoader configsLoader) : CommandBase
{
    private readonly ConfigsLoader _configsLoader = configsLoader;

    protected override void CommandExecutionStart(IContext context) => LoadAsync(context).Forget();

    private async Task LoadAsync(IContext context)
    {
        await _configsLoader.Init(async: true);
        context.Resolve<IConfig>().Init(_configsLoader);
        CurrentStatus = CommandStatus.Success;
    }
}
