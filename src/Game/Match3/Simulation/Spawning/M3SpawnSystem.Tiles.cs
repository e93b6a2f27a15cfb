/*
 * Drops new tiles into the free spawner cells and decides what each one is.
 * TrySpawnNewTilesFromSpawners walks the cells grouped by settings and asks CreateTile, which
 * tries its sources in a fixed order: an undefined tile before the start, a fixed tile, an
 * undefined tile for empty settings, then a weighted draw, or a plain coloured tile after a win.
 * The weighted draw sees just the candidates that IsAllowed lets through. Cells, grid and used
 * kinds are shared fields, so Setup and UpdateSpawnerCache have to run first.
 */
using System.Collections.Immutable;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Spawning;

public sealed partial class M3SpawnSystem
{
    /// <summary>From here on a cap of tiles on the board means no cap.</summary>
    private const int LargestCap = 100;

    private static readonly ImmutableArray<TileKinds> s_fallbackKindsToUseOnWin =
        [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red];

    /// <summary>
    /// Scratch list, valid only within one run of GenerateWeightedRandomTileForSpawning, which
    /// clears it before use.
    /// </summary>
    private readonly List<TileSpawnSettings> _allowedTilesCache = [];

    /// <summary>Lets one tile fall in at every free spawner; false when none did.</summary>
    /// <param name="handler">Told what comes in.</param>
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
                // The free check comes before CreateTile, so a blocked cell uses up no fixed tile,
                // tile id or random draw.
                if (!cell.CanAcceptTile()
                    || CreateTile(spawner, reactionHandler, cell, tweakSpecificSpawnersOnWin) is not { } tile)
                    continue;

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
        if (IsPreStartSpawnStage)
            return OldFallbackTileCreationLogic(origin);

        // Fixed tiles go before the win check, so those still left come out even after a win.
        if (_predeterminedSpaners.TryGetValue(cell.Coords, out PredeterminedSpawner? fixedTiles)
            && fixedTiles.HasAnyTileToSpawn())
            return fixedTiles.CreateTileFor(origin);

        if (spawner.TilesSettings.Length == 0)
            return OldFallbackTileCreationLogic(origin);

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
        _allowedTilesCache.Clear();
        foreach (TileSpawnSettings candidate in spawner.TilesSettings)
        {
            if (IsAllowed(candidate, reactionHandler))
                _allowedTilesCache.Add(candidate);
        }

        // Nothing qualifies, for instance when every candidate has reached its cap. The cell stays
        // empty and no tile id is used.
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
        // A plain tile with a set colour needs that colour in the level; one with an undefined
        // colour passes.
        if (candidate.Asset == TileAsset.Simple
            && candidate.Kind != TileKinds.Undefined
            && !_usedKinds.Contains(candidate.Kind))
            return false;

        if (candidate.SpawnUntilGoalReached && !IsWantedForGoal(candidate, reactionHandler))
            return false;

        // With a cap of 3, two matching tiles let a third in and three do not. A cap of 100 still
        // counts, while 0 and 101 skip the scan of the board.
        return candidate.MaxAllowedItemsOnGrid is < 1 or > LargestCap
            || CountOnBoard(candidate) < candidate.MaxAllowedItemsOnGrid;
    }

    private bool IsWantedForGoal(TileSpawnSettings candidate, TileHitReactionHandler reactionHandler)
    {
        GoalType assetGoal = candidate.GetCorrespondingTileAssetGoalType();
        GoalType modGoal = candidate.GetCorrespondingModGoalType();
        int assetsLeft = CountLeft(assetGoal);
        int modsLeft = CountLeft(modGoal);
        if (assetsLeft < 1 && modsLeft < 1)
            return false;

        // Tiles on the board and collections still pending both count as supply. With 5 left, 3 on
        // the board and 1 pending, 4 is below 5 and another tile may come; with 2 pending it may
        // not.
        int assetsOnBoard = CountOnBoard(candidate);
        int modsOnBoard = assetsOnBoard;
        if (assetsLeft >= 1)
            assetsOnBoard += reactionHandler.GetPendingGoalCollectionReactionsForGoal(assetGoal);
        else
            modsOnBoard += reactionHandler.GetPendingGoalCollectionReactionsForGoal(modGoal);

        // A goal with nothing left sets no limit here, but when both are open both must still lack
        // tiles.
        return (assetsLeft < 1 || assetsOnBoard < assetsLeft) && (modsLeft < 1 || modsOnBoard < modsLeft);
    }

    private int CountLeft(GoalType goal) =>
        goal != GoalType.None && _goals.IsGoalExist(goal) ? _goals.GetLeftGoalCount(goal) : 0;

    private int CountOnBoard(TileSpawnSettings candidate)
    {
        int count = 0;
        // An empty cell passes a null tile, which never corresponds and adds 0.
        foreach (Cell cell in _currentGrid!.Cells)
            count += candidate.IsTileCorrespondingSpawnSetting(cell.Tile) ? 1 : 0;

        return count;
    }

    /// <summary>A single candidate needs no draw.</summary>
    private static TileSpawnSettings ChooseByWeight(List<TileSpawnSettings> candidates)
    {
        if (candidates.Count == 1)
            return candidates[0];

        float total = 0;
        foreach (TileSpawnSettings candidate in candidates)
            total += candidate.ProbabilityWeight;

        // Weights that add up to nothing cannot steer a choice, so the candidates are drawn
        // evenly.
        if (total <= 0)
            return candidates[RandomSystem.Next(0, candidates.Count)];

        float target = RandomSystem.Next(total);
        float sum = 0;
        foreach (TileSpawnSettings candidate in candidates)
        {
            // Weights 1 and 3 total 4: a target of up to 1 gives the first candidate, a higher one
            // the second.
            sum += candidate.ProbabilityWeight;
            if (sum >= target)
                return candidate;
        }

        return candidates[^1];
    }
}
