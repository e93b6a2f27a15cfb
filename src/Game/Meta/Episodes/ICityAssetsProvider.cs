namespace Tilewind.Meta.Episodes;

/// <summary>The pictures and other assets of the place that the player restores.</summary>
public interface ICityAssetsProvider
{
    T? GetGenericAsset<T>(string key)
        where T : class;

    Sprite? GetSprite(string key, bool logError = true);

    /// <param name="key">The id of an episode, whichever it is.</param>
    Task<Sprite?> GetSceneSnapshot(string key);

    /// <param name="key">The id of an episode, whichever it is.</param>
    Task<Sprite?> GetSceneIcon(string key);
}
