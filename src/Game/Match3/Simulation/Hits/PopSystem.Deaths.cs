/*
 * Removes dead tiles from the board and reports it to the handler. KillTile marks the tile as dead
 * and passes it to HandleTileDeath, which ends its movement, announces the removal, empties the
 * cell and settles a kind that was still open.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Hits;

public sealed partial class PopSystem
{
    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        Queue? q,
        Queue? cellsToDamage,
        Cell cell,
        HitWaitParams? hitWaitParams,
        bool forceSkipDestroyAnim)
    {
        // Killing an empty cell does nothing.
        if (cell.Tile is not { } tile)
            return;

        tile.MarkAsDead();
        HandleTileDeath(grid, inputParams, q, cell, tile, busyTime: 1, hitWaitParams);
    }

    private void HandleTileDeath(
        Grid grid,
        SimulationInputParams inputParams,
        Queue? q,
        Cell cell,
        Tile tile,
        int busyTime,
        HitWaitParams? hitWaitParams)
    {
        // A tile that is still moving gets its final movement action first, so that it comes
        // before the removal.
        if (tile.IsAnyOf(TileState.InTransition))
            _handler.FinalHandleMovementAction(tile, cell.Coords);

        _handler.AddAction(new ActionRemoveTile(cell.Coords, tile, hitWaitParams));
        cell.HardRemoveTile(busyTime, hitWaitParams);
        DefineTileKindOnDie(tile, inputParams, cell, grid);
        // Without a queue the cell is still emptied, but no queue records it as busy.
        q?.AddBusyCell(cell);
    }

    private void DefineTileKindOnDie(Tile tile, SimulationInputParams inputParams, Cell cell, Grid grid)
    {
        // Only an undefined kind is drawn, from the kinds in use, and then reported under the
        // tile's id.
        if (tile.Kind != TileKinds.Undefined)
            return;

        tile.SetKind(inputParams.UsedKinds.DeterministicRandomInSelf(), grid, cell);
        _handler.OnTileKindDefined(tile.Id, tile.Kind);
    }
}
