using Tilewind.Backend.Rpc;
using Tilewind.Config.Loading;

namespace Tilewind.App.Startup;

/// <summary>Sends the first request for configuration.</summary>
public static class AppConfigLoader
{
    /// <summary>Returns at once. If the game ends before the answer, its next start waits for one.</summary>
    public static void Load(ConfigsLoader configsLoader)
    {
        configsLoader.SetWaitForRPCCallFlag(true);
        RequestAsync(configsLoader).Forget();
    }

    private static async Task RequestAsync(ConfigsLoader configsLoader)
    {
        try
        {
            await RpcCommands.SendAsync<LoadConfigsCommand>(configsLoader.GetExistingMetaConfigs());
        }
        finally
        {
            // If the request fails, the game starts with the tables that it has.
            configsLoader.SetWaitForRPCCallFlag(false);
        }
    }
}
