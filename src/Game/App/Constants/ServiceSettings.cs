using System.Collections;
using System.Reflection;
using System.Text.Json;
using Engine.Storage;
using Tilewind.Core.Serialization;

namespace Tilewind.App.Constants;

/// <summary>
/// Addresses, ids and keys of the services outside this machine. They are empty unless the file "services.json" beside the
/// program or an environment variable such as TILEWIND_PRODSERVER sets them; what is empty is answered by a stand-in.
/// </summary>
/// <remarks>Some are secrets: they belong neither into the repository nor into the log.</remarks>
public sealed class ServiceSettings
{
    public const string FileName = "services.json";
    public const string VariablePrefix = "TILEWIND_";

    private static readonly ProcessValue<Lazy<ServiceSettings>> s_current =
        ProcessValue<Lazy<ServiceSettings>>.MadeBy(static () => new Lazy<ServiceSettings>(ReadAll));

    /// <summary>The settings, which are read on first use.</summary>
    public static ServiceSettings Current
    {
        get => s_current.Value.Value;
        set => s_current.Value = new Lazy<ServiceSettings>(value);
    }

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

    /// <summary>The address of the service that reports the player's country; its path is /country/.</summary>
    public string RegionCheckUrl { get; set; } = "";

    /// <summary>The server with pictures for messages and shared links.</summary>
    public string PictureServer { get; set; } = "";

    /// <summary>Where the profile pictures of linked accounts come from.</summary>
    public string SocialPictureServer { get; set; } = "";

    /// <summary>A substring that identifies further addresses of profile pictures.</summary>
    public string SocialPictureDomain { get; set; } = "";

    public string BrainCloudAppId { get; set; } = "";

    public string BrainCloudServerUrl { get; set; } = "";

    /// <summary>Signs every call of the backend service.</summary>
    public string BrainCloudSecretKey { get; set; } = "";

    /// <summary>The salt before the text of a form post's checksum.</summary>
    public string RpcChecksumPrefix { get; set; } = "";

    /// <summary>The salt after the text of a form post's checksum.</summary>
    public string RpcChecksumSuffix { get; set; } = "";

    /// <summary>Tells whether the internet is there, unless the preferences name another address.</summary>
    public string ConnectivityUrl { get; set; } = "";

    public string IronSourceAndroidAppKey { get; set; } = "7f83d6ab0";

    public string IronSourceIosAppKey { get; set; } = "9e0b57c2a";

    public string AdMobAndroidApp { get; set; } = "";

    public string AdMobAndroidRewardedVideoUnit { get; set; } = "";

    public string AdMobAndroidRewardedVideoTestUnit { get; set; } = "";

    /// <summary>Up to four ids, separated by commas.</summary>
    public string AdMobAndroidBannerUnits { get; set; } = "";

    public string AdMobAndroidBannerTestUnit { get; set; } = "";

    public string AdMobIosApp { get; set; } = "";

    public string AdMobIosRewardedVideoUnit { get; set; } = "";

    public string AdMobIosRewardedVideoTestUnit { get; set; } = "";

    /// <summary>Up to four ids, separated by commas.</summary>
    public string AdMobIosBannerUnits { get; set; } = "";

    public string AdMobIosBannerTestUnit { get; set; } = "";

    /// <summary>Signs the reward call of the test ad service.</summary>
    public string FakeAdsSecurityToken { get; set; } = "";

    /// <summary>Signs the saved game. Changing it invalidates all existing saves.</summary>
    public string SaveSigningKey { get; set; } = "windtile";

    public string BugsnagApiKey { get; set; } = "";

    public string AmplitudeApiKey { get; set; } = "";

    public string AmplitudeDebugApiKey { get; set; } = "";

    public string LeanPlumAppId { get; set; } = "";

    public string LeanPlumProductionKey { get; set; } = "";

    /// <summary>The first of six ids of the custom fields in a conversation with support. They must all differ.</summary>
    public string ZendeskKeyPayerStatusId { get; set; } = "1001";

    public string ZendeskKeyUserId { get; set; } = "1002";

    public string ZendeskKeyLevelId { get; set; } = "1003";

    public string ZendeskKeyGameId { get; set; } = "1004";

    public string ZendeskKeyAppVersion { get; set; } = "1005";

    public string ZendeskKeyPlatform { get; set; } = "1006";

    public string ZendeskChannelId { get; set; } = "";

    public string DynamicLinkDomain { get; set; } = "";

    public string DynamicLinkBasePath { get; set; } = "";

    public string DynamicLinkGamesUrl { get; set; } = "";

    /// <summary>The web page on which players review and update the game.</summary>
    public string StorePageUrl { get; set; } = "";

    public string IosAppStoreId { get; set; } = "";

    public string ItunesProviderToken { get; set; } = "";

    public string FacebookAppId { get; set; } = "";

    public string FacebookClientToken { get; set; } = "";

    /// <summary>Reads the file, then lets environment variables override it. Names are case-insensitive.</summary>
    public static ServiceSettings Read(string file, IDictionary variables)
    {
        ServiceSettings settings = ReadFile(file);
        var defaults = new ServiceSettings();
        foreach (PropertyInfo setting in typeof(ServiceSettings).GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            // A value that is null in the file counts as not set.
            object? value = FindVariable(variables, VariablePrefix + setting.Name)
                ?? (setting.GetValue(settings) is null ? setting.GetValue(defaults) : null);
            if (value is not null)
                setting.SetValue(settings, value);
        }

        return settings;
    }

    private static ServiceSettings ReadAll() =>
        Read(Path.Combine(GameFolders.Packaged, FileName), Environment.GetEnvironmentVariables());

    private static ServiceSettings ReadFile(string file)
    {
        if (!File.Exists(file))
            return new ServiceSettings();

        try
        {
            byte[] content = File.ReadAllBytes(file);
            return JsonSerializer.Deserialize<ServiceSettings>(content, GameJson.Options) ?? new ServiceSettings();
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            // The message of a JSON failure could repeat a part of the file.
            EngineLog.Error($"{file} can't be read ({failure.GetType().Name}): the game goes on without it");
            return new ServiceSettings();
        }
    }

    private static string? FindVariable(IDictionary variables, string name)
    {
        foreach (DictionaryEntry variable in variables)
        {
            if (name.Equals((string)variable.Key, StringComparison.OrdinalIgnoreCase))
                return (string?)variable.Value;
        }

        return null;
    }
}
