using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;

namespace Tilewind.DevTools.Testers;

/// <summary>Loads a copy of the configuration that is independent of the running game's.</summary>
public static class ConfigLoaderTool
{
    /// <remarks>
    /// The server is not asked: the running game has already stored what it delivers, and a loader refuses to write into the
    /// installed files during play.
    /// </remarks>
    public static async Task Load(Action<IConfig>? callback)
    {
        var config = new Config.Config();
        var loader = new ConfigsLoader(config, StartupConfigs.AllResolvers);
        config.Init(loader);
        await loader.Init(async: true);
        await loader.LoadVitalConfigs(async: true);
        callback?.Invoke(config);
    }
}
