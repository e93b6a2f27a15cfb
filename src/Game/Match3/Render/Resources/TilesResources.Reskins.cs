/*
 * Decides which colour of plain tile each running event dresses on a level, and serves the look of
 * a colour with that dress applied. RefreshForLevel stores the event services and lets PickReskin
 * choose a colour for each manager; GetAsync later finds the choice again and loads its sprite.
 * Both sides meet in _eventReskinMap, keyed by event uid. RefreshForLevel has to run before
 * GetAsync can show a new level's picks, and AddMilestoneTargetToReskinMap before it if a reserved
 * colour is to be kept from other events.
 */
using Tilewind.Match3.Model;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Render.Resources;

// During a timed event the plain tiles of one colour can wear a picture of that event.
public sealed partial class TilesResources
{
    /// <summary>
    /// An entry has one of three forms: colour None with no sprite for an event without a pick, a
    /// colour with no sprite for a reservation, and a colour with a sprite for a dress that can be
    /// drawn.
    /// </summary>
    private readonly Dictionary<string, NormalTileReskin> _eventReskinMap = [];
    /// <summary>
    /// Scratch list of PickReskin, cleared before each use and reused to spare an allocation per
    /// event.
    /// </summary>
    private readonly List<NormalTileReskin> _candidates = new(2);
    private IGameEventManager? _gameEventManager;
    private GameEventMatch3ManagersCollection? _gameEventManagersCollection;
    private IGameEventResourceManager? _gameEventResourceManager;
    private IScreensBuilder? _screensBuilder;

    /// <summary>The pictures that an event has for plain tiles, by their colour; null when it has none.</summary>
    public static Dictionary<TileKinds, string>? GetNormalTileReskinMap(
        string eventUid,
        IGameEventResourceManager? resourceManager)
    {
        if (resourceManager?.GetSettings(eventUid)?.NormalTileReskin is not { Count: > 0 } reskins)
            return null;

        var sprites = new Dictionary<TileKinds, string>();
        // The indexer lets a later pair for the same colour replace an earlier one, where Add
        // would throw.
        foreach ((TileKinds kind, string sprite) in reskins)
            sprites[kind] = sprite;

        return sprites;
    }

    /// <summary>Picks the colours that running events dress on this level.</summary>
    public void RefreshForLevel(ILevel level) =>
        RefreshForLevel(level, _gameEventManager, _gameEventManagersCollection, _gameEventResourceManager, _screensBuilder);

    public void RefreshForLevel(
        ILevel level,
        IGameEventManager? gameEventManager,
        GameEventMatch3ManagersCollection? managersCollection,
        IGameEventResourceManager? resourceManager,
        IScreensBuilder? screensBuilder)
    {
        _gameEventManager = gameEventManager;
        _gameEventManagersCollection = managersCollection;
        _gameEventResourceManager = resourceManager;
        _screensBuilder = screensBuilder;
        // The services are stored before this exit, so GetAsync works with the new ones even when
        // no colours are picked. Entries already in the map stay.
        if ((Stage)level.Stage > Stage.Best || managersCollection is null)
            return;

        foreach (IGameEventMatch3Manager manager in managersCollection)
            PickReskin(manager, level);
    }

    /// <summary>Reserves the colour that an event collects, so that no other one dresses it.</summary>
    public void AddMilestoneTargetToReskinMap(string eventUid, MilestoneTarget milestoneTarget)
    {
        // The empty sprite name blocks the colour for other events in NotUsedByOthers, while
        // FindEventSpriteAsync skips the entry and draws no dress for it.
        if (milestoneTarget.IsGoalColorTile())
            _eventReskinMap[eventUid] = new NormalTileReskin(milestoneTarget.ToTileKind(), "");
    }

    /// <summary>False when another event has taken the colour.</summary>
    public bool NotUsedByOthers(string eventUid, TileKinds tileKind) =>
        !_eventReskinMap.Any(entry => entry.Key != eventUid && entry.Value.Kind == tileKind);

    /// <summary>How tiles of the colour look on this level, in the dress of a running event if it has one.</summary>
    public async Task<TileViewData?> GetAsync(TileKinds tileKind)
    {
        TileViewData? own = _tileImageMap.GetValueOrDefault(tileKind);
        if (_eventReskinMap.Count == 0)
            return own;

        // A new object carries the dress, so the stored data of the colour keeps its own sprite.
        // Only the tint is taken over from it, or white when the colour has no data.
        if (await FindEventSpriteAsync(tileKind) is { } sprite)
            return new TileViewData { Sprite = sprite, Color = own?.Color ?? Tint.White, TileKinds = tileKind };

        // This changes the stored object itself, so the cleared sprite lasts beyond this call.
        if (tileKind == TileKinds.None && own is not null)
            own.Sprite = null;

        return own;
    }

    private async Task<Sprite?> FindEventSpriteAsync(TileKinds tileKind)
    {
        if (_gameEventManagersCollection is not { } managers || _gameEventResourceManager is not { } resources)
            return null;

        // The loop awaits between steps, and the collection may change meanwhile; enumerating a
        // copy keeps that from breaking the loop.
        foreach (IGameEventMatch3Manager manager in managers.ToArray())
        {
            string uid = manager.ActiveGameEventUid;
            if (!manager.IsNormalTileReskinGameEventType || string.IsNullOrEmpty(uid))
                continue;

            // The order of the tests matters: the sprite name is read only once an entry was
            // found.
            bool isDressed = _eventReskinMap.TryGetValue(uid, out NormalTileReskin reskin)
                && reskin.Kind == tileKind
                && reskin.Sprite.Length > 0;
            if (isDressed && await resources.GetSpriteAsync(uid, reskin.Sprite) is { } sprite)
                return sprite;
        }

        return null;
    }

    private void PickReskin(IGameEventMatch3Manager manager, ILevel level)
    {
        // Reset first, so that each early return below leaves no pick from the previous level on
        // the manager.
        manager.NormalTileSelectedForReskinOnThisLevel = TileKinds.None;
        string uid = manager.ActiveGameEventUid;
        if (string.IsNullOrEmpty(uid))
            return;

        // TryAdd keeps an entry that is already there, be it a reservation or an earlier pick;
        // only a new pick below replaces it.
        _eventReskinMap.TryAdd(uid, new NormalTileReskin(TileKinds.None, ""));
        ScreenType screen = _screensBuilder?.CurrentScreenType ?? ScreenType.None;
        if (manager.ActiveGameEvent is null or CollectionGameEvent || !manager.ActiveGameEvent.CanShowInScreen(screen))
            return;

        _candidates.Clear();
        foreach ((TileKinds kind, string sprite) in GetNormalTileReskinMap(uid, _gameEventResourceManager) ?? [])
        {
            // Managers are served in turn and each pick is stored at once, so if the first event
            // takes Red, Red is no candidate for the second.
            if (level.UsedKinds.Contains(kind) && NotUsedByOthers(uid, kind))
                _candidates.Add(new NormalTileReskin(kind, sprite));
        }

        if (_candidates.Count == 0)
            return;

        NormalTileReskin picked = _candidates[ShowRandom.Between(0, _candidates.Count)];
        _eventReskinMap[uid] = picked;
        manager.NormalTileSelectedForReskinOnThisLevel = picked.Kind;
    }
}
