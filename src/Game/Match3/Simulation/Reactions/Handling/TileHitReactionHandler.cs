using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Hits.Popping;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Queues the reactions of mechanics to hits and deaths, and runs them when the simulation asks.</summary>
public sealed partial class TileHitReactionHandler
{
    private const int UsualReactions = 8;

    private readonly List<TileReactRecord> _dieReactionsCache = new(UsualReactions);
    private readonly List<TileReactRecord> _adjacentHitReactionsCache = new(UsualReactions);

    // The states of the tiles that spawned others in this step.
    private TileState _spawnedTilesOnCurrentStep;

    /// <summary>Cells that a reaction made busy, until the simulation takes them over.</summary>
    public List<Cell> NewBusyCells { get; } = [];

    public bool IsReactionCacheEmpty() =>
        _dieReactionsCache.Count == 0 && _adjacentHitReactionsCache.Count == 0 && _delayedSpawnReactions.Count == 0;

    /// <summary>Records a tile's death with its current state. Returns true if a TNT overlay or a tuk-tuk collects it.</summary>
    public bool RegisterTileShouldReactOnDie(
        Grid grid,
        IRootSimulationHandler events,
        HitWaitParams? hitWaitParams,
        Coords coords,
        Tile tile,
        int? skin = null,
        Coords? coordsOffset = null) => RegisterTileShouldReactOnDie(
            grid,
            events,
            hitWaitParams,
            coords,
            tile.Id,
            tile.Asset,
            tile.Speciality,
            tile.State,
            tile.Kind,
            tile,
            skin,
            coordsOffset);

    /// <summary>Records the death of a tile that is given by its properties instead of an instance.</summary>
    public bool RegisterTileShouldReactOnDie(
        Grid grid,
        IRootSimulationHandler events,
        HitWaitParams? hitWaitParams,
        Coords coords,
        int tileId,
        TileAsset tileAsset,
        TileSpeciality tileSpeciality,
        TileState tileState,
        TileKinds kind,
        Tile? tile = null,
        int? skin = null,
        Coords? coordsOffset = null)
    {
        bool isCollected = NotifyCollectorsOnTileDie(grid, events, coords, tileAsset, kind, hitWaitParams);
        _dieReactionsCache.Add(new TileReactRecord(
            hitWaitParams,
            tileId,
            coords,
            tileSpeciality,
            tileState,
            kind,
            skin,
            coordsOffset,
            tile));

        return isCollected;
    }

    public void RegisterTileShouldReactOnAdjacentHit(
        Coords coords,
        HitWaitParams? hitWaitParams,
        int tileId,
        TileSpeciality tileSpeciality,
        TileState tileState,
        Tile tile,
        int? skin,
        Coords? coordsOffset) => _adjacentHitReactionsCache.Add(new TileReactRecord(
            hitWaitParams,
            tileId,
            coords,
            tileSpeciality,
            tileState,
            TileKinds.None,
            skin,
            coordsOffset,
            tile));

    /// <summary>Carries out what is due in this sub-turn.</summary>
    /// <param name="allowHitReactions">Whether nothing else is pending, so that finished TNT and tuk-tuks may go off.</param>
    public void HandleScheduledReactions(
        Grid grid,
        IRootSimulationHandler events,
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        PopSystem popSystem,
        Queue queue,
        bool allowHitReactions)
    {
        Step step = new(grid, events, inputParams, goalSystem, popSystem);

        // Backwards: a reaction may add records, which wait for the next pass.
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (grid.TryGetCell(record.TileCoords, out Cell? cell) && IsCollector(cell))
                continue;

            HandleReaction(step, ChooseDieReaction(record), record);
            _dieReactionsCache.RemoveAt(i);
        }

        if (allowHitReactions)
            HandleFinishedCollectors(grid, events, goalSystem, queue);

        for (int i = _adjacentHitReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _adjacentHitReactionsCache[i];
            if (record.Speciality.AdjacentHitReactionMod())
                HandleCollectGoal(step, record);

            _adjacentHitReactionsCache.RemoveAt(i);
        }

        OnAfterHandleStepEnd(grid, events, goalSystem);
    }

    public void OnAfterHandleStepEnd(Grid grid, IRootSimulationHandler events, GoalsSystem goalSystem)
    {
        if ((_spawnedTilesOnCurrentStep & TileState.HiveMod) != 0)
            MarkHivesOnGridOutOfBeesIfNeeded(grid, events, goalSystem);

        _spawnedTilesOnCurrentStep = TileState.None;
    }

    // Their records stand for a count that ran out, not for a death.
    private static bool IsCollector(Cell cell) =>
        cell.IsAnyOf(CellState.Tnt) || cell.Tile is { Speciality: TileSpeciality.TukTuk };

    private static ReactionType ChooseDieReaction(in TileReactRecord record)
    {
        if (record.Speciality.ShouldSpawnTileAtRandomPositionMod())
            return ReactionType.SpawnTileAtRandomPosition;

        if (record.Speciality.ShouldSpawnSquareTiles())
            return ReactionType.SpawnSquareTiles;

        if ((record.State & TileState.AnimalMod) != 0)
            return ReactionType.CollectGoal;

        return record.Speciality == TileSpeciality.Frame || record.Speciality.NoDieReactionMod()
            ? ReactionType.None
            : ReactionType.CollectGoal;
    }

    private void HandleReaction(in Step step, ReactionType reaction, in TileReactRecord record)
    {
        switch (reaction)
        {
            case ReactionType.SpawnTileAtRandomPosition:
                HandleSpawnTileAtRandomPosition(step, record);
                break;
            case ReactionType.CollectGoal:
                HandleCollectGoal(step, record);
                break;
            case ReactionType.SpawnSquareTiles:
                HandleSpawnSquareTile(step, record);
                break;
            default:
                break;
        }
    }
}
