namespace Tilewind.Content.Bundles;

public static class BundleConstants
{
    /// <summary>
    /// Returns the platform folder of the bundles. Content is built once for all machines, under the name that the configuration
    /// uses.
    /// </summary>
    public static string GetPlatformName() => "Android";
}
