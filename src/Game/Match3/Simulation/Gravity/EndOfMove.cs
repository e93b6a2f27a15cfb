using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>What follows once the board has settled after a move: tiles heal, and sand grows.</summary>
internal sealed class EndOfMove
{
    // Tiles that lost adjacent hits in this move.
    private readonly List<int> _hitTiles = [];

    public void StartMove() => _hitTiles.Clear();

    /// <summary>Collects from one simulation of a move what the end of the move depends on.</summary>
    public void RememberHits(Grid grid, GameSimulation simulation)
    {
        simulation.HasReduceAdjacentHpFor(_hitTiles);
        grid.SandHandler.CheckIfSandWasDestroyedThisTurn(simulation);
    }

    /// <summary>Heals tiles and lets sand grow once the player's move is done.</summary>
    public void PostProcess(SimulationContext context, GameSimulation simulation, out bool hasSandGrown)
    {
        PostProcessHandleCellsRestoreHealth(context.Grid, simulation);

        Cell? cell = context.Grid.SandHandler.PostProcessHandleGrowSandLogic(context.Grid);
        hasSandGrown = cell is not null;
        if (cell is null)
            return;

        bool isCounted = context.GoalSystem.TryIncreaseGoalIfNeeded(GoalType.Sand);
        context.Handler.AddAction(new ActionEndTurnCheckpoint());
        if (cell.Tile is { } covered)
        {
            context.Handler.AddAction(
                new ActionAddModifier(cell.Coords, source: default, covered, TileState.SandMod) { IsCounted = isCounted });
            context.Grid.SandHandler.GrowSandOnCell(context.Grid, cell);
        }
        else
        {
            context.Grid.SandHandler.GrowSandOnCell(context.Grid, cell);
            context.Handler.AddAction(new ActionAddTile(cell.Coords, cell.Tile!) { IsCounted = isCounted });
        }
    }

    /// <summary>Restores the full count of adjacent hits of every tile that heals and was not hit in this move.</summary>
    private void PostProcessHandleCellsRestoreHealth(Grid grid, GameSimulation simulation)
    {
        if (!grid.IsAnyTile(static tile => tile.HasParam(TileParamEnum.PerTurnAutoHealHpValue)
            && tile.GetParam(TileParamEnum.AdjacentHp) < tile.GetParam(TileParamEnum.PerTurnAutoHealHpValue)))
            return;

        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is not { } tile
                || !tile.HasParam(TileParamEnum.PerTurnAutoHealHpValue)
                || _hitTiles.Contains(tile.Id))
                continue;

            int fullHp = tile.GetParam(TileParamEnum.PerTurnAutoHealHpValue);
            tile.SetParam(TileParamEnum.AdjacentHp, fullHp);
            simulation.AddLogicalAction(
                1,
                new ActionChangeTileParam(tile.Id, cell.Coords, [(TileParamEnum.AdjacentHp, fullHp)], hitWaitParams: null));
        }
    }
}
