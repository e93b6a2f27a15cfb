using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Queues the reactions of mechanics to hits and deaths, and runs them when the simulation asks.</summary>
public sealed partial class TileHitReactionHandler
{
    private const int UsualReactions = 8;

    private readonly List<TileReactRecord> _dieReactionsCache = new(UsualReactions);
    private readonly List<TileReactRecord> _adjacentHitReactionsCache = new(UsualReactions);

    // The states of the tiles that spawned others in this context.
    private TileState _spawnedTilesOnCurrentStep;

    /// <summary>Cells that a reaction made busy, until the simulation takes them over.</summary>
    public List<Cell> NewBusyCells { get; } = [];

    public bool IsReactionCacheEmpty() =>
        _dieReactionsCache.Count == 0 && _adjacentHitReactionsCache.Count == 0 && _delayedSpawnReactions.Count == 0;

    /// <summary>Records a tile's death. Returns true if a TNT overlay or a tuk-tuk collects it.</summary>
    public bool RegisterTileShouldReactOnDie(SimulationContext context, in TileReactRecord dying)
    {
        bool isCollected = NotifyCollectorsOnTileDie(context, dying);
        _dieReactionsCache.Add(dying);
        return isCollected;
    }

    public void RegisterTileShouldReactOnAdjacentHit(in TileReactRecord hit) => _adjacentHitReactionsCache.Add(hit);

    /// <summary>Carries out what is due in this sub-turn.</summary>
    /// <param name="allowHitReactions">Whether nothing else is pending, so that finished TNT and tuk-tuks may go off.</param>
    public void HandleScheduledReactions(SimulationContext context, bool allowHitReactions)
    {
        // Backwards: a reaction may add records, which wait for the next pass.
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (context.Grid.TryGetCell(record.TileCoords, out Cell? cell) && IsCollector(cell))
                continue;

            HandleReaction(context, ChooseDieReaction(record), record);
            _dieReactionsCache.RemoveAt(i);
        }

        if (allowHitReactions)
            HandleFinishedCollectors(context);

        for (int i = _adjacentHitReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _adjacentHitReactionsCache[i];
            if (record.Speciality.AdjacentHitReactionMod())
                HandleCollectGoal(context, record);

            _adjacentHitReactionsCache.RemoveAt(i);
        }

        OnAfterHandleStepEnd(context);
    }

    public void OnAfterHandleStepEnd(SimulationContext context)
    {
        if ((_spawnedTilesOnCurrentStep & TileState.HiveMod) != 0)
            MarkHivesOnGridOutOfBeesIfNeeded(context);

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

    private void HandleReaction(SimulationContext context, ReactionType reaction, in TileReactRecord record)
    {
        switch (reaction)
        {
            case ReactionType.SpawnTileAtRandomPosition:
                HandleSpawnTileAtRandomPosition(context, record);
                break;
            case ReactionType.CollectGoal:
                HandleCollectGoal(context, record);
                break;
            case ReactionType.SpawnSquareTiles:
                HandleSpawnSquareTile(context, record);
                break;
            default:
                break;
        }
    }
}
