namespace Tilewind.Content.Bundles;

/// <summary>What all bundles have in common.</summary>
public static class BundleConstants
{
    /// <summary>The folder of a platform's bundles. The content is built once, for all machines, and the configuration names it so.</summary>
    public static string GetPlatformName() => "Android";
}
