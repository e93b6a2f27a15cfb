/*
 * Keeps track of a board's spawner cells, lets tiles fall in through them and places the boosters
 * that matches have formed. Setup supplies the level's colours, then UpdateSpawnerCache stores the
 * grid, groups its spawner cells by settings and, for the first fill, refills the fixed tiles.
 * After that TrySpawnNewTilesFromSpawners can run repeatedly, each time giving at most one tile to
 * each free cell. SpawnPendingSpecialTiles works apart from the spawners and takes its grid from
 * the simulation context. Tile ids come from a counter on the grid, so the order in which cells
 * are visited also decides the ids.
 */
using System.Collections.Immutable;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Reactions;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>Fills the board with new tiles.</summary>
/// <remarks>The number and the order of random draws are part of a replay.</remarks>
public sealed class M3SpawnSystem : IContextInitializable
{
    /// <summary>A cap of this many tiles on the board, or more, means no cap.</summary>
    private const int LargestCap = 100;

    /// <summary>
    /// The colours drawn from after a win; the draw picks an index, so order and length both affect
    /// a replay.
    /// </summary>
    private static readonly ImmutableArray<TileKinds> s_fallbackKindsToUseOnWin =
        [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red];

    // For boards without any settings: everything that falls in gets its colour later.
    private readonly SpawnerSettings _noSettings = new();

    // In the order in which the spawners were first seen; the lists are shuffled for every simulation.
    private readonly OrderedDictionary<SpawnerSettings, List<Cell>> _spawnersOnGrid = [];
    /// <summary>
    /// Keyed by cell and not by settings, because each cell uses up its own stack: two cells with
    /// the same settings both give the full list of fixed tiles. The order matters, since refilling
    /// hands out tile ids cell by cell.
    /// </summary>
    private readonly OrderedDictionary<Coords, PredeterminedSpawner> _predeterminedSpaners = [];

    private GoalsSystem _goals = null!;
    /// <summary>
    /// Null in a trial copy, which is how created power-ups stay out of the statistics.
    /// </summary>
    private ILevelAnalyticsReporter? _levelAnalyticsReporter;
    private SpawnerSettingsManager? _spawnerSettingsManager;
    /// <summary>
    /// Set by UpdateSpawnerCache, the same call that fills the spawner groups. No spawner cell can
    /// be visited while this is still null, which is what the null-forgiving uses below rely on.
    /// </summary>
    private Grid? _currentGrid;
    /// <summary>
    /// Empty until Setup, and while it is empty no plain tile with a set colour is allowed.
    /// </summary>
    private List<TileKinds> _usedKinds = [];
    /// <summary>
    /// Read just for the error message about missing spawner settings, so it may be null.
    /// </summary>
    private ILevel? _level;

    /// <summary>
    /// Reused for each weighted draw to avoid a new list per tile; its content means nothing
    /// between draws.
    /// </summary>
    private readonly List<TileSpawnSettings> _allowedTilesCache = [];

    /// <summary>Creates a spawn system that resolves its services from the level's context.</summary>
    public M3SpawnSystem()
    {
    }

    /// <summary>
    /// Takes the services directly instead of from a context. The instance still needs Setup and
    /// UpdateSpawnerCache before it can spawn from spawners.
    /// </summary>
    public M3SpawnSystem(
        GoalsSystem goals,
        SpawnerSettingsManager? spawnerSettingsManager = null,
        ILevelAnalyticsReporter? levelAnalyticsReporter = null)
    {
        _goals = goals;
        _spawnerSettingsManager = spawnerSettingsManager;
        _levelAnalyticsReporter = levelAnalyticsReporter;
    }

    /// <summary>Whether the board is being filled before the player sees it: its tiles get their colours later.</summary>
    public bool IsPreStartSpawnStage { get; set; }

    /// <summary>Returns a copy for a separate simulation: the same services, but no board state yet.</summary>
    public M3SpawnSystem Clone() => new(_goals, _spawnerSettingsManager, _levelAnalyticsReporter);

    /// <summary>Returns a copy that leaves the statistics of the attempt alone.</summary>
    public M3SpawnSystem CloneForTrial() => new(_goals, _spawnerSettingsManager);

    /// <summary>
    /// Overwrites the services that a constructor may have set.
    /// </summary>
    public void InitializeByContext(IContext context)
    {
        _goals = context.Resolve<GoalsSystem>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
        _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
        _allowedTilesCache.Clear();
        // The groups are keyed by settings objects of the earlier manager, so they are dropped
        // together with their order.
        _spawnersOnGrid.Clear();
    }

