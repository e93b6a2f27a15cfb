using Tilewind.Core.Settings;

namespace Tilewind.App.Constants;

/// <summary>Names of the game, and what it needs to reach its servers and other services.</summary>
public static partial class GameConstants
{
    public const string BundleNameIos = "Tilewind";
    public const string GameName = "Tilewind 2.0";
    public const string IosAppIdentifier = "com.kitewren.match3.tilewind";
    public const string AndroidAppIdentifier = IosAppIdentifier;
    public const string GooglePlayStoreAppUrl = "market://details?id=" + AndroidAppIdentifier;
    public const string AppStoreAppPageUrl = GooglePlayStoreAppUrl;
    public const string UrlSchema = "tilewind";

    private static readonly ProcessValue<Lazy<StringSetting>> s_configsCacheUrlSetting =
        ProcessValue<Lazy<StringSetting>>.MadeBy(static () => new Lazy<StringSetting>(MakeConfigsCacheUrlSetting));

    /// <summary>Made once, for the environment that is selected then.</summary>
    public static StringSetting ConfigsCacheUrlSetting => s_configsCacheUrlSetting.Value.Value;

    public static string ConfigsCacheUrl => ConfigsCacheUrlSetting.Value;

    /// <summary>New at each call, so it always shows what the preferences hold.</summary>
    public static StringSetting RPCUrl => new("Server/URL", ByEnvironment(ProdServer, StagingServer, DevServer));

    public static string RPCServerURL => RPCUrl.Value;

    public static string AssetBundlesBaseDownloadUrl => ByEnvironment(
        Settings.AssetBundlesProdServer,
        Settings.AssetBundlesStagingServer,
        Settings.AssetBundlesDevServer);

    private static StringSetting MakeConfigsCacheUrlSetting() => new(
        "ConfigsCache/URL",
        ByEnvironment(ConfigsCacheProdServer, ConfigsCacheStagingServer, ConfigsCacheDevServer));

    private static string ByEnvironment(string prod, string staging, string dev)
    {
        if (AppDefinesConverter.Prod)
            return prod;

        return AppDefinesConverter.Staging ? staging : dev;
    }
}
