using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Layers;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How cells and tiles look, in which order they are drawn, and how large a cell is on the screen.</summary>
public sealed class TilesResources : QzvComponent, ITilesResources, IContextInitializable
{
    /// <summary>The number of columns that the level screen has room for.</summary>
    [Authored]
    internal int _maxTileCount = 9;

    [Authored]
    internal int _maxTileCountVertical = 11;

    // Shares of a cell.
    [Authored]
    internal float _tileSizeFactor = 1;

    [Authored]
    internal float _cellSizeBoxFactor = 1;

    [Authored]
    internal float _selectionIndicatorSizeFactor = 1;

    [Authored]
    internal float _tileLayerSpriteRescaleCoef = 1.28f;

    [Authored]
    internal SceneObject? _glassImagePrefab;

    [Authored]
    internal SceneObject? _tileContainerPrefab;

    [Authored]
    internal SceneObject? _cellPrefab;

    [Authored]
    internal SceneObject? _cellImagePrefab;

    [Authored]
    internal SceneObject? _edgePrefab;

    [Authored]
    internal SceneObject? _hintPrefab;

    [Authored]
    internal TileViewData[] _tileViewData = [];

    [Authored]
    internal ColorCrateViewData[] _colorCrateSprites = [];

    [Authored]
    internal CellViewData[] _cellData = [];

    private readonly Dictionary<CellLayerState, CellViewData> _cellMap = [];
    private readonly Dictionary<TileKinds, TileViewData> _tileImageMap = [];
    private readonly Dictionary<TileLayerState, int> _tileOrders = [];
    private Vector2? _cellSize;

    private readonly Dictionary<string, NormalTileReskin> _eventReskinMap = [];
    private readonly List<NormalTileReskin> _candidates = new(2);
    private IGameEventManager? _gameEventManager;
    private GameEventMatch3ManagersCollection? _gameEventManagersCollection;
    private IGameEventResourceManager? _gameEventResourceManager;
    private IScreensBuilder? _screensBuilder;

    /// <summary>The size of a cell in the board's local units.</summary>
    public Vector2 CellSize => _cellSize
        ?? throw new InvalidOperationException($"CellSize is not calculated yet ({nameof(CalculateCellSize)} method does it)");

    public Vector2 CellSizeBox => CellSize * _cellSizeBoxFactor;

    public Vector2 TileSize => CellSize * _tileSizeFactor;

    public Vector2 SelectionIndicatorSize => CellSize * _selectionIndicatorSizeFactor;

    /// <summary>The scale of tile sprites, which are drawn with a cell size of 1 / 1.28.</summary>
    public Vector3 TileLayerSpriteRescale => new(TileSize * _tileLayerSpriteRescaleCoef, 1);

    public int MaxTileCountHorizontal => _maxTileCount;

    public SceneObject? GlassImagePrefab => _glassImagePrefab;

    /// <summary>The template of every tile's view.</summary>
    public SceneObject? TileContainerPrefab => _tileContainerPrefab;

    public SceneObject? CellPrefab => _cellPrefab;

    public SceneObject? CellImagePrefab => _cellImagePrefab;

    public SceneObject? EdgePrefab => _edgePrefab;

    public SceneObject? HintPrefab => _hintPrefab;

    public void InitializeByContext(IContext context)
    {
        foreach (CellViewData data in _cellData)
            _cellMap[data.State] = data;

        foreach (TileViewData data in _tileViewData)
            _tileImageMap[data.TileKinds] = data;

        foreach (TileLayerState state in TileLayerStateExtensions.All)
            _tileOrders[state] = state.ToSortOrder();

        _gameEventManagersCollection = context.Resolve<GameEventMatch3ManagersCollection>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
    }

    /// <summary>Makes cells as large as the widest and highest board allows.</summary>
    /// <param name="boardSize">The room that there is for the board.</param>
    public void CalculateCellSize(Vector2 boardSize) =>
        _cellSize = new Vector2(MathF.Min(boardSize.X / _maxTileCount, boardSize.Y / _maxTileCountVertical));

    /// <summary>Returns the view data of a cell layer, or null.</summary>
    public CellViewData? Get(CellLayerState state) => _cellMap.GetValueOrDefault(state);

