/*
 * Moves a single tile during a sub-turn. TryMove goes south if it can, and otherwise tries the two
 * diagonals through DiagMove, which holds back while the column it would enter is filling from
 * above. Every move ends in CheckAndMoveUsingDirection, which changes the grid and reports the
 * move to the handler. The route map supplies the open directions, while the free target is
 * checked on the grid at the time of the move.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;

namespace Tilewind.Match3.Simulation.Settling;

public sealed partial class SettleTilesSystem
{
    /// <summary>Whether a tile above, or a spawner, is about to fill the column from a place on up.</summary>
    public static bool CheckIfColumnIsBusyByOtherTile(Coords startCoords, Grid grid)
    {
        Coords coords = startCoords;
        while (grid.TryGetCell(coords, out Cell? cell)
            && cell.IsNoneOf(CellState.NotAcceptingTiles)
            && !cell.HasMultiSizeCellReference()
            && !cell.HasAnyWall(CardinalDirections.S))
        {
            // The first tile met decides. With (4, 6) and (4, 7) empty, a tile at (4, 8) makes the
            // column busy unless it has ZeroGravity, which also shields the column from a spawner
            // in its own cell or higher.
            if (cell.Tile is { } tile)
                return tile.IsNoneOf(TileState.ZeroGravity);

            if (cell.IsAnyOf(CellState.Spawner))
                return true;

            // Checked after the tile and the spawner, because a wall on the north side stops only
            // what comes from higher cells.
            if (cell.HasAnyWall(CardinalDirections.N))
                return false;

            coords = new Coords(coords.X, coords.Y + 1);
        }

        return false;
    }

    /// <summary>Moves the tile of a cell to a free one; false when that is taken or missing.</summary>
    public static bool CheckAndMoveUsingDirection(
        IRootSimulationHandler handler,
        Grid grid,
        Cell oldCell,
        Coords newCoords)
    {
        // Walls and routes are not looked at here, so the caller must have checked that the
        // direction is open.
        if (!grid.TryGetCell(newCoords, out Cell? newCell)
            || oldCell.Tile is not { } tile
            || tile.IsAnyOf(TileState.ZeroGravity)
            || !newCell.CanAcceptTile())
            return false;

        oldCell.SwapTileWith(newCell);
        // After the swap the old cell no longer holds this tile, so the actions use the variable
        // taken before it.
        handler.AddAction(new ActionMove(oldCell.Coords, newCoords, tile));
        handler.HandleMovementAction(tile, oldCell.Coords);
        return true;
    }

    /// <summary>Lets the tile of a cell slide aside, unless another tile is about to fall there.</summary>
    public static bool DiagMove(
        IRootSimulationHandler handler,
        CardinalDirections directions,
        Cell cell,
        Grid grid,
        CardinalDirections diagDir,
        RouteMap cellsAndDirections)
    {
        if ((directions & diagDir) == 0)
            return false;

        Coords landing = cell.Coords.GoDiagDirectionExtruded(grid, diagDir);
        if (!grid.TryGetCell(landing, out Cell? target) || !target.CanAcceptTile())
            return false;

        return (IsStuckDropItem(cell, cellsAndDirections) || !IsColumnFilling(cell, grid, diagDir))
            && CheckAndMoveUsingDirection(handler, grid, cell, landing);
    }

    private static bool TryMove(
        Grid grid,
        RouteMap cellsAndDirections,
        IRootSimulationHandler handler,
        Cell cell,
        Path path)
    {
        if (path.IsOpen(CardinalDirections.S))
        {
            Coords below = cell.Coords.GoSouthDirectionExtruded(grid, out _);
            if (CheckAndMoveUsingDirection(handler, grid, cell, below))
                return true;
        }

        // The side that CellDir names gets the first try. Only a successful slide switches it; a
        // fall south or a failed try leaves it as it was.
        CardinalDirections first = (CardinalDirections)cell.CellDir;
        CardinalDirections second = (CardinalDirections)cell.CellDir.Opposite();
        if (!DiagMove(handler, path.Directions, cell, grid, first, cellsAndDirections)
            && !DiagMove(handler, path.Directions, cell, grid, second, cellsAndDirections))
            return false;

        cell.SwitchCellDir();
        return true;
    }

    // A drop item must get out, so it does not wait for its turn.
    private static bool IsStuckDropItem(Cell cell, RouteMap cellsAndDirections)
    {
        if (cell.Tile is not { Speciality: TileSpeciality.DropItem })
            return false;

        Coords below = new(cell.Coords.X, cell.Coords.Y - 1);
        // Contains must be asked first: below row 0 there is no entry, and the index would fall
        // outside the table. A missing entry counts as stuck.
        return !cellsAndDirections.Contains(below) || cellsAndDirections[below].State == PathState.Blocked;
    }

    private static bool IsColumnFilling(Cell cell, Grid grid, CardinalDirections diagDir)
    {
        // The search starts north of the diagonal cell, so that cell's own content plays no part
        // in the answer.
        Coords diagonal = cell.Coords.GoSingleCardinalDirection(diagDir);
        return CheckIfColumnIsBusyByOtherTile(diagonal.GoNorthDirectionExtruded(grid), grid);
    }
}