    public void ResetDefaults()
    {
        // A new list is assigned rather than clearing the current one, because that one came from
        // the level and clearing it could empty the level's own colours.
        _usedKinds = [];
        _level = null;
        IsPreStartSpawnStage = false;
    }

    /// <summary>Called before every simulation.</summary>
    public void Setup(ILevel level)
    {
        _usedKinds = level.UsedKinds;
        _level = level;
    }

    /// <summary>
    /// Cells are looked up in the new manager only at the next UpdateSpawnerCache; until then they
    /// stay grouped under the settings found before.
    /// </summary>
    public void ReplaceSpawnerSettingsManager(SpawnerSettingsManager manager) => _spawnerSettingsManager = manager;

    public void OnLevelWin()
    {
    }

    /// <summary>Finds the spawners of a board and, before its first fill, lays out their fixed tiles.</summary>
    public void UpdateSpawnerCache(Grid grid, bool initialLoop)
    {
        // Empties the lists but keeps the keys, so settings seen on an earlier board hold their
        // place in the order and their lists are reused.
        foreach ((SpawnerSettings _, List<Cell> cells) in _spawnersOnGrid)
            cells.Clear();

        _currentGrid = grid;
        SpawnerSettings[]? settings = _spawnerSettingsManager?.SpawnerSettings;
        int lastMissingUid = -1;

        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsAnyOf(CellState.Spawner))
                AddSpawner(cell, settings, ref lastMissingUid);
        }

        // Cells of one group compete for the same caps and goals. Without the shuffle, the cells
        // that come first in the grid would get the last allowed tile every time.
        foreach ((SpawnerSettings _, List<Cell> cells) in _spawnersOnGrid)
            cells.ShuffleRandomSystem();

        // Later calls stop here, so the fixed tiles not yet given stay in their stacks instead of
        // starting over.
        if (!initialLoop)
            return;

        foreach ((Coords _, PredeterminedSpawner spawner) in _predeterminedSpaners)
            spawner.Refill(grid);
    }

    private void AddSpawner(Cell cell, SpawnerSettings[]? settings, ref int lastMissingUid)
    {
        // An unknown uid yields the first settings, so null means that there are no settings at
        // all.
        SpawnerSettings? found = SpawnerSettings.FindSpawnerByUid(settings, cell.SpawnerUid);
        if (found is not null)
        {
            // A cell met before keeps its spawner object and with it the fixed tiles still to
            // come.
            if (!_predeterminedSpaners.ContainsKey(cell.Coords))
                _predeterminedSpaners.Add(cell.Coords, new PredeterminedSpawner(found));

            // A differing uid shows that the lookup fell back to the first settings. Remembering
            // the last missing uid reports a run of cells with the same one once: uids 7, 7, 9, 7
            // give three messages.
            if (found.Uid != cell.SpawnerUid && cell.SpawnerUid != lastMissingUid)
            {
                lastMissingUid = cell.SpawnerUid;
                QzvDebug.LogError(
                    LogCat.Match3,
                    $"Spawner couldn't find spawn config with index {cell.SpawnerUid}. "
                    + $"Performed fallback to default spawner config. LevelUid = '{_level?.Config.Uid}', "
                    + $"cell: {cell.Coords}, max spawner id = {settings!.Length}");
            }
        }

        // The shared empty settings put all cells without a configuration into one group, and
        // their empty tile list leads CreateTile to an undefined tile.
        SpawnerSettings key = found ?? _noSettings;
        if (!_spawnersOnGrid.TryGetValue(key, out List<Cell>? cells))
            _spawnersOnGrid.Add(key, cells = []);

        cells.Add(cell);
    }

    /// <summary>Puts the boosters that matches have formed onto the board; false when there are none.</summary>
    public bool SpawnPendingSpecialTiles(
        SimulationContext context,
        SpecialTileCalculationResult specialTileCalculationResult,
        bool inputMatches)
    {
        // From here on the result is true, even if each coordinate is skipped below for lack of a
        // tile or a cell.
        if (specialTileCalculationResult.IsEmpty())
            return false;

        DamageSource source = inputMatches ? DamageSource.InputMatch : DamageSource.AutoMatch;
        foreach (Coords coords in specialTileCalculationResult.CoordsToSpawn)
        {
            if (specialTileCalculationResult.GetTileToSpawn(coords) is not { } tile
                || !context.Grid.TryGetCell(coords, out Cell? cell))
                continue;

            HitWaitParams hitWaitParams = new(coords, source, sourceCoords: default);
            // The old tile has to leave before the new one is added, and its removal uses the same
            // wait parameters as the spawn.
            if (cell.Tile is { } oldTile)
                RemoveOldTile(context, cell, oldTile, hitWaitParams);

            cell.AddTile(tile);
            _levelAnalyticsReporter?.RegisterPowerUpCreatedDuringGame();
            context.Handler.AddAction(new ActionSpawn(coords, tile, hitWaitParams, GoalType.None));
        }

        return true;
    }

    /// <summary>
    /// Takes a tile off the board to make room for a booster. The caller passes the tile in because
    /// the reaction and the actions still need it after the cell has let go of it.
    /// </summary>
    private static void RemoveOldTile(SimulationContext context, Cell cell, Tile oldTile, HitWaitParams hitWaitParams)
    {
        IRootSimulationHandler handler = context.Handler;
        cell.HardRemoveTile(busyTime: 0, hitWaitParams);
        context.ReactionHandler.RegisterTileShouldReactOnDie(
            context,
            new TileReactRecord(oldTile, cell.Coords) { HitWaitParams = hitWaitParams });

        handler.AddAction(new ActionNotifyNearCellAboutMatch(cell.Coords, hitWaitParams));
        handler.AddAction(new ActionVisualizeTileDestroy(cell.Coords, oldTile, hitWaitParams));
        // A tile caught while moving has its movement finished before the removal action is
        // recorded.
        if (oldTile.IsAnyOf(TileState.InTransition))
            handler.FinalHandleMovementAction(oldTile, cell.Coords);

        handler.AddAction(new ActionRemoveTile(cell.Coords, oldTile, hitWaitParams));
    }

    /// <summary>Lets one tile fall in at every free spawner; false when none did.</summary>
    /// <param name="handler">Receives the incoming events.</param>
    /// <param name="reactionHandler">Knows what mechanics will still collect.</param>
    /// <param name="definedTileKinds">Colours that tiles are given after they have been recorded.</param>
    /// <param name="tweakSpecificSpawnersOnWin">Whether the level is won and only plain tiles are wanted.</param>
    public bool TrySpawnNewTilesFromSpawners(
        IRootSimulationHandler handler,
        TileHitReactionHandler reactionHandler,
        Dictionary<int, TileKinds> definedTileKinds,
        bool tweakSpecificSpawnersOnWin)
    {
        bool isAnySpawned = false;
        foreach ((SpawnerSettings spawner, List<Cell> cells) in _spawnersOnGrid)
        {
            foreach (Cell cell in cells)
            {
                // CreateTile may also return null when no candidate is allowed. The cell is then
                // left empty, and the other spawners still get their turn.
                if (!cell.CanAcceptTile()
                    || CreateTile(spawner, reactionHandler, cell, tweakSpecificSpawnersOnWin) is not { } tile)
                    continue;

                // The tile is on the board before the next cell is handled, so the counts for caps
                // and goals already include it.
                cell.AddTile(tile);
                handler.AddAction(new ActionSpawnFromSpawner(cell.Coords, tile, definedTileKinds));
                handler.HandleMovementAction(tile, cell.Coords);
                isAnySpawned = true;
            }
        }

        return isAnySpawned;
    }

    private Tile? CreateTile(SpawnerSettings spawner, TileHitReactionHandler reactionHandler, Cell cell, bool isWon)
    {
        TileOrigin origin = new(Creator.Spawner, cell);
        // Comes first so that filling the board before the start leaves the fixed tiles untouched
        // for play.
        if (IsPreStartSpawnStage)
            return OldFallbackTileCreationLogic(origin);

        if (_predeterminedSpaners.TryGetValue(cell.Coords, out PredeterminedSpawner? fixedTiles)
            && fixedTiles.HasAnyTileToSpawn())
            return fixedTiles.CreateTileFor(origin);

        if (spawner.TilesSettings.Length == 0)
            return OldFallbackTileCreationLogic(origin);

        // After a win, goals, caps and weights no longer matter, and one draw among the fixed
        // colours replaces them.
        if (!isWon)
            return GenerateWeightedRandomTileForSpawning(spawner, reactionHandler, origin);

        TileKinds kind = s_fallbackKindsToUseOnWin[RandomSystem.Next(s_fallbackKindsToUseOnWin.Length)];
        return TileFactory.CreateTile(_currentGrid!.TilesSpawnedCount++, TileAsset.Simple, origin, kind, null);
    }

    /// <summary>A tile whose colour the assist decides.</summary>
    private Tile OldFallbackTileCreationLogic(TileOrigin origin) => TileFactory.CreateTile(
        _currentGrid!.TilesSpawnedCount++,
        TileAsset.Undefined,
        origin,
        TileKinds.Undefined,
        null);

    private Tile? GenerateWeightedRandomTileForSpawning(
        SpawnerSettings spawner,
        TileHitReactionHandler reactionHandler,
        TileOrigin origin)
    {
        // The candidates are filtered anew for each tile, since the tile spawned just before may
        // have filled a cap or covered a goal.
        _allowedTilesCache.Clear();
        foreach (TileSpawnSettings candidate in spawner.TilesSettings)
        {
            if (IsAllowed(candidate, reactionHandler))
                _allowedTilesCache.Add(candidate);
        }

        // Returning before the counter is raised leaves no gap in the tile ids.
        if (_allowedTilesCache.Count == 0)
        {
            string coords = origin.Cell?.Coords.ToString() ?? "null";
            M3Debug.LogError($"Failed to find tile for spawning! SpawnerId={spawner.Uid}, coord={coords}");
            return null;
        }

        TileSpawnSettings chosen = ChooseByWeight(_allowedTilesCache);
        return TileFactory.CreateUnspecifiedTile(
            _currentGrid!.TilesSpawnedCount++,
            origin,
            chosen.Asset,
            chosen.Mods,
            chosen.Kind,
            chosen.Params);
    }

    private bool IsAllowed(TileSpawnSettings candidate, TileHitReactionHandler reactionHandler)
    {
        if (candidate.Asset == TileAsset.Simple
            && candidate.Kind != TileKinds.Undefined
            && !_usedKinds.Contains(candidate.Kind))
            return false;

        // The goal is checked before the cap; either can reject the candidate, and each may scan
        // the whole grid.
        if (candidate.SpawnUntilGoalReached && !IsWantedForGoal(candidate, reactionHandler))
            return false;

        return candidate.MaxAllowedItemsOnGrid is < 1 or > LargestCap
            || CountOnBoard(candidate) < candidate.MaxAllowedItemsOnGrid;
    }

    private bool IsWantedForGoal(TileSpawnSettings candidate, TileHitReactionHandler reactionHandler)
    {
        GoalType assetGoal = candidate.GetCorrespondingTileAssetGoalType();
        GoalType modGoal = candidate.GetCorrespondingModGoalType();
        int assetsLeft = CountLeft(assetGoal);
        int modsLeft = CountLeft(modGoal);
        // With neither goal open the candidate is not wanted, even if none of its tiles are on the
        // board.
        if (assetsLeft < 1 && modsLeft < 1)
            return false;

        int assetsOnBoard = CountOnBoard(candidate);
        // Both goals start from the same count, because one tile can serve the asset goal and the
        // mod goal at once.
        int modsOnBoard = assetsOnBoard;
        if (assetsLeft >= 1)
            assetsOnBoard += reactionHandler.GetPendingGoalCollectionReactionsForGoal(assetGoal);
        else
            modsOnBoard += reactionHandler.GetPendingGoalCollectionReactionsForGoal(modGoal);

        return (assetsLeft < 1 || assetsOnBoard < assetsLeft) && (modsLeft < 1 || modsOnBoard < modsLeft);
    }

    /// <summary>
    /// A goal that is none, or that the level lacks, counts as 0 left, so callers need no separate
    /// check. The existence test comes first, so the count is asked only for goals that exist.
    /// </summary>
    private int CountLeft(GoalType goal) =>
        goal != GoalType.None && _goals.IsGoalExist(goal) ? _goals.GetLeftGoalCount(goal) : 0;

    private int CountOnBoard(TileSpawnSettings candidate)
    {
        int count = 0;
        foreach (Cell cell in _currentGrid!.Cells)
            count += candidate.IsTileCorrespondingSpawnSetting(cell.Tile) ? 1 : 0;

        return count;
    }

    /// <summary>Chooses a candidate by weight. A single candidate uses no random draw.</summary>
    private static TileSpawnSettings ChooseByWeight(List<TileSpawnSettings> candidates)
    {
        // Skipping the draw is part of the replay order: one candidate costs no draw, two or more
        // cost exactly one.
        if (candidates.Count == 1)
            return candidates[0];

        float total = 0;
        foreach (TileSpawnSettings candidate in candidates)
            total += candidate.ProbabilityWeight;

        if (total <= 0)
            return candidates[RandomSystem.Next(0, candidates.Count)];

        float target = RandomSystem.Next(total);
        float sum = 0;
        foreach (TileSpawnSettings candidate in candidates)
        {
            sum += candidate.ProbabilityWeight;
            // Each candidate owns the stretch of the total that ends at its running sum. Weights
            // 2, 1 and 1 end at 2, 3 and 4, so a target of 2.5 picks the second.
            if (sum >= target)
                return candidate;
        }

        // Reached only if the target lies beyond the summed weights; the last candidate then
        // stands in.
        return candidates[^1];
    }
}