    /// <summary>Returns a layer's sorting order within a tile. Lower ones are drawn further back.</summary>
    public int Get(TileLayerState state)
    {
        if (_tileOrders.TryGetValue(state, out int order))
            return order;

        EngineLog.Error($"TileLayerState {state} is missing in the dict", this);
        return 0;
    }

    /// <summary>Returns the view data of a colour, falling back to that of white.</summary>
    public TileViewData? GetKindData(TileKinds kind) =>
        _tileImageMap.GetValueOrDefault(kind) ?? _tileImageMap.GetValueOrDefault(TileKinds.White);

    public ColorCrateViewData GetDataForColorCrate(TileKinds tileKind)
    {
        if (Array.Find(_colorCrateSprites, data => data.Kind == tileKind) is { } found)
            return found;

        if (tileKind != TileKinds.Undefined)
            EngineLog.Error($"Couldn't find ColorCrateSprites config for kind '{tileKind}' in m3 resources", this);

        return new ColorCrateViewData { ExplosionColor = default };
    }

    /// <summary>The pictures that an event has for plain tiles, by their colour; null when it has none.</summary>
    public static Dictionary<TileKinds, string>? GetNormalTileReskinMap(
        string eventUid,
        IGameEventResourceManager? resourceManager)
    {
        if (resourceManager?.GetSettings(eventUid)?.NormalTileReskin is not { Count: > 0 } reskins)
            return null;

        var sprites = new Dictionary<TileKinds, string>();
        foreach ((TileKinds kind, string sprite) in reskins)
            sprites[kind] = sprite;

        return sprites;
    }

    /// <summary>Picks the colours that running events reskin on this level.</summary>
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
        if ((Stage)level.Stage > Stage.Best || managersCollection is null)
            return;

        foreach (IGameEventMatch3Manager manager in managersCollection)
            PickReskin(manager, level);
    }

    /// <summary>Reserves the colour that an event collects, so that no other event reskins it.</summary>
    public void AddMilestoneTargetToReskinMap(string eventUid, MilestoneTarget milestoneTarget)
    {
        if (milestoneTarget.IsGoalColorTile())
            _eventReskinMap[eventUid] = new NormalTileReskin(milestoneTarget.ToTileKind(), "");
    }

    /// <summary>False when another event has taken the colour.</summary>
    public bool NotUsedByOthers(string eventUid, TileKinds tileKind) =>
        !_eventReskinMap.Any(entry => entry.Key != eventUid && entry.Value.Kind == tileKind);

    /// <summary>Returns the view data of a colour on this level, with a running event's reskin if there is one.</summary>
    public async Task<TileViewData?> GetAsync(TileKinds tileKind)
    {
        TileViewData? own = _tileImageMap.GetValueOrDefault(tileKind);
        if (_eventReskinMap.Count == 0)
            return own;

        if (await FindEventSpriteAsync(tileKind) is { } sprite)
            return new TileViewData { Sprite = sprite, Color = own?.Color ?? Tint.White, TileKinds = tileKind };

        if (tileKind == TileKinds.None && own is not null)
            own.Sprite = null;

        return own;
    }

    private async Task<Sprite?> FindEventSpriteAsync(TileKinds tileKind)
    {
        if (_gameEventManagersCollection is not { } managers || _gameEventResourceManager is not { } resources)
            return null;

        foreach (IGameEventMatch3Manager manager in managers.ToArray())
        {
            string uid = manager.ActiveGameEventUid;
            if (!manager.IsNormalTileReskinGameEventType || string.IsNullOrEmpty(uid))
                continue;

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
        manager.NormalTileSelectedForReskinOnThisLevel = TileKinds.None;
        string uid = manager.ActiveGameEventUid;
        if (string.IsNullOrEmpty(uid))
            return;

        _eventReskinMap.TryAdd(uid, new NormalTileReskin(TileKinds.None, ""));
        ScreenType screen = _screensBuilder?.CurrentScreenType ?? ScreenType.None;
        if (manager.ActiveGameEvent is null or CollectionGameEvent || !manager.ActiveGameEvent.CanShowInScreen(screen))
            return;

        _candidates.Clear();
        foreach ((TileKinds kind, string sprite) in GetNormalTileReskinMap(uid, _gameEventResourceManager) ?? [])
        {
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
