using Engine.Content;

namespace Tilewind.Content.Remote;

/// <summary>Somebody who waits for a bundle, for an asset in it, or for a file.</summary>
internal sealed record CallbackData(RemoteAssetLoader.ProgressCallback? ProgressCallback)
{
    public RemoteAssetLoader.ResponseCallback? Callback { get; init; }

    /// <summary>Takes the asset out of its bundle.</summary>
    public Func<BundleFile, object?>? FindAsset { get; init; }

    public AssetDownloadManager.BundleDownloadedComplete? BundleCallback { get; init; }

    public RemoteAssetLoader.LoadFileCallback? FileCallback { get; init; }
}
