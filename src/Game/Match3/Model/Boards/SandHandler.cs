/*
 * Decides whether and where sand grows after a move. During the move the two marking methods
 * record that sand was destroyed; at its end PostProcessHandleGrowSandLogic uses up that record
 * and otherwise picks a target cell. It only returns the cell, and GrowSandOnCell is the separate
 * step that changes the board.
 */
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Lets sand spread after a move that destroyed none.</summary>
public sealed class SandHandler
{
    private const CellState FreeOfSand = CellState.Spawner | CellState.Water | CellState.FlagEnd;

    private bool _isSandDestroyed;

    public void CheckIfSandWasDestroyedThisTurn(GameSimulation simulation)
    {
        // Only ever sets the flag, so a later check without sand does not undo an earlier one.
        if (simulation.HasRemoveActionFor(TileState.SandMod))
            _isSandDestroyed = true;
    }

    public void MarkSandWasDestroyedThisTurn() => _isSandDestroyed = true;

    /// <summary>The cell that sand spreads to at the end of a move, or null.</summary>
    public Cell? PostProcessHandleGrowSandLogic(Grid grid)
    {
        if (_isSandDestroyed)
        {
            // Reset on reading, so destroyed sand holds back growth for one call only.
            _isSandDestroyed = false;
            return null;
        }

        List<Cell> candidates = ListCellsWithSand(grid);
        if (candidates.Count == 0)
            return null;

        Coords step = RandomSystem.NextStep();
        while (candidates.Count > 0)
        {
            Cell cell = candidates.DeterministicRandomInSelf()!;
            candidates.Remove(cell);

            for (int i = 0; i < 4; i++)
            {
                Cell? target = grid.GetCell(cell.Coords + step);
                if (IsCellExpandableBySand(cell, target, grid))
                    return target;

                // Four quarter turns bring the step back to its start, so every candidate begins
                // with the same random direction.
                step = step.Perp();
            }
        }

        return null;
    }

    public bool IsCellExpandableBySand(Cell fromCell, Cell? cell, Grid grid)
    {
        if (cell is null
            || cell.IsAnyOf(FreeOfSand)
            || cell.HasMultiSizeCellReference()
            || fromCell.HasMultiSizeCellReferenceWithCellOverlay()
            || grid.HasWallBetween(fromCell.Coords, cell.Coords)
            || !cell.IsBaseCellSwappable())
            return false;

        // An empty cell can take a new sand tile; an occupied one needs a simple tile without
        // chain, ice cube or sand.
        return !cell.HasTile()
            || (cell.Tile.IsSimple() && cell.Tile.IsNoneOf(TileState.ChainMod | TileState.IceCubeMod | TileState.SandMod));
    }

    public void GrowSandOnCell(Grid grid, Cell cell)
    {
        // A dead tile counts as none, and the cell then gets a new sand tile.
        if (cell.HasTile() && !cell.Tile.IsDead)
        {
            cell.Tile.Add(TileState.SandMod);
            return;
        }

        TileOrigin origin = new(Creator.SpecialTile, cell);
        Tile tile = TileFactory.CreateTile(grid.TilesSpawnedCount, TileAsset.Sand, origin, TileKinds.None, null);
        cell.AddTile(tile);
        // Keeps the counter above the new id: a tile with id 40 raises it to at least 41, so the
        // number is not handed out again.
        grid.TilesSpawnedCount = Math.Max(grid.TilesSpawnedCount, tile.Id + 1);
    }

    // From the last cell to the first: the pick among them depends on it.
    private static List<Cell> ListCellsWithSand(Grid grid)
    {
        List<Cell> cells = [];
        for (int i = grid.Cells.Count - 1; i >= 0; i--)
        {
            if (grid.Cells[i].Tile is { } tile && tile.IsAnyOf(TileState.SandMod))
                cells.Add(grid.Cells[i]);
        }

        return cells;
    }
}
