/*
 * Holds the fixed names of the game and resolves the addresses and keys it needs at run time. Most
 * properties forward to ServiceSettings.Current at each read. The addresses of the game server,
 * the configuration cache and the asset bundles depend on the selected environment as well:
 * ByEnvironment picks one of three candidates using the flags of AppDefinesConverter. For the
 * first two the choice goes into a StringSetting, and the configuration cache keeps its setting
 * after first use, so the environment must be selected before that.
 */
using Tilewind.Core.Settings;

namespace Tilewind.App.Constants;

/// <summary>Names of the game, and what it needs to reach its servers and other services.</summary>
public static class GameConstants
{
    public const string BundleNameIos = "Tilewind";
    public const string GameName = "Tilewind 2.0";
    public const string IosAppIdentifier = "com.kitewren.match3.tilewind";
    /// <summary>
    /// Both platforms share one identifier, and the store address below is built from it, so an
    /// edit to the iOS value changes all three.
    /// </summary>
    public const string AndroidAppIdentifier = IosAppIdentifier;
    public const string GooglePlayStoreAppUrl = "market://details?id=" + AndroidAppIdentifier;
    public const string UrlSchema = "tilewind";

    /// <summary>
    /// The Lazy delays the choice of address until the first read. The selected environment starts
    /// as Prod, so a read before SelectEnvType would fix the production address in this setting.
    /// </summary>
    private static readonly ProcessValue<Lazy<StringSetting>> s_configsCacheUrlSetting =
        ProcessValue<Lazy<StringSetting>>.MadeBy(static () => new Lazy<StringSetting>(MakeConfigsCacheUrlSetting));

    /// <summary>Created on first use, for the environment that is selected at that time.</summary>
    public static StringSetting ConfigsCacheUrlSetting => s_configsCacheUrlSetting.Value.Value;

    /// <summary>
    /// Reads through the shared setting, so a later change of environment does not swap the address
    /// that was chosen at first use.
    /// </summary>
    public static string ConfigsCacheUrl => ConfigsCacheUrlSetting.Value;

    /// <summary>Created at each call, so that it always reflects the preferences.</summary>
    public static StringSetting RPCUrl => new("Server/URL", ByEnvironment(ProdServer, StagingServer, DevServer));

    public static string RPCServerURL => RPCUrl.Value;

    /// <summary>
    /// Has no StringSetting in between: the result depends just on the service settings and the
    /// environment selected at the time of the call.
    /// </summary>
    public static string AssetBundlesBaseDownloadUrl => ByEnvironment(
        Settings.AssetBundlesProdServer,
        Settings.AssetBundlesStagingServer,
        Settings.AssetBundlesDevServer);

    /// <summary>A desktop cannot open <see cref="GooglePlayStoreAppUrl"/>, so the page is a setting. It may be empty.</summary>
    public static string AppStoreAppPageUrl => Settings.StorePageUrl;

    public static string RegionCheckUrl => Settings.RegionCheckUrl;

    public static string DevServer => Settings.DevServer;

    public static string StagingServer => Settings.StagingServer;

    public static string ProdServer => Settings.ProdServer;

    public static string ConfigsCacheDevServer => Settings.ConfigsCacheDevServer;

    public static string ConfigsCacheStagingServer => Settings.ConfigsCacheStagingServer;

    public static string ConfigsCacheProdServer => Settings.ConfigsCacheProdServer;

    public static string RemoteAssetBaseUrl => Settings.RemoteAssetBaseUrl;

    public static string RemoteAssetBundleUrl => Settings.RemoteAssetBundleUrl;

    public static string BrainCloudAppId => Settings.BrainCloudAppId;

    /// <summary>
    /// A secret that comes from the service settings; keep it out of logs and messages.
    /// </summary>
    public static string BrainCloudSecretKey => Settings.BrainCloudSecretKey;

    public static string BrainCloudServerUrl => Settings.BrainCloudServerUrl;

    public static string IronSourceAndroidAppKey => Settings.IronSourceAndroidAppKey;

    public static string IronSourceIosAppKey => Settings.IronSourceIosAppKey;

    public static string BugsnagApiKey => Settings.BugsnagApiKey;

    public static string LeanPlumAppId => Settings.LeanPlumAppId;

    public static string LeanPlumProductionKey => Settings.LeanPlumProductionKey;

    /// <summary>
    /// This id and the next five label different custom fields in a support conversation, so no two
    /// of them may be equal.
    /// </summary>
    public static string ZendeskKeyPayerStatusId => Settings.ZendeskKeyPayerStatusId;

    public static string ZendeskKeyUserId => Settings.ZendeskKeyUserId;

    public static string ZendeskKeyLevelId => Settings.ZendeskKeyLevelId;

    public static string ZendeskKeyGameId => Settings.ZendeskKeyGameId;

    public static string ZendeskKeyAppVersion => Settings.ZendeskKeyAppVersion;

    public static string ZendeskKeyPlatform => Settings.ZendeskKeyPlatform;

    public static string ZendeskChannelId => Settings.ZendeskChannelId;

    /// <summary>
    /// Empty while no picture server is configured, as are the other picture addresses built by
    /// Picture.
    /// </summary>
    public static string DeduriAvatarUrl => Picture("thumbnails/deduri_avatar.png");

    public static string OldAutoAvatar => DeduriAvatarUrl;

    public static string DailyTriviaDefaultNotificationImageUrl => Picture("notifications/Captain_519x519.png");

    public static string DynamicLinkDefaultImageUrl => Picture("notifications/Captain_1038x1038.png");

    public static string DynamicLinkDomain => Settings.DynamicLinkDomain;

    public static string DynamicLinkBasePath => Settings.DynamicLinkBasePath;

    public static string DynamicLinkGamesUrl => Settings.DynamicLinkGamesUrl;

    public static string IosAppStoreId => Settings.IosAppStoreId;

    public static string ItunesProviderToken => Settings.ItunesProviderToken;

    public static string FacebookAppId => Settings.FacebookAppId;

    public static string FacebookClientToken => Settings.FacebookClientToken;

    /// <summary>
    /// A property rather than a stored reference, so that a replaced ServiceSettings.Current is
    /// seen at the next read.
    /// </summary>
    private static ServiceSettings Settings => ServiceSettings.Current;

    private static StringSetting MakeConfigsCacheUrlSetting() => new(
        "ConfigsCache/URL",
        ByEnvironment(ConfigsCacheProdServer, ConfigsCacheStagingServer, ConfigsCacheDevServer));

    /// <summary>
    /// The three candidates are plain strings in the order prod, staging, dev, so the compiler
    /// would not notice a swap at a call. An empty candidate is returned as it is, without falling
    /// back to another environment.
    /// </summary>
    private static string ByEnvironment(string prod, string staging, string dev)
    {
        if (AppDefinesConverter.Prod)
            return prod;

        // Whatever is neither Prod nor Staging gets the development address. For EnvType.Staging
        // the check above is false and staging is returned; for EnvType.Dev both are false and dev
        // is returned.
        return AppDefinesConverter.Staging ? staging : dev;
    }

    /// <summary>
    /// Plain concatenation, so the server's address has to end in a slash. Without a server the
    /// result is empty, not a path that leads nowhere.
    /// </summary>
    private static string Picture(string path) => Settings.PictureServer.Length == 0 ? "" : Settings.PictureServer + path;
}
