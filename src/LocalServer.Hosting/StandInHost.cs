using Engine.Loop;
using Engine.Storage;
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.Config;
using Tilewind.LocalServer.Failures;

namespace Tilewind.LocalServer.Hosting;

/// <summary>Sets up the stand-in server for the game that runs in this process.</summary>
public static class StandInHost
{
    /// <summary>The domain is reserved, so a request that escaped the stand-in would reach nobody.</summary>
    public const string Address = "https://server.tilewind.invalid/";

    /// <summary>The folder of the server's state, inside the data folder.</summary>
    public const string FolderName = "Server";

    private static readonly ProcessValue<StandInServer?> s_current = new(null);

    /// <summary>The server that <see cref="Install"/> has put behind the web requests; null when real servers are set.</summary>
    public static StandInServer? Current => s_current.Value;

    /// <summary>
    /// Lets the stand-in answer for each server whose address is not set. Call it once, before the first scene: the stand-in
    /// outlives a restart of the game.
    /// </summary>
    public static StandInServer? Install(Faults? faults = null)
    {
        bool playsGameServer = GameConstants.RPCServerURL.Length == 0;
        if (!PointEmptyAddressesAt(Address))
            return null;

        StandInServer server = Create(Address, Path.Combine(GameFolders.Data, FolderName), GameLoop.Current.Clock, faults);
        WebRequest.Transport = new StandInTransport(server, WebRequest.Transport);
        Background.Run(server.Preload).Forget();
        if (playsGameServer)
            new StandInPushService(server).Connect();

        return s_current.Value = server;
    }

    /// <summary>Sets each server address that is empty. Returns false when there was none.</summary>
    public static bool PointEmptyAddressesAt(string address)
    {
        ServiceSettings settings = ServiceSettings.Current;
        bool lacksGameServer = GameConstants.RPCServerURL.Length == 0;
        bool lacksBackend = settings.BrainCloudServerUrl.Length == 0;
        if (lacksGameServer)
        {
            settings.ProdServer = OrElse(settings.ProdServer, address);
            settings.StagingServer = OrElse(settings.StagingServer, address);
            settings.DevServer = OrElse(settings.DevServer, address);
        }

        settings.BrainCloudServerUrl = OrElse(settings.BrainCloudServerUrl, address + StandInServer.BackendPath);
        if (lacksGameServer && lacksBackend)
            settings.ConnectivityUrl = OrElse(settings.ConnectivityUrl, address + StandInServer.ConnectivityPath);

        return lacksGameServer || lacksBackend;
    }

    /// <summary>Makes a server with the installed game's tables and settings, which keeps its state in a folder.</summary>
    public static StandInServer Create(string address, string folder, TimeProvider clock, Faults? faults = null)
    {
        ServiceSettings settings = ServiceSettings.Current;
        return new StandInServer(new ServerOptions
        {
            Address = address,
            Clock = clock,
            Store = new FolderStore(folder),
            Tables = new ServerTables(new FolderStore(ConfigUtils.BundleDataPath).Read),
            AppId = settings.BrainCloudAppId,
            AppSecret = settings.BrainCloudSecretKey,
            ChecksumPrefix = settings.RpcChecksumPrefix,
            ChecksumSuffix = settings.RpcChecksumSuffix,
            Faults = faults ?? new Faults(),
            ReportTrouble = static trouble => EngineLog.Error(trouble),
        });
    }

    private static string OrElse(string setting, string address) => setting.Length > 0 ? setting : address;
}
