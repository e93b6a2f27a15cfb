using Tilewind.App.Platform;

namespace Tilewind.Meta.Social.Sharing;

public static class FacebookApp
{
    private const string AndroidPackage = "com.facebook.katana";

    /// <summary>The app is installed, so that links can open in it instead of the browser.</summary>
    public static bool IsAvailable => PlatformUtil.IsPackageInstalledOnAndroid(AndroidPackage);
}
