namespace Tilewind.Content;

/// <summary>Loads assets by name.</summary>
public interface IAssetsManager
{
    /// <summary>The picture, or null. It stays loaded.</summary>
    Task<Sprite?> LoadSpriteAsync(string? spriteName, bool logError = true);

    /// <summary>The asset, or null when there is none of that name and type.</summary>
    Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class;

    /// <summary>Loads all assets under one name, such as the sprites of a sheet.</summary>
    Task<IAssetLoaded<T>[]> LoadAllAsync<T>(
        string? assetName,
        AssetLoadPriority priority = AssetLoadPriority.InQueue,
        bool forceEnqueue = false,
        bool logError = true,
        CancellationToken externalToken = default)
        where T : class;

    /// <summary>Frees all unreferenced assets.</summary>
    void ReleaseAssets();

    void UnloadAsset(string? assetName);

    void UnloadAsset(object? asset);
}
