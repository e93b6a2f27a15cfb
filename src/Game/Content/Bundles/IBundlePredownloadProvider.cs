namespace Tilewind.Content.Bundles;

/// <summary>Knows which bundles a feature will need soon.</summary>
public interface IBundlePredownloadProvider
{
    /// <summary>Null when nothing is wanted now.</summary>
    IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload();
}
