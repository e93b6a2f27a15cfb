/*
 * Queues the tiles that a reacting tile produces and lands them on the board in later sub-turns.
 * HandleSpawnTileAtRandomPosition creates the tiles and fills the list; HandleDelayedReactions
 * empties it, at most one pass per turn number. In a pass each due record tries one candidate
 * cell, replacing a simple tile or filling an empty cell. A record that finds none stays for the
 * next pass, until it has waited too long and is handed over as collected.
 */
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Tiles that others have produced and that wait for a cell to land on.</summary>
internal sealed class ProducedTiles
{
    /// <summary>Sub-turns without a free cell after which a produced tile counts as collected.</summary>
    private const int MaxOverdueDelay = 49;

    private const int SpawnedTileBusyTime = 2;

    private static readonly Func<Cell, bool> s_isCellWithRegularTileOrEmptyFunc = IsCellWithRegularTileOrEmpty;

    private readonly List<DelayedSpawnRecord> _delayedSpawnReactions = new(20);
    private int _lastTurn;

    /// <summary>Whether a produced tile may land on the cell.</summary>
    public static bool IsCellWithRegularTileOrEmpty(Cell? cell)
    {
        // Layers that block a landing and cells that belong to something larger are ruled out
        // first. After that, a tile may be replaced only if it is a simple one with no state set,
        // and an empty cell must be able to accept a tile.
        if (cell is null
            || cell.IsAnyOf(CellState.Ivy | CellState.Water | CellState.FlagEnd)
            || cell.HasMultiSizeCellReference())
            return false;

        return cell.HasTile()
            ? cell.Tile is { Asset: TileAsset.Simple, State: TileState.None }
            : cell.CanAcceptTile();
    }

    public bool IsEmpty => _delayedSpawnReactions.Count == 0;

    public static int CountBees(Grid grid)
    {
        int bees = 0;
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { Speciality: TileSpeciality.Bee })
                bees++;
        }

        return bees;
    }

    /// <summary>
    /// A record leaves the list when its tile lands, so these bees and those of CountBees are
    /// separate and can be added up.
    /// </summary>
    public int CountPendingBees()
    {
        int bees = 0;
        foreach (DelayedSpawnRecord record in _delayedSpawnReactions)
        {
            if (record.Tile.Speciality == TileSpeciality.Bee)
                bees++;
        }

        return bees;
    }

    /// <summary>Places produced tiles, once a sub-turn and not in the first one of a simulation.</summary>
    public void HandleDelayedReactions(SimulationContext context, int currentTurn)
    {
        // A long move goes through several simulations, and each counts its turns from 0 again.
        if (currentTurn < _lastTurn)
            _lastTurn = 0;

        // Further calls in the same turn do nothing, so delays fall once per turn. After a last
        // turn of 7, a new simulation at turn 0 resets the mark and stops here; its turn 1 runs a
        // pass.
        if (currentTurn == _lastTurn)
            return;

        _lastTurn = currentTurn;
        HandleDelaySpawnedReactions(context);
    }

    private void HandleDelaySpawnedReactions(SimulationContext context)
    {
        if (_delayedSpawnReactions.Count == 0)
            return;

        // The candidates are collected once per pass, and next hands each of them to one record at
        // most, so two tiles cannot land on the same cell.
        List<Cell> candidates = context.Grid.GetPrioritizedMatchingCells(s_isCellWithRegularTileOrEmptyFunc);
        int next = 0;

        // Going backwards lets RemoveAt drop a record without shifting those still to be visited.
        // It also means that the latest additions choose first.
        for (int i = _delayedSpawnReactions.Count - 1; i >= 0; i--)
        {
            DelayedSpawnRecord record = _delayedSpawnReactions[i] with { Delay = _delayedSpawnReactions[i].Delay - 1 };
            _delayedSpawnReactions[i] = record;
            if (record.Delay > 0)
                continue;

            // A candidate is used up even if the landing is refused; the record then waits for the
            // next pass.
            if (next < candidates.Count
                && TryDoSpawnTileAtPosition(context, record, candidates[next++]))
            {
                _delayedSpawnReactions.RemoveAt(i);
                continue;
            }

            // The landing is tried before this limit applies. A record queued with delay 0 stands
            // at -1 after its first pass and is given up in its fiftieth, when it reaches -50; one
            // queued with 1 lasts a pass longer.
            if (record.Delay >= -MaxOverdueDelay)
                continue;

            _delayedSpawnReactions.RemoveAt(i);
            context.ReactionHandler.HandleCollectGoal(context, new TileReactRecord(record.Tile, record.From));
        }
    }

    private static void ReplaceTile(SimulationContext context, Cell cell, Tile old, Tile tile)
    {
        // The replaced tile dies like any other. An undefined kind is dealt with before the record
        // of its death is built, and the death is registered while the tile is still in the cell.
        if (old.Kind == TileKinds.Undefined)
            TileHitReactionHandler.DefineTileKindOnDie(context, cell, old);

        context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(old, cell.Coords));

        cell.ReplaceTile(tile);
    }

    /// <summary>Lets a tile that reacts produce others.</summary>
    public void HandleSpawnTileAtRandomPosition(SimulationContext context, in TileReactRecord record, Tile producer)
    {
        int count = producer.GetParam(TileParamEnum.TileCreateCountForReaction);
        for (int i = 0; i < count; i++)
        {
            // Each attempt takes a fresh id from the grid's counter, including one that yields no
            // tile. The landing cell is not known yet, so the grid's first cell is passed instead.
            int tileId = context.Grid.TilesSpawnedCount++;
            (Tile? tile, TileAsset asset, GoalType goal) = producer.CreateTileFromReaction(tileId, context.Grid.Cells[0], i);
            // The first attempt without a usable tile ends the whole batch; those queued before it
            // remain.
            if (tile is null || asset == TileAsset.Undefined)
                break;

            _delayedSpawnReactions.Add(new DelayedSpawnRecord(
                record.TileCoords,
                tile,
                asset,
                producer.ShouldDelaySimulationOnReaction ? 1 : 0,
                record.TileId,
                goal,
                producer));
        }
    }

    private static bool TryDoSpawnTileAtPosition(SimulationContext context, in DelayedSpawnRecord record, Cell cell)
    {
        // The candidate list was made before the landings of this pass, so the tile is checked
        // again for movement just before it would be replaced.
        if (cell.Tile is { } moving && moving.IsAnyOf(TileState.InTransition))
            return false;

        Tile tile = record.Tile;
        context.Handler.AddAction(new ActionSpawnTileFromAnotherTile(
            record.SourceTileId,
            record.From,
            cell.Coords,
            tile,
            record.TileAsset));

        if (cell.Tile is { } old)
        {
            ReplaceTile(context, cell, old, tile);
            context.Handler.AddAction(new ActionReplace(cell.Coords, tile, record.GoalType, isVisible: true));
        }
        else
        {
            cell.AddTile(tile);
            context.Handler.AddAction(new ActionSpawn(cell.Coords, tile, null, record.GoalType));
        }

        // The goal grows on landing, not when the tile is queued, so waiting tiles are not yet
        // part of it.
        if (record.GoalType != GoalType.None)
            context.GoalSystem.TryAddGoalIfNeeded(record.GoalType);

        cell.IsBusy += SpawnedTileBusyTime;
        context.ReactionHandler.NewBusyCells.Add(cell);
        return true;
    }
}
