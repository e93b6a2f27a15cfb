namespace Tilewind.Content.Bundles;

/// <summary>Lists the bundles that a feature will need soon.</summary>
public interface IBundlePredownloadProvider
{
    /// <summary>Returns the bundles to download ahead, or null if none are needed now.</summary>
    IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload();
}
