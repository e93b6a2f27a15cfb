using Engine.Content;

namespace Tilewind.Content.Remote;

/// <summary>A caller that waits for a bundle, an asset in it, or a file.</summary>
internal sealed record CallbackData(RemoteAssetLoader.ProgressCallback? ProgressCallback)
{
    public RemoteAssetLoader.ResponseCallback? Callback { get; init; }

    /// <summary>Takes the asset out of its bundle.</summary>
    public Func<BundleFile, object?>? FindAsset { get; init; }

    public AssetDownloadManager.BundleDownloadedComplete? BundleCallback { get; init; }

    public RemoteAssetLoader.LoadFileCallback? FileCallback { get; init; }
}
