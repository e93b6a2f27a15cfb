namespace Tilewind.Content.Assets.Loaders;

/// <summary>Loads one kind of assets.</summary>
public interface IAssetLoader
{
    bool CanLoad<T>(string assetName)
        where T : class;

    /// <summary>Loads the asset without retaining it. Returns null if there is none.</summary>
    Task<IAssetLoaded<T>?> LoadAsync<T>(string assetName, bool logError)
        where T : class;

    Task<IAssetLoaded<T>[]> LoadAllAsync<T>(string assetName, bool logError)
        where T : class;
}
