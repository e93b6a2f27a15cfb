using Tilewind.App;
using Tilewind.Backend.FormPost;
using Tilewind.Config;
using Tilewind.Config.Loading;

namespace Tilewind.Levels.Editing;

/// <summary>Loads the configuration for a level editor. The game itself loads it during start-up.</summary>
public sealed class M3EditorConfigLoader
{
    private IConfig? _config;

    /// <summary>The callback gets the configuration once the server has answered.</summary>
    public async Task LoadAsync(IRPCService rpcService, Action<IConfig>? callback)
    {
        _config = new Config.Config();
        var configsLoader = new ConfigsLoader(_config, AppController.GetConfigTypesToLoad());
        await configsLoader.Init(async: true);
        _config.Init(configsLoader);
        configsLoader.LoadVitalConfigs(async: false).Forget();
        configsLoader.AddLoadRequest(rpcService);
        rpcService.ExecuteRequests(_ => callback?.Invoke(_config));
    }
}
