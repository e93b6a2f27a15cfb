/*
 * Forwards each request unchanged to the EpisodeResourceManager that it resolves from the context,
 * and returns the answer as it is, null included, without caching anything.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Episodes;

namespace Tilewind.Content.Cities;

/// <summary>Gives features the assets of the current city, and nothing else of their manager.</summary>
public sealed class CityAssetProviderWrapper : ICityAssetsProvider, IContextInitializable
{
    /// <summary>
    /// Null until InitializeByContext has run, despite its type; an asset request before that
    /// throws.
    /// </summary>
    private EpisodeResourceManager _episodeResourceManager = null!;

    public void InitializeByContext(IContext context) => _episodeResourceManager = context.Resolve<EpisodeResourceManager>();

    public T? GetGenericAsset<T>(string key)
        where T : class =>
        _episodeResourceManager.GetGenericAsset<T>(key);

    public Sprite? GetSprite(string key, bool logError = true) => _episodeResourceManager.GetSprite(key, logError);

    public Task<Sprite?> GetSceneSnapshot(string key) => _episodeResourceManager.GetSceneSnapshot(key);

    public Task<Sprite?> GetSceneIcon(string key) => _episodeResourceManager.GetSceneIcon(key);
}
