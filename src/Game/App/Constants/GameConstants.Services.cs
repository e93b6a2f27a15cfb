/*
 * Gives the game one place to read the addresses, ids and keys of its outside services. Each
 * property forwards to ServiceSettings.Current at the moment of the call and keeps no copy, so
 * replacing Current changes what later reads return. Picture addresses are the exception to plain
 * forwarding: Picture joins them from the configured server and a fixed path.
 */
namespace Tilewind.App.Constants;

public static partial class GameConstants
{
    public static string RegionCheckUrl => Settings.RegionCheckUrl;

    /// <summary>
    /// This address and the next two are the candidates for the game server, one for each
    /// environment. They are returned whatever environment is selected, and are empty unless
    /// configured.
    /// </summary>
    public static string DevServer => Settings.DevServer;

    public static string StagingServer => Settings.StagingServer;

    public static string ProdServer => Settings.ProdServer;

    /// <summary>
    /// The three cache addresses follow the same pattern: reading one directly bypasses the choice
    /// by environment.
    /// </summary>
    public static string ConfigsCacheDevServer => Settings.ConfigsCacheDevServer;

    public static string ConfigsCacheStagingServer => Settings.ConfigsCacheStagingServer;

    public static string ConfigsCacheProdServer => Settings.ConfigsCacheProdServer;

    public static string RemoteAssetBaseUrl => Settings.RemoteAssetBaseUrl;

    public static string RemoteAssetBundleUrl => Settings.RemoteAssetBundleUrl;

    public static string BrainCloudAppId => Settings.BrainCloudAppId;

    public static string BrainCloudServerUrl => Settings.BrainCloudServerUrl;

    public static string IronSourceAndroidAppKey => Settings.IronSourceAndroidAppKey;

    public static string IronSourceIosAppKey => Settings.IronSourceIosAppKey;

    public static string BugsnagApiKey => Settings.BugsnagApiKey;

    public static string LeanPlumAppId => Settings.LeanPlumAppId;

    public static string LeanPlumProductionKey => Settings.LeanPlumProductionKey;

    public static string ZendeskKeyPayerStatusId => Settings.ZendeskKeyPayerStatusId;

    public static string ZendeskKeyUserId => Settings.ZendeskKeyUserId;

    public static string ZendeskKeyLevelId => Settings.ZendeskKeyLevelId;

    public static string ZendeskKeyGameId => Settings.ZendeskKeyGameId;

    public static string ZendeskKeyAppVersion => Settings.ZendeskKeyAppVersion;

    public static string ZendeskKeyPlatform => Settings.ZendeskKeyPlatform;

    public static string ZendeskChannelId => Settings.ZendeskChannelId;

    public static string DeduriAvatarUrl => Picture("thumbnails/deduri_avatar.png");

    /// <summary>
    /// Shares the address of DeduriAvatarUrl, so a change to that picture's path changes both.
    /// </summary>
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
    /// The first access may read the settings file and the environment variables; later ones reuse
    /// the loaded object until Current is replaced.
    /// </summary>
    private static ServiceSettings Settings => ServiceSettings.Current;

    /// <summary>
    /// An unset server gives an empty string rather than a bare relative path, so callers can test
    /// for emptiness. No slash is inserted, so the server's address must end in one: "host/" and
    /// "a.png" give "host/a.png".
    /// </summary>
    private static string Picture(string path) => Settings.PictureServer.Length == 0 ? "" : Settings.PictureServer + path;
}
