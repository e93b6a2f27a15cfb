/*
 * Holds the board's containers and the object pools for tile views, tile layers and effects.
 * InitializeByContext has to run first, since it resolves the services and finds the containers;
 * SetupContainers then sizes them for a level, counts what its cells need and fills the pools.
 * During play, callers take objects through GetLayersPool, GetFxPool and SpawnFx.
 * ForceReleaseAllSpawned empties the pools and sets their fields to null, which the other methods
 * read as "no level is open"; ReleaseByContext does the same and also drops the board.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Containers;

/// <summary>The layers of the board's view, and the pools of everything that lies on them.</summary>
public sealed class RendererContainers : IContextInitializable, IContextReleasable
{
    private const string BonusTimeOverlayName = "BonusTimeOverlay";
    /// <summary>
    /// Added to the level's count of each type in s_singleInstanceFxTypes. A type that nothing else
    /// has counted ends up at 5.
    /// </summary>
    private const int SingleInstanceReserve = 5;

    /// <summary>
    /// These come from the overlays renderer and not from the board's children, so they are put
    /// into _containersDict before any lookup by name.
    /// </summary>
    private static readonly ContainerType[] s_overlays =
        [ContainerType.OverlayFx0, ContainerType.OverlayFx1, ContainerType.OverlayFx2];

    private static readonly FxType[] s_singleInstanceFxTypes =
        [FxType.LineBreaker, FxType.DoubleBomb, FxType.CollectEventTile, FxType.DoFlyResource];

    /// <summary>
    /// Base counts, to which CountNeeds adds what the cells of a level need. With 20 for
    /// TileRemove, a board of 81 tiles asks for 101. The zero group only makes the types known to
    /// the count map, so that SetupFxPools gives no warning for them.
    /// </summary>
    private static readonly (int Count, FxType[] Types)[] s_initialFxCounts =
    [
        (1,
        [
            FxType.TripleLineBreaker, FxType.Whirlpool, FxType.WhirlpoolSecondWave, FxType.DoubleLineBreaker, FxType.WindTrail,
            FxType.Shovel, FxType.Balloon, FxType.BombBombCombine, FxType.DiscoBallDiscoBallCombine,
            FxType.SuperDiscoBallSuperDiscoBallCombine, FxType.CircleWave, FxType.Dim, FxType.Swap, FxType.VerticalBooster,
            FxType.HorizontalBooster, FxType.BoosterTrail, FxType.BoltBoosterCombine, FxType.BoltRegularTileCombine,
            FxType.PropellerComboFlight, FxType.BombLinebreakerCombine, FxType.Rain,
        ]),
        (2, [FxType.LightningBolt]),
        (3, [FxType.BoostRevealExplosion]),
        (5,
        [
            FxType.Match, FxType.Comet, FxType.CometExplosion, FxType.CometStart, FxType.DoFlyStar, FxType.StarExplosion,
            FxType.SmallCrossExplosion, FxType.PropellerFlight, FxType.PropellerFlightShadow, FxType.PropellerDestroy,
            FxType.Anticipation,
        ]),
        (10,
        [
            FxType.LightningHit, FxType.LightningRainPiece, FxType.LightningBoltPiece, FxType.LitterDestroy,
            FxType.BoosterSpawnFromBoltCombo,
        ]),
        (20,
        [
            FxType.ShakeOverlayEffect, FxType.TileRemove, FxType.TileStar, FxType.BoltTileDestroy, FxType.DestroyByBombBombCombo,
        ]),
        (0,
        [
            FxType.BackgroundRemove, FxType.BackgroundDoubleRemove, FxType.PetalRemove, FxType.PetalAnticipation,
            FxType.GrassAnticipation, FxType.IvyDestroy, FxType.TntDestroy, FxType.DestructibleWallTripleRemove,
            FxType.DestructibleWallDoubleRemove, FxType.DestructibleWallSingleRemove, FxType.DiscoRushCollect,
        ]),
    ];

    /// <summary>
    /// Remembers failed lookups too: a null value means that the board had no such child, a missing
    /// key that nobody has asked yet. GetContainer returns null for the first and throws for the
    /// second.
    /// </summary>
    private readonly Dictionary<ContainerType, Transform?> _containersDict = [];
    private TilesResources? _tilesResources;
    private IMatch3SharedResourceProvider? _match3ResourceProvider;
    private IConfig? _config;
    private IMatch3ResourceHelper? _match3ResourceHelper;
    private SpawnerSettingsManager? _spawnerSettingsManager;
    private IOverlaysRenderer? _overlaysRenderer;
    private Transform? _mainContainer;
    private UiRect? _tilesContainer;
    private UiRect? _formingBoostsContainer;

    /// <summary>
    /// Null while no level is set up. GetLayersPool then throws instead of creating a late pool.
    /// </summary>
    private Dictionary<TileLayerState, GoPool>? _layersPool;
    /// <summary>
    /// Null while no level is set up, which lets FindFxPool tell an effect that comes too late from
    /// one that the level lacks.
    /// </summary>
    private Dictionary<FxType, GoPool>? _fxPool;

    // Created for the first level that is played.
    private Dictionary<TileLayerState, int>? _initialTileStateCountMap;
    /// <summary>
    /// The base for every level. SetupContainers works on a copy, so counts of one level don't pile
    /// up in the next.
    /// </summary>
    private Dictionary<FxType, int>? _initialFxTypesCountMap;

    public UiRect? FloorsOverlay { get; private set; }

    public UiRect? TilesOverlay { get; private set; }

    public GoPool? TilesViewPool { get; private set; }

    public UiRect? FloorsContainer { get; private set; }

    /// <summary>The effects that are shown now.</summary>
    public IEnumerable<FxType> PlayingEffects =>
        (_fxPool ?? []).Where(static pool => pool.Value.SpawnedCount > 0).Select(static pool => pool.Key);

    public static void LeftBottomAlignment(UiRect? rectangle, Vector2 size, Vector2 offset)
    {
        if (rectangle is null)
            return;

        // Anchors and pivot are all put at zero, so containers given the same size and offset
        // cover each other exactly and their cells line up.
        rectangle.AnchorMin = rectangle.AnchorMax = rectangle.Pivot = Vector2.Zero;
        rectangle.SizeDelta = size;
        rectangle.AnchoredPosition = offset;
    }

    /// <summary>Adds an offset to the drawing order of everything that an object draws.</summary>
    public static void ApplySorting(int sortingValue, SceneObject instance)
    {
        // The offset is added, not assigned, which keeps the order inside the object: canvases at
        // 0 and 2 with an offset of 10 go to 10 and 12. A second call on the same instance would
        // add it again. Inactive children are included, as they may be switched on later.
        foreach (UiCanvas canvas in instance.GetAllInChildren<UiCanvas>(includeInactive: true))
        {
            canvas.OverridesOrder = true;
            canvas.Order += sortingValue;
        }

        // UI drawables take their order from their canvas.
        foreach (Drawable drawable in instance.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (!drawable.FollowsCanvasOrder)
                drawable.Order += sortingValue;
        }
    }

    public void InitializeByContext(IContext context)
    {
        _overlaysRenderer = context.Resolve<IOverlaysRenderer>();
        // Skipped when the containers are known already; ReleaseByContext clears the dictionary,
        // so the next context fetches the overlays anew.
        if (_containersDict.Count == 0)
        {
            foreach (ContainerType overlay in s_overlays)
                _containersDict[overlay] = _overlaysRenderer.GetOverlayLayer(overlay);
        }

        _config = context.Resolve<IConfig>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
        _tilesResources = context.Resolve<TilesResources>();
        _match3ResourceProvider = context.Resolve<IMatch3SharedResourceProvider>();
        _match3ResourceHelper = context.Resolve<IMatch3ResourceHelper>();
        // Must be set before the InitAndGetContainer calls below. Without a board they would find
        // nothing, and that null would be remembered.
        _mainContainer = context.Resolve<IGridController>().Transform;
        FloorsContainer = InitAndGetContainer(ContainerType.Floors);
        FloorsOverlay = InitAndGetContainer(ContainerType.FloorsOverlay);
        TilesOverlay = InitAndGetContainer(ContainerType.TilesOverlay);
        _tilesContainer = InitAndGetContainer(ContainerType.Tiles);
        _formingBoostsContainer = InitAndGetContainer(ContainerType.FormingBoosts);
    }

    public void ReleaseByContext(IContext context)
    {
        // The pools go first, while the containers that their objects were given still exist; then
        // the board is destroyed and the remembered containers, which belong to it, are forgotten.
        ForceReleaseAllSpawned();
        _mainContainer?.SceneObject.OrNull()?.Destroy();
        _containersDict.Clear();
    }

    /// <summary>The board's child of that name, or null.</summary>
    public UiRect? InitAndGetContainer(ContainerType containerType)
    {
        if (!_containersDict.TryGetValue(containerType, out Transform? container))
        {
            string name = containerType.ToString();
            // The match is by the enum's name, so ContainerType.Floors needs a child called
            // "Floors". Renaming either one alone breaks the lookup.
            container = _mainContainer?.Children.FirstOrDefault(child => child.Name == name);
            _containersDict[containerType] = container;
        }

        // Also null when the container exists but is a plain Transform; GetContainer returns it in
        // that case.
        return container as UiRect;
    }

    public Transform? GetContainer(ContainerType containerType) =>
        _containersDict.TryGetValue(containerType, out Transform? container)
            ? container
            : throw new KeyNotFoundException($"Container {containerType} not found");

    /// <summary>Moves a tile's view to another layer; it stays where it is in the world.</summary>
    public void ReparantTo(Component tileView, ContainerType containerType)
    {
        // A container that was never looked up and one that was not found both end in the log, and
        // the view stays under its present parent.
        if (_containersDict.GetValueOrDefault(containerType) is { } container)
            tileView.Transform.SetParent(container, keepWorldPlace: true);
        else
            QzvDebug.LogError(LogCat.General, $"Container {containerType} not found");
    }

    /// <summary>Returns the pool of a layer's views, creating it late for a layer that the level did not announce.</summary>
    public GoPool GetLayersPool(TileLayerState state)
    {
        if (_layersPool?.GetValueOrDefault(state) is { } pool)
            return pool;

        QzvDebug.LogError(LogCat.Match3, $"{state} not found in _layersPool");
        if (_layersPool is null)
            throw new InvalidOperationException("No level is set up");

        // The late pool is stored, so the error is logged once for a state and later calls find
        // the pool. It asks for no copies in advance.
        return _layersPool[state] = MakeLayersPool(new TileResourceInfo(state), count: 0);
    }

    /// <summary>
    /// Throws for a missing effect, for callers that can't go on without the pool. SpawnFx goes
    /// through FindFxPool instead and gives null.
    /// </summary>
    public GoPool GetFxPool(FxType type) =>
        _fxPool?.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"There is no pool of the effect {type}");

    /// <summary>The component of an effect; null, with an error in the log, when the open level has no such effect.</summary>
    public TEffect? SpawnFx<TEffect>(FxType type)
        where TEffect : class =>
        FindFxPool(type)?.Spawn<TEffect>();

    /// <summary>Spawns an effect at zero scale, for the caller to grow.</summary>
    public SceneObject? SpawnFx(FxType type)
    {
        SceneObject? effect = FindFxPool(type)?.Spawn();
        // Only this overload changes the scale; the generic one returns the component with its
        // object's scale untouched.
        if (effect is not null)
            effect.Transform.LocalScale = Vector3.Zero;

        return effect;
    }

    /// <summary>
    /// Only works after SetupContainers has made a pool for the type; otherwise GetFxPool throws.
    /// </summary>
    public void PrewarmEventFx(FxType fxType, int count) => GetFxPool(fxType).Prewarm(count);

    /// <summary>
    /// Releases and destroys everything that the last level spawned, since the next level creates its own pools.
    /// </summary>
    public void ForceReleaseAllSpawned()
    {
        // Loops over a copy of the values, so a pool that gets added during the clearing, as
        // GetLayersPool can do, doesn't break the enumeration.
        foreach (GoPool pool in _layersPool?.Values.ToArray() ?? [])
            Clear(pool);

        foreach (GoPool pool in _fxPool?.Values.ToArray() ?? [])
            Clear(pool);

        if (TilesViewPool is { } tiles)
            Clear(tiles);

        // With the fields at null, SetupContainers builds new pools, and late requests for effects
        // get null without an error.
        _layersPool = null;
        _fxPool = null;
        TilesViewPool = null;
    }

    private static void Clear(GoPool pool)
    {
        pool.ForceReleaseAll();
        pool.Cleanup();
    }

    private GoPool? FindFxPool(FxType type)
    {
        if (_fxPool?.GetValueOrDefault(type) is { } pool)
            return pool;

        // Some effects come a moment after their cause, when the level may be closed already.
        if (_fxPool is not null)
            QzvDebug.LogError(LogCat.Match3, $"FxType key {type} not found: the level has no such effect");

        return null;
    }

    /// <summary>
    /// Needs InitializeByContext to have run and the level to have its grid. The counts must be
    /// complete before the pools are set up, because they decide how many copies each new pool is
    /// given.
    /// </summary>
    public void SetupContainers(ILevel level)
    {
        Grid grid = level.Grid!;
        // One cell is CellSize, so a grid of 9 by 8 gives a board 9 cells wide and 8 high. Every
        // container below gets this same size.
        Vector2 boardSize = new Vector2(grid.Width, grid.Height) * _tilesResources!.CellSize;
        UiRect?[] containers = [FloorsContainer, FloorsOverlay, TilesOverlay, _tilesContainer, _formingBoostsContainer];
        foreach (UiRect? container in containers)
            LeftBottomAlignment(container, boardSize, Vector2.Zero);

        int cellCount = grid.Cells.Count;
        // Asks for one tile container per cell. A pool that was not released since the last set-up
        // is kept with the size it had.
        if (TilesViewPool is null && _tilesResources.TileContainerPrefab is { } tileContainer)
            TilesViewPool = new GoPool(tileContainer, _tilesContainer, cellCount);

        _initialTileStateCountMap ??= CreateInitialLayerStateCountMap(cellCount);
        _initialFxTypesCountMap ??= CreateInitialFxTypeCountMap();
        _overlaysRenderer!.LoadOverlay(BonusTimeOverlayName);

        // Copied because CountNeeds changes the dictionaries. Writing into the base map would also
        // alter ShouldBeCleaned, which takes a base count of 0 to mean that only some levels want
        // the layer.
        var layerCounts = new Dictionary<TileLayerState, int>(_initialTileStateCountMap);
        var fxCounts = new Dictionary<FxType, int>(_initialFxTypesCountMap);
        foreach (Cell cell in grid.Cells)
            CountNeeds(cell, cellCount, layerCounts, fxCounts);

        foreach (FxType fxType in s_singleInstanceFxTypes)
            Add(fxCounts, fxType, SingleInstanceReserve);

        SetupLayerPools(level, layerCounts);
        SetupFxPools(level, fxCounts);
    }

    /// <summary>Whether a layer's objects are only wanted by some levels.</summary>
    public bool ShouldBeCleaned(TileLayerState state) => (_initialTileStateCountMap?.GetValueOrDefault(state) ?? 0) == 0;

    /// <summary>
    /// A layer that is left out here counts as 0, so ShouldBeCleaned is true for it.
    /// </summary>
    private static Dictionary<TileLayerState, int> CreateInitialLayerStateCountMap(int totalCount) => new()
    {
        [TileLayerState.Normal] = totalCount,
        [TileLayerState.HorizontalLb] = 5,
        [TileLayerState.VerticalLb] = 5,
        [TileLayerState.Bomb] = 5,
        [TileLayerState.Propeller] = 5,
        [TileLayerState.ColorBomb] = 3,
        [TileLayerState.Litter] = 1,
        [TileLayerState.Blinking] = 1,
    };

    private static Dictionary<FxType, int> CreateInitialFxTypeCountMap()
    {
        // Effects that only some tiles need are counted with those tiles.
        Dictionary<FxType, int> counts = TileLayerStateExtensions.All
            .SelectMany(static layer => layer.ToAllFxTypes())
            .Distinct()
            .ToDictionary(static fxType => fxType, static _ => 0);
        // Runs after the zeros are in place, so a listed type overwrites its zero, and a type that
        // no layer mentions is added.
        foreach ((int count, FxType[] fxTypes) in s_initialFxCounts)
        {
            foreach (FxType fxType in fxTypes)
                counts[fxType] = count;
        }

        return counts;
    }

    /// <summary>
    /// A key that isn't there yet counts from zero, so callers needn't prepare it.
    /// </summary>
    private static void Add<TKey>(Dictionary<TKey, int> counts, TKey key, int count = 1)
        where TKey : notnull =>
        counts[key] = counts.GetValueOrDefault(key) + count;

    /// <summary>
    /// Adds the needs of one cell to both dictionaries in place. Effects of the cell's own state
    /// are counted even if it holds no tile.
    /// </summary>
    private static void CountNeeds(
        Cell cell,
        int cellCount,
        Dictionary<TileLayerState, int> layerCounts,
        Dictionary<FxType, int> fxCounts)
    {
        if (cell.IsAnyOf(CellState.BackOne))
            Add(fxCounts, FxType.BackgroundRemove);

        if (cell.IsAnyOf(CellState.BackDouble))
            Add(fxCounts, FxType.BackgroundDoubleRemove);

        if (cell.IsAnyOf(CellState.Petal))
        {
            Add(fxCounts, FxType.PetalRemove);
            Add(fxCounts, FxType.PetalAnticipation);
        }

        if (cell.IsAnyOf(CellState.Ivy))
            Add(fxCounts, FxType.IvyDestroy);

        if (cell.Tile is not { } tile)
            return;

        // A tile can show through its speciality and its state, so both are counted. A count that
        // has reached the number of cells is not raised further: with 81 cells, a layer at 81
        // stays there.
        foreach (TileLayerState state in new[] { tile.Speciality.ToLayerState(), tile.State.ToLayerState() })
        {
            if (layerCounts.GetValueOrDefault(state) < cellCount)
                Add(layerCounts, state);
        }

        foreach (FxType fxType in tile.TileToLayerState().ToFxTypes())
            Add(fxCounts, fxType);

        // These two are counted for every tile, whatever its kind, on top of their base of 20.
        Add(fxCounts, FxType.TileRemove);
        Add(fxCounts, FxType.TileStar);
    }

    private void SetupLayerPools(ILevel level, Dictionary<TileLayerState, int> counts)
    {
        List<TileResourceInfo> infos =
            _match3ResourceHelper!.GetTileResourceInfos(level, _spawnerSettingsManager!.SpawnerSettings);
        _layersPool ??= new Dictionary<TileLayerState, GoPool>(infos.Count);
        // The infos decide which pools exist, and the counts only how full they start. A layer
        // without a count starts at 0, and one that has a pool already, or is listed twice, is
        // passed over.
        foreach (TileResourceInfo info in infos)
        {
            if (!_layersPool.ContainsKey(info.State))
                _layersPool[info.State] = MakeLayersPool(info, counts.GetValueOrDefault(info.State));
        }
    }

    private GoPool MakeLayersPool(TileResourceInfo info, int count)
    {
        SceneObject? template = _match3ResourceProvider!.GetPrefab(info.PrefabName);
        if (template is null)
        {
            QzvDebug.LogError(LogCat.Match3, $"Prefab for tile state '{info.PrefabName}' is null");

            // A tile that can't be seen still has to be played.
            template = new UiBuilder().Root(info.PrefabName, Vector2.One);
        }

        // All layers share the tiles container, so the drawing order comes from each layer's
        // DefaultOrder, which is added to the instance's own orders.
        return new GoPool(template, _tilesContainer, count, instance => ApplySorting(info.DefaultOrder, instance));
    }

    private void SetupFxPools(ILevel level, Dictionary<FxType, int> counts)
    {
        _fxPool ??= [];
        List<FxType> used =
            _match3ResourceHelper!.GetUsedFxTypes(level, _config!, _spawnerSettingsManager!.SpawnerSettings);
        foreach (FxType fxType in used)
        {
            // A pool left from an earlier set-up is reused and only prewarmed to the new count,
            // unlike a layer's pool, which is left as it is.
            if (_fxPool.TryGetValue(fxType, out GoPool? known))
            {
                if (counts.TryGetValue(fxType, out int wanted))
                    known.Prewarm(wanted);

                continue;
            }

            string name = fxType.ToPrefabName();
            if (_match3ResourceProvider!.GetPrefab(name) is not { } template)
            {
                QzvDebug.LogError(LogCat.Match3, $"Fx prefab is null: '{name}'");
                // The effect stays without a pool: SpawnFx will log and return null for it, and
                // GetFxPool will throw.
                continue;
            }

            // Only a warning, since count is 0 after a failed lookup and the pool below still asks
            // for one copy.
            if (!counts.TryGetValue(fxType, out int count))
                QzvDebug.LogWarning(LogCat.Match3, $"Fx {fxType} was not found in the count map");

            UiRect? container = InitAndGetContainer(fxType.GetContainerType());
            // Read once, when the pool is made, so a later change of the canvas order doesn't
            // reach the pool's instances. Without a container or canvas the offset is 0.
            int order = container?.SceneObject.Get<UiCanvas>()?.Order ?? 0;
            // Raises a count of 0 to 1, so that each effect the level can use has a copy ready
            // before it is first needed.
            _fxPool[fxType] = new GoPool(template, container, Math.Max(1, count), instance =>
            {
                ApplySorting(order, instance);
                instance.Get<CellSpace>()?.Fit(_tilesResources!.CellSize);
            });
        }
    }
}
