using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Gravity;

// The steps that follow once the board has settled after a move.
public sealed partial class GravitySystem
{
    // Tiles that lost adjacent hits in this move.
    private readonly List<int> _hitTiles = [];

    /// <summary>Collects from one simulation of a move what the end of the move depends on.</summary>
    private void RememberHits(Grid grid)
    {
        _simulation.HasReduceAdjacentHpFor(_hitTiles);
        grid.SandHandler.CheckIfSandWasDestroyedThisTurn(_simulation);
    }

    /// <summary>Heals tiles and lets sand grow once the player's move is done.</summary>
    private void PostProcess(Grid grid, out bool hasSandGrown)
    {
        PostProcessHandleCellsRestoreHealth(grid);

        Cell? cell = grid.SandHandler.PostProcessHandleGrowSandLogic(grid);
        hasSandGrown = cell is not null;
        if (cell is null)
            return;

        AddAction(new ActionEndTurnCheckpoint());
        if (cell.Tile is { } covered)
        {
            AddAction(new ActionAddModifier(cell.Coords, source: default, covered, TileState.SandMod));
            grid.SandHandler.GrowSandOnCell(grid, cell);
        }
        else
        {
            grid.SandHandler.GrowSandOnCell(grid, cell);
            AddAction(new ActionAddTile(cell.Coords, cell.Tile!));
        }

        _goalSystem.TryIncreaseGoalIfNeeded(GoalType.Sand);
    }

    /// <summary>Restores the full count of adjacent hits of every tile that heals and was not hit in this move.</summary>
    private void PostProcessHandleCellsRestoreHealth(Grid grid)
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
            _simulation.AddLogicalAction(
                1,
                new ActionChangeTileParam(tile.Id, cell.Coords, [(TileParamEnum.AdjacentHp, fullHp)], hitWaitParams: null));
        }
    }
}
