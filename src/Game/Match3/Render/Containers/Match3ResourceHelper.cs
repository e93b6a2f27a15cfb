/*
 * Works out from a level's cells, tiles, spawners, boosts and goals which effects and tile layers
 * can turn up in play. Both public methods skip the analysis in editor mode and return everything.
 * Otherwise GetUsedFxTypes joins several lazy sources into one list without repeats, while
 * GetTileResourceInfos gathers layers as flags in one mask and turns the mask into infos at the
 * end. Both expand spawners through GetLayers, and nothing is kept between calls.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Render.Containers;

/// <summary>Determines which resources a level can need, before it begins.</summary>
/// <param name="editorMode">Whether everything there is may be put on the board.</param>
public sealed class Match3ResourceHelper(bool editorMode) : IMatch3ResourceHelper
{
    /// <summary>
    /// The mask starts from these flags, so they get a resource info even if no cell or spawner of
    /// the level has them.
    /// </summary>
    private const TileLayerState UniversalLayers = TileLayerState.HorizontalLb | TileLayerState.VerticalLb | TileLayerState.Bomb
        | TileLayerState.ColorBomb | TileLayerState.Propeller | TileLayerState.DropItem | TileLayerState.Blinking
        | TileLayerState.Undefined | TileLayerState.Normal;

    // Layers that spawn other layers when they are hit.
    private static readonly (TileLayerState Layers, TileLayerState Brought)[] s_related =
    [
        (TileLayerState.Egg, TileLayerState.Bird),
        (TileLayerState.Hen, TileLayerState.Chicken),
        (TileLayerState.Hive, TileLayerState.Bee),
        (TileLayerState.Sheep | TileLayerState.Monkey | TileLayerState.BigMonkey, TileLayerState.Banana),
        (TileLayerState.FlowerPot, TileLayerState.FlowerPot),
    ];

    /// <summary>
    /// Returns only the brought layers, not the input, so the caller has to OR them in. Any shared
    /// flag is a match: Sheep with Hen gives Banana and Chicken. It is a single pass, so what is
    /// brought is not looked up again.
    /// </summary>
    public static TileLayerState GetRelatedLayerState(TileLayerState state) => s_related
        .Where(related => (state & related.Layers) != 0)
        .Aggregate(TileLayerState.None, static (all, related) => all | related.Brought);

    /// <summary>Lists each effect of the level once, in the order in which something first needs it.</summary>
    public List<FxType> GetUsedFxTypes(ILevel level, IConfig config, SpawnerSettings[]? globalSpawners)
    {
        if (editorMode)
            return [.. Enum.GetValues<FxType>()];

        // Outside editor mode the level must already have its grid; a null one fails in the first
        // source.
        Grid grid = level.Grid!;
        return
        [
            .. GetGridConditionedFxTypes(grid)
                .Concat(GetConfigConditionedFxTypes(level.Config, config))
                .Concat(GetGoalConditionedFxTypes(level.Goals))
                .Concat(FxTypeSources.UsedInAnyLevel)
                .Concat(grid.Cells.SelectMany(cell => GetSpawnedFxTypes(cell, globalSpawners)))
                .Distinct(),
        ];
    }

    public List<TileResourceInfo> GetTileResourceInfos(ILevel level, SpawnerSettings[]? globalSpawners)
    {
        if (editorMode)
            return [.. TileLayerStateExtensions.All.Select(static state => new TileResourceInfo(state))];

        TileLayerState layers = UniversalLayers;
        // Many cells can share one spawner. Add returns false for a known uid, so each spawner is
        // expanded, and a missing one logged, once per call.
        HashSet<int> processedSpawners = [];
        foreach (Cell cell in level.Grid!.Cells)
        {
            if (cell.Tile is { } tile)
                layers |= tile.TileToLayerState();

            if (cell.SpawnerUid >= 1 && processedSpawners.Add(cell.SpawnerUid))
                layers |= GetSpawnedLayers(cell.SpawnerUid, globalSpawners);
        }

        // Has to follow the loop, so that layers from spawners count too: a spawner that makes a
        // Hen also brings in the Chicken.
        layers |= GetRelatedLayerState(layers);
        // The infos come in the order of All, whatever the order of the cells, with the two labels
        // added last because no cell is checked for them.
        return
        [
            .. TileLayerStateExtensions.All
                .Where(state => (layers & state) != 0)
                .Append(TileLayerState.GameEventLabel)
                .Append(TileLayerState.StealingHatLabel)
                .Select(static state => new TileResourceInfo(state)),
        ];
    }

    private static IEnumerable<FxType> GetGridConditionedFxTypes(Grid grid) => grid.Cells.SelectMany(GetCellFxTypes);

    private static IEnumerable<FxType> GetCellFxTypes(Cell cell)
    {
        IEnumerable<FxType> own = cell.State.ToFxTypes();
        // A cell without a tile still contributes the effects of its own state, such as those of
        // its background.
        return cell.Tile is { } tile ? own.Concat(tile.TileToLayerState().ToAllFxTypes()) : own;
    }

    private static IEnumerable<FxType> GetConfigConditionedFxTypes(ProgressionLevelConfig levelConfig, IConfig config)
    {
        IDictionary<string, BoosterConfig>? boosters = config.Get<BoosterConfig>();
        foreach (string uid in levelConfig.TrueEligibleBoosts())
        {
            // A boost is passed over silently when there is no booster config, its uid is unknown,
            // its EnumName doesn't parse, or it has no effect.
            if (boosters is not null
                && boosters.TryGetValue(uid, out BoosterConfig booster)
                && Enum.TryParse(booster.EnumName, out BoosterItem item)
                && FxTypeSources.Of(item) is { } fxType)
                yield return fxType;
        }
    }

    private static IEnumerable<FxType> GetGoalConditionedFxTypes(GoalState goals)
    {
        int types = goals.NonZeroTypesCount();
        // A level whose only goal is Score needs no flying resource. Score with one other goal
        // counts as 2 types and passes; a single type passes only when the Score value is 0.
        if (types > 1 || (types == 1 && goals.GetGoalValue(GoalType.Score) == 0))
            yield return FxType.DoFlyResource;
    }

    private static IEnumerable<FxType> GetSpawnedFxTypes(Cell cell, SpawnerSettings[]? globalSpawners)
    {
        // Uids start at 1, so anything lower means no spawner. A missing spawner is not logged
        // here, only in GetSpawnedLayers.
        if (cell.SpawnerUid < 1 || SpawnerSettings.FindSpawnerByUid(globalSpawners, cell.SpawnerUid) is not { } spawner)
            return [];

        return GetLayers(spawner).ToAllFxTypes();
    }

    private static TileLayerState GetSpawnedLayers(int spawnerUid, SpawnerSettings[]? globalSpawners)
    {
        if (SpawnerSettings.FindSpawnerByUid(globalSpawners, spawnerUid) is not { } spawner)
        {
            QzvDebug.LogError(LogCat.Match3, "Can't precache m3 resources because Global spawners list is empty");
            // None leaves the caller's mask as it was, so the level still gets its other layers.
            return TileLayerState.None;
        }

        return GetLayers(spawner);
    }

    /// <summary>
    /// Layers can only be read from a tile, so a temporary one is created for each of the spawner's
    /// settings and their flags are combined.
    /// </summary>
    private static TileLayerState GetLayers(SpawnerSettings spawner) => spawner.TilesSettings
        .Select(static tile =>
            TileFactory.CreateUnspecifiedTile(0, TileOrigin.Default, tile.Asset, tile.Mods, tile.Kind, tile.Params))
        .Aggregate(TileLayerState.None, static (all, tile) => all | tile.TileToLayerState());
}
