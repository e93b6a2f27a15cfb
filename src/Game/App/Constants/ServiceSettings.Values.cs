namespace Tilewind.App.Constants;

// Addresses of servers end in a slash.
public sealed partial class ServiceSettings
{
    public string DevServer { get; set; } = "";

    public string StagingServer { get; set; } = "";

    public string ProdServer { get; set; } = "";

    public string ConfigsCacheDevServer { get; set; } = "";

    public string ConfigsCacheStagingServer { get; set; } = "";

    public string ConfigsCacheProdServer { get; set; } = "";

    public string AssetBundlesDevServer { get; set; } = "";

    public string AssetBundlesStagingServer { get; set; } = "";

    public string AssetBundlesProdServer { get; set; } = "";

    public string RemoteAssetBaseUrl { get; set; } = "";

    public string RemoteAssetBundleUrl { get; set; } = "";

    /// <summary>Tells the player's country; its path is /country/.</summary>
    public string RegionCheckUrl { get; set; } = "";

    /// <summary>The server with pictures for messages and shared links.</summary>
    public string PictureServer { get; set; } = "";

    /// <summary>Where the profile pictures of linked accounts come from.</summary>
    public string SocialPictureServer { get; set; } = "";

    /// <summary>A part of all further addresses of such pictures.</summary>
    public string SocialPictureDomain { get; set; } = "";

    public string BrainCloudAppId { get; set; } = "";

    public string BrainCloudServerUrl { get; set; } = "";

    public string IronSourceAndroidAppKey { get; set; } = "";

    public string IronSourceIosAppKey { get; set; } = "";

    /// <summary>Signs the saved game. With another key the games saved so far are refused.</summary>
    public string SaveSigningKey { get; set; } = "windtile";

    public string BugsnagApiKey { get; set; } = "";

    public string LeanPlumAppId { get; set; } = "";

    public string LeanPlumProductionKey { get; set; } = "";

    public string ZendeskKeyPayerStatusId { get; set; } = "";

    public string ZendeskKeyUserId { get; set; } = "";

    public string ZendeskKeyLevelId { get; set; } = "";

    public string ZendeskKeyGameId { get; set; } = "";

    public string ZendeskKeyAppVersion { get; set; } = "";

    public string ZendeskKeyPlatform { get; set; } = "";

    public string ZendeskChannelId { get; set; } = "";

    public string DynamicLinkDomain { get; set; } = "";

    public string DynamicLinkBasePath { get; set; } = "";

    public string DynamicLinkGamesUrl { get; set; } = "";

    public string IosAppStoreId { get; set; } = "";

    public string ItunesProviderToken { get; set; } = "";

    public string FacebookAppId { get; set; } = "";

    public string FacebookClientToken { get; set; } = "";
}
