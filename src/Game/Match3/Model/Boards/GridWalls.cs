/*
 * Keeps walls between neighbouring cells and answers whether they stop a fall, a slide or a swap.
 * A wall is written on both cells, with the direction reversed on the second, and the adding and
 * removing methods find the two through TryGetPair. HasWallBetween reads them back and serves the
 * route and swap checks. IsRouteBlocked picks the fall check for the same column and the slide
 * check for a neighbouring one; wider distances count as not blocked.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Walls between the cells of a board, and the routes and swaps that they block.</summary>
public static class GridWalls
{
    /// <summary>Whether walls or hives block a falling tile.</summary>
    public static bool IsRouteBlocked(Grid grid, Coords source, Coords target) => Math.Abs(source.X - target.X) switch
    {
        0 => IsFallBlocked(grid, source, target),
        1 => IsSlideBlocked(grid, source, target),
        _ => false,
    };

    /// <summary>Adds a wall to both cells. Returns false and changes nothing if one of them is missing.</summary>
    public static bool AddWallBetween(this Grid grid, Coords coords, CardinalDirections direction)
    {
        // TryGetPair vouches only for the first cell, so the second needs its own null check
        // before anything is written.
        if (!grid.TryGetPair(coords, direction, out Cell? first, out Cell? second) || second is null)
            return false;

        first!.AddWall(direction);
        second.AddWall(direction.Reversed());
        return true;
    }

    public static bool RemoveWallBetween(this Grid grid, Coords coords, CardinalDirections direction)
    {
        if (!grid.TryGetPair(coords, direction, out Cell? first, out Cell? second) || second is null)
            return false;

        first!.RemoveWall(direction);
        second.RemoveWall(direction.Reversed());
        return true;
    }

    /// <summary>Puts a wall on the cell and on its neighbour, if it has one.</summary>
    public static bool AddInvisibleWallBetween(this Grid grid, Coords coords, CardinalDirections direction)
    {
        if (!grid.TryGetPair(coords, direction, out Cell? first, out Cell? second))
            return false;

        first!.AddInvisibleWall(direction);
        // At the edge of the board there is no second cell, and the wall then stands on the first
        // one alone.
        second?.AddInvisibleWall(direction.Reversed());
        return true;
    }

    public static bool RemoveInvisibleWallBetween(this Grid grid, Coords coords, CardinalDirections direction)
    {
        if (!grid.TryGetPair(coords, direction, out Cell? first, out Cell? second))
            return false;

        first!.RemoveInvisibleWall(direction);
        second?.RemoveInvisibleWall(direction.Reversed());
        return true;
    }

    /// <summary>
    /// A wall recorded on either side is enough.
    /// </summary>
    public static bool HasWallBetween(this Grid grid, Coords firstCoord, Coords secondCoord) =>
        (grid.TryGetCell(firstCoord, out Cell? first) && first.HasWallTo(secondCoord))
        || (grid.TryGetCell(secondCoord, out Cell? second) && second.HasWallTo(firstCoord));

    public static bool IsSwappableCell(this Grid grid, Coords coord)
    {
        if (!grid.TryGetCell(coord, out Cell? cell) || !cell.IsBaseCellSwappable())
            return false;

        // A tile decides for itself, and NotAcceptingTiles matters only while the cell is empty.
        return cell.HasTile() ? cell.Tile.IsNoneOf(TileState.NotSwappable) : cell.IsNoneOf(CellState.NotAcceptingTiles);
    }

    public static bool IsSwapAllowedBetween(this Grid grid, Coords first, Coords second) =>
        first != second && !grid.HasWallBetween(first, second);

    private static bool IsFallBlocked(Grid grid, Coords source, Coords target)
    {
        // Checks every step down: from y 5 to y 3 it tests 5 to 4 and then 4 to 3. The hive test
        // looks at the cell being entered, so the target is included and the source is not. A
        // target that is not lower gives false.
        for (int y = source.Y; y > target.Y; y--)
        {
            Coords below = new(source.X, y - 1);
            if (grid.HasWallBetween(new Coords(source.X, y), below) || grid.HasStateAt(below.X, below.Y, TileState.HiveMod))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The tile may drop in its own column before it moves sideways, so one row open towards the
    /// target column can be enough. From (2, 5) to (3, 3) rows 5 and 4 are tested. A row walled
    /// both sideways and below blocks at once. If the target is not lower, no row is tested and the
    /// route counts as blocked.
    /// </summary>
    private static bool IsSlideBlocked(Grid grid, Coords source, Coords target)
    {
        bool isSideOpen = false;
        for (int y = source.Y; y > target.Y; y--)
        {
            Coords current = new(source.X, y);
            bool isSideWalled = grid.HasWallBetween(current, new Coords(target.X, y));
            if (isSideWalled && grid.HasWallBetween(current, new Coords(source.X, y - 1)))
                return true;

            isSideOpen |= !isSideWalled;
        }

        return !isSideOpen;
    }

    /// <summary>
    /// The result speaks for the first cell only; the second may be null even when this returns
    /// true.
    /// </summary>
    private static bool TryGetPair(this Grid grid, Coords coords, CardinalDirections direction, out Cell? first, out Cell? second)
    {
        second = grid.GetCell(coords.GoSingleCardinalDirection(direction));
        return grid.TryGetCell(coords, out first);
    }
}
