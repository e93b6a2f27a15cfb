using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Loads and hands out the art of timed events, races, royale and team events.</summary>
/// <remarks>
/// An event's pack is named by its resource id R, the uid without digits. It holds the atlas "R_spriteatlas" and the assets
/// "R_KEY" for the keys of <see cref="GameEventResKeys"/>. Packs load on the maps, and only while one of their events needs them.
/// </remarks>
public interface IGameEventResourceManager
{
    /// <summary>Returns one of the event's loaded assets, or null. An event without a pack logs an error.</summary>
    T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class;

    /// <summary>Returns the sprite "R_name" from the event's atlas or from any other, or null.</summary>
    Task<Sprite?> GetSpriteAsync(string eventUid, string name);

    /// <summary>Returns an event's settings, or null if it has none or no event is given.</summary>
    GameEventSettings? GetSettings(string? eventUid);

    /// <summary>Registers the packs of timed events, and loads those that are needed.</summary>
    Task SetupGameEvents(IGameEventProvider provider, IEnumerable<GameEventBase> events);

    /// <summary>Registers the packs of races, royale or team events. They load at the next change to a map.</summary>
    void SetupEvents(IGameEventProvider provider, IEnumerable<IGameEventWithResources> events);

    /// <summary>Releases and forgets all packs.</summary>
    void Clear();

    /// <summary>Whether the resource id has bundles, and all of them are on this computer.</summary>
    bool AreEventBundlesLoadedFor(string resourceId);

    /// <summary>Whether the event's pack has loaded completely.</summary>
    bool AllAssetsAvailable(string eventUid);

    /// <summary>Returns the bundles of a resource id, together with those of a location if one is given.</summary>
    HashSet<string> GetBundleNamesForEvent(string resourceId, string? locationUid);

    /// <summary>Loads the packs that an event has come to need since the map was entered.</summary>
    Task LoadMissingPacksAsync();

    /// <summary>Loads one pack, and tells the callback whether it is complete. It fails offline and outside the maps.</summary>
    Task TryReloadPackAsync(string resourceId, ScreenType screenType, Action<bool>? callback);
}
