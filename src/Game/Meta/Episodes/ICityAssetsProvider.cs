namespace Tilewind.Meta.Episodes;

/// <summary>Provides the assets of the shown scene, and the snapshot and icon of any scene.</summary>
public interface ICityAssetsProvider
{
    T? GetGenericAsset<T>(string key)
        where T : class;

    Sprite? GetSprite(string key, bool logError = true);

    /// <param name="key">The uid of any scene, shown or not.</param>
    Task<Sprite?> GetSceneSnapshot(string key);

    /// <param name="key">The uid of any scene, shown or not.</param>
    Task<Sprite?> GetSceneIcon(string key);
}
