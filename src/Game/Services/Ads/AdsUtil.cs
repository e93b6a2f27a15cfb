/*
 * Picks the ad unit ids for the platform and for test or production use. The properties read the
 * current ServiceSettings on each access, so nothing is cached. The combined properties first
 * choose between test and production ids, then ByPlatform chooses between Android and iOS. Banner
 * settings also pass through BannerUnits, which always returns four ids.
 */
using Tilewind.App.Constants;

namespace Tilewind.Services.Ads;

/// <summary>The ids of the ad network. They come from <see cref="ServiceSettings"/>; a desktop uses those of Android.</summary>
public static class AdsUtil
{
    private const string NotMobile = "AdMob units only accessible on mobile platforms";
    private const int BannerUnitCount = 4;

    public static string AdMobAndroidApp => Settings.AdMobAndroidApp;

    public static string AdMobIosApp => Settings.AdMobIosApp;

    public static IReadOnlyList<string> AdMobAndroidRewardedVideoUnits => [Settings.AdMobAndroidRewardedVideoUnit];

    public static IReadOnlyList<string> AdMobIosRewardedVideoUnits => [Settings.AdMobIosRewardedVideoUnit];

    public static IReadOnlyList<string> AdMobAndroidBannerUnits => BannerUnits(Settings.AdMobAndroidBannerUnits);

    public static IReadOnlyList<string> AdMobIosBannerUnits => BannerUnits(Settings.AdMobIosBannerUnits);

    public static IReadOnlyList<string> AdMobAndroidRewardedVideoTestUnits => [Settings.AdMobAndroidRewardedVideoTestUnit];

    public static IReadOnlyList<string> AdMobIosRewardedVideoTestUnits => [Settings.AdMobIosRewardedVideoTestUnit];

    public static IReadOnlyList<string> AdMobAndroidBannerTestUnits => BannerUnits(Settings.AdMobAndroidBannerTestUnit);

    public static IReadOnlyList<string> AdMobIosBannerTestUnits => BannerUnits(Settings.AdMobIosBannerTestUnit);

    /// <exception cref="PlatformNotSupportedException">The game runs in the editor.</exception>
    public static IReadOnlyList<string> AdMobRewardedVideoUnits => AppDefinesConverter.QzvAdsTestAndNotProd
        ? ByPlatform(AdMobAndroidRewardedVideoTestUnits, AdMobIosRewardedVideoTestUnits)
        : ByPlatform(AdMobAndroidRewardedVideoUnits, AdMobIosRewardedVideoUnits);

    /// <exception cref="PlatformNotSupportedException">The game runs in the editor.</exception>
    public static IReadOnlyList<string> AdMobBannerUnits => AppDefinesConverter.QzvAdsTestAndNotProd
        ? ByPlatform(AdMobAndroidBannerTestUnits, AdMobIosBannerTestUnits)
        : ByPlatform(AdMobAndroidBannerUnits, AdMobIosBannerUnits);

    /// <summary>
    /// Unlike the unit lists, this returns a fixed text in the editor and does not throw.
    /// </summary>
    public static string AdMobAppId =>
        AppDefinesConverter.EngineEditor ? "unexpected_platform" : ByPlatform(AdMobAndroidApp, AdMobIosApp);

    private static ServiceSettings Settings => ServiceSettings.Current;

    /// <summary>
    /// Both limits are inclusive: 400 gives 32, anything above it up to 720 gives 50, and 721 gives
    /// 90.
    /// </summary>
    public static int ScreenDpHeightToSmartBannerDpHeight(float screenHeight) => screenHeight switch
    {
        <= 400 => 32,
        <= 720 => 50,
        _ => 90,
    };

    /// <summary>
    /// Both arguments are evaluated before the call, so the settings of both platforms are read
    /// whichever is returned. Outside the editor, everything that is not iOS counts as Android.
    /// </summary>
    private static T ByPlatform<T>(T android, T ios)
    {
        if (AppDefinesConverter.EngineEditor)
            throw new PlatformNotSupportedException(NotMobile);

        return AppDefinesConverter.EngineIos ? ios : android;
    }

    /// <summary>The setting lists the ids with commas; fewer than four are repeated.</summary>
    private static string[] BannerUnits(string setting)
    {
        // Split returns at least one element here, so the remainder below never divides by zero.
        // "a, b" becomes a, b, a, b, and "a,b,c" becomes a, b, c, a; ids after the fourth are left
        // out.
        string[] units = setting.Split(',', StringSplitOptions.TrimEntries);
        return [.. Enumerable.Range(0, BannerUnitCount).Select(index => units[index % units.Length])];
    }
}
