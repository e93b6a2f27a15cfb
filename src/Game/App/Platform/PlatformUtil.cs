using System.Text.RegularExpressions;
using Engine.Devices;
using Tilewind.App.Constants;
using Tilewind.Core.Extensions;

namespace Tilewind.App.Platform;

/// <summary>Describes the program and the machine. Most values are read once and cached.</summary>
public static partial class PlatformUtil
{
    public const string IOS_IDENTIFIER = "iOS";
    public const string ANDROID_IDENTIFIER = "Android";
    public const string EDITOR_IDENTIFIER = "Editor";

    private static readonly ProcessValue<PlatformFacts?> s_facts = new(null);

    /// <summary>The advertising id, empty where there is none.</summary>
    public static string UnifiedIdentifier => Facts.AdvertisingId;

    private static PlatformFacts Facts => s_facts.Value ??= Read();

    public static void Initialize() => _ = Facts;

    public static string GetDeviceId() => Facts.DeviceId;

    public static string GetAppIdentifier() => GameConstants.AndroidAppIdentifier;

    public static string GetAppVersion() => CurrentBundleVersion.GetVersion();

    public static string GetBundleDisplayName() => GameConstants.BundleNameIos;

    public static string GetCurrentCountryCode() => Facts.CountryCode;

    /// <summary>Returns 0, because a desktop has no SDK level.</summary>
    public static int GetSDKLevel() => 0;

    public static string GetBundleVersion() => CurrentBundleVersion.GetBuildCode();

    /// <summary>Returns the version with the build code, such as "2.2.3(476)".</summary>
    public static string GetFullAppVersion() => $"{CurrentBundleVersion.GetVersion()}({CurrentBundleVersion.GetBuildCode()})";

    /// <summary>Returns the platform name that the configuration uses for this device.</summary>
    public static string GetPlatform() => ANDROID_IDENTIFIER;

    /// <summary>Returns the system's version number, or its whole description if that contains no number.</summary>
    public static string GetPlatformVersion() =>
        GetPlatformVersion(Device.Info.OperatingSystem, AppDefinesConverter.EngineAndroid, AppDefinesConverter.EngineIos);

    public static string GetDevice() => Device.Info.Model;

    /// <summary>The link that the program was opened by.</summary>
    public static string? GetLaunchedUrl() => AppEvents.LaunchLink;

    public static QZEnvironment GetAppEnvironment() => QZEnvironment.AppStore;

    public static bool IsPushNotificationEnabled() => Notifications.IsAvailable;

    /// <summary>True only for the game itself; other installed programs are not looked up.</summary>
    public static bool IsPackageInstalledOnAndroid(string? packageName) => packageName == GetAppIdentifier();

    public static bool IsCanOpenUrlOnIos(string url) => false;

    internal static string GetPlatformVersion(string operatingSystem, bool isAndroid, bool isIos)
    {
        Regex? pattern = isAndroid ? AndroidVersion : isIos ? IosVersion : null;
        return pattern?.Match(operatingSystem) is { Success: true } match ? match.Groups[1].Value : operatingSystem;
    }

    [GeneratedRegex(@"Android\ OS ([0-9\.]*)")]
    private static partial Regex AndroidVersion { get; }

    [GeneratedRegex(@"iOS\ ([0-9\.]*)")]
    private static partial Regex IosVersion { get; }

    private static PlatformFacts Read()
    {
        DeviceInfo device = Device.Info;
        return new PlatformFacts(device.Id, device.Culture.FindRegion()?.TwoLetterISORegionName ?? "", Privacy.AdvertisingId);
    }
}
