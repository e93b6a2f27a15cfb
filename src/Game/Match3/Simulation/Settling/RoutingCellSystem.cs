/*
 * Works out from walls, missing cells, multi-size tiles and tiles with ZeroGravity which of south,
 * south-east and south-west are open from a cell. RoutePaths stores the answer for the whole board
 * in a RouteMap, which the settling code then reads. CollectCoordsInCellPath instead follows the
 * open directions from one cell and uses its map as a work list. Both go through RouteCell, which
 * relies on the blocking checks. Rows count upwards, so south is Y - 1.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>Computes the directions in which the tiles of a board can fall.</summary>
public static class RoutingCellSystem
{
    /// <summary>Fills the map with the ways of every cell.</summary>
    public static void RoutePaths(Grid grid, RouteMap cellsAndDirections)
    {
        // The obstacle record and the blocking checks both read the multi-size references, so
        // these must be fresh before either runs.
        grid.RefrehsAllCellsMultisizeCaches();
        // When nothing changed, the entries of the last run still hold and are kept. A cell with a
        // destructible wall, water or FlagEnd always counts as changed.
        if (!cellsAndDirections.UpdateObstacles(grid))
            return;

        foreach (Cell cell in grid.Cells)
            RouteCell(grid, cellsAndDirections, cell);
    }

    /// <summary>
    /// Ordinary tiles in the way do not close a direction, because they may move on; whoever moves
    /// a tile must still check that the target is free.
    /// </summary>
    public static void RouteCell(Grid grid, RouteMap cellsAndDirections, Cell cell)
    {
        CardinalDirections open = CardinalDirections.None;
        if (!SouthDirBlocked(cell, grid))
            open |= CardinalDirections.S;

        if (!DiagDirBlocked(cell, grid, CardinalDirections.SE))
            open |= CardinalDirections.SE;

        if (!DiagDirBlocked(cell, grid, CardinalDirections.SW))
            open |= CardinalDirections.SW;

        PathState state = open == CardinalDirections.None ? PathState.Blocked : PathState.Normal;
        cellsAndDirections[cell.Coords] = new Path(state, open);
    }

    /// <summary>Adds every place that a tile can get to from a cell, the cell included.</summary>
    /// <param name="cachedPath">Room to work in.</param>
    public static void CollectCoordsInCellPath(Grid grid, Cell cell, CoordsSet affectedCoords, RouteMap cachedPath)
    {
        // Wipes whatever the map held, so the caller must not pass the map that holds the routes
        // of the board.
        cachedPath.Clear();
        RouteCell(grid, cachedPath, cell);

        while (cachedPath.TryTakeFirst(out Coords coords, out Path path))
        {
            // Places already in the set are not followed again, which ends the walk where ways
            // meet. This includes places that the caller had put there beforehand.
            if (!affectedCoords.Add(coords) || path.State == PathState.Blocked)
                continue;

            if (path.State != PathState.Normal)
                throw new NotImplementedException($"Behavior for {path.State} wasn't implemented!");

            if (path.IsOpen(CardinalDirections.S))
                RouteNext(grid, cachedPath, coords.GoSouthDirectionExtruded(grid, out _));

            if (path.IsOpen(CardinalDirections.SE))
                RouteNext(grid, cachedPath, coords.GoSingleCardinalDirection(CardinalDirections.SE));

            if (path.IsOpen(CardinalDirections.SW))
                RouteNext(grid, cachedPath, coords.GoSingleCardinalDirection(CardinalDirections.SW));
        }
    }

    public static bool SouthDirBlocked(Cell cell, Grid grid)
    {
        if (cell.HasMultiSizeCellReference())
            return true;

        // The hard check must come first: only when it returns false is the target known to be
        // non-null for the checks after it.
        Coords below = cell.Coords.GoSouthDirectionExtruded(grid, out _);
        return IsCellHardBlocked(grid, below, out Cell? target)
            || IsCellSoftBlocked(target)
            || cell.HasAnyWall(CardinalDirections.S)
            || target.HasAnyWall(CardinalDirections.N);
    }

    /// <param name="direction">South-east or south-west.</param>
    public static bool DiagDirBlocked(Cell cell, Grid grid, CardinalDirections direction)
    {
        if (cell.HasMultiSizeCellReference())
            return true;

        Coords coords = cell.Coords;
        // From (3, 5) to the south-east, step is 1: the diagonal is (4, 4), the cell below (3, 4)
        // and the cell beside (4, 5).
        int step = direction == CardinalDirections.SE ? 1 : -1;
        if (IsCellHardBlocked(grid, new Coords(coords.X + step, coords.Y - 1), out Cell? diagonal)
            || IsCellSoftBlocked(diagonal))
            return true;

        CardinalDirections aside = direction == CardinalDirections.SE ? CardinalDirections.E : CardinalDirections.W;
        CardinalDirections back = direction == CardinalDirections.SE ? CardinalDirections.W : CardinalDirections.E;
        bool isBelowBlocked = IsCellHardBlocked(grid, new Coords(coords.X, coords.Y - 1), out Cell? below);
        bool isBesideBlocked = IsCellHardBlocked(grid, new Coords(coords.X + step, coords.Y), out Cell? beside);

        // The tile passes the corner either below its cell or beside it: one of the two ways must be free.
        bool isWalledBelow = HasWallBetween(cell, below, CardinalDirections.S, CardinalDirections.N)
            || HasWallBetween(below, diagonal, aside, back);
        bool isWalledBeside = HasWallBetween(cell, beside, aside, back)
            || HasWallBetween(beside, diagonal, CardinalDirections.S, CardinalDirections.N);

        // A wall between (3, 5) and (3, 4) alone leaves the way through (4, 5) open. The slide is
        // blocked if (4, 5) is also hard blocked or walled off from (4, 4). A spawner cell is
        // never entered diagonally.
        return (isWalledBelow && isWalledBeside)
            || (isWalledBeside && isBelowBlocked)
            || (isWalledBelow && isBesideBlocked)
            || diagonal.IsAnyOf(CellState.Spawner);
    }

    /// <summary>Whether no tile can ever be at a place.</summary>
    public static bool IsCellHardBlocked(Grid grid, Coords coords, [NotNullWhen(false)] out Cell? cell) =>
        !grid.TryGetCell(coords, out cell)
        || cell.IsAnyOf(CellState.NotAcceptingTiles)
        || cell.HasMultiSizeCellReference();

    /// <summary>Whether a tile that never falls is in the way.</summary>
    public static bool IsCellSoftBlocked(Cell cell) => cell.Tile is { } tile && tile.IsAnyOf(TileState.ZeroGravity);

    private static void RouteNext(Grid grid, RouteMap cachedPath, Coords next)
    {
        // Contains sees only places still waiting, since taking an entry removes it. A place
        // visited before may be routed again, and the set then rejects it.
        if (!cachedPath.Contains(next) && grid.TryGetCell(next, out Cell? cell))
            RouteCell(grid, cachedPath, cell);
    }

    private static bool HasWallBetween(Cell? first, Cell? second, CardinalDirections there, CardinalDirections back) =>
        (first is not null && first.HasAnyWall(there)) || (second is not null && second.HasAnyWall(back));
}
