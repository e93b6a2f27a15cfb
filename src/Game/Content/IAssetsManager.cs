namespace Tilewind.Content;

/// <summary>Loads assets by name.</summary>
public partial interface IAssetsManager
{
    /// <summary>The asset, or null when there is none of that name and type.</summary>
    Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class;

    /// <summary>Gives up everything that nobody holds any more.</summary>
    void ReleaseAssets();

    void UnloadAsset(string? assetName);
}
