/*
 * Looks up city content by key and loads the icon and snapshot pictures of scenes. GetSprite and
 * GetGenericAsset ask the shared agent first and then the pack that FindLastPack picks. The
 * picture methods load through _assetsManager and keep what they loaded in one dictionary per
 * kind. A miss gives null and a log entry, unless GetSprite is called with logError false.
 */
using Tilewind.App.Logging;

namespace Tilewind.Content.Cities;

public sealed partial class EpisodeResourceManager
{
    private readonly Dictionary<string, Sprite> _episodeSnapshots = [];
    private readonly Dictionary<string, Sprite> _episodeIcons = [];

    public Sprite? GetSprite(string key, bool logError = true)
    {
        Sprite? sprite = _sharedResourceAgent?.GetSprite(key) ?? FindLastPack()?.GetSprite(key);
        if (sprite is null && logError)
            QzvDebug.LogError(LogCat.Resources, $"Sprite {key} is not found for episode {CurrentCity}");

        return sprite;
    }

    public T? GetGenericAsset<T>(string key)
        where T : class
    {
        T? asset = _sharedResourceAgent?.GetGenericAsset<T>(key) ?? FindLastPack()?.GetGenericAsset<T>(key);

        // What a place doesn't bring along is as everywhere.
        asset ??= BuiltInContent.Find<T>(key);
        if (asset is null)
        {
            QzvDebug.LogError(
                LogCat.Resources,
                $"Episode resource {key} is not found for location {CurrentCity} for screen {_lastReloadedOnScreen}");
        }

        return asset;
    }

    public Task<Sprite?> GetSceneIcon(string key) => GetScenePicture(_episodeIcons, key, "icon");

    public Task<Sprite?> GetSceneSnapshot(string key) => GetScenePicture(_episodeSnapshots, key, "snapshot");

    /// <summary>
    /// With uid "rome" and kind "icon" the asset name is "rome_icon". Only a loaded picture enters
    /// the dictionary, so after a failure the next call tries again.
    /// </summary>
    private async Task<Sprite?> GetScenePicture(Dictionary<string, Sprite> known, string uid, string kind)
    {
        if (known.TryGetValue(uid, out Sprite? picture))
            return picture;

        try
        {
            picture = (await _assetsManager.LoadAsync<Sprite>($"{uid}_{kind}"))?.Get();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Resources, failure.Message);
            return null;
        }

        if (picture is null)
            QzvDebug.LogError(LogCat.Resources, $"Failed to load {kind} for episode {uid}");
        else
            known[uid] = picture;

        return picture;
    }

    /// <summary>
    /// The blank check comes first because a dictionary lookup with a null key throws.
    /// </summary>
    private CityResourceAgent? FindLastPack() =>
        string.IsNullOrWhiteSpace(_lastReloadedOnScreen) ? null : _screenResourcePacks.GetValueOrDefault(_lastReloadedOnScreen);
}
