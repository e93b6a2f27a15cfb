/*
 * Puts walls on a cell, takes them off and tells whether a side is walled. The sides are bits of a
 * mask in an object made with the first wall, while a flag in the cell's State tells whether that
 * sort of wall exists at all. HasAnyWall reads the flag before the object, so code that changes
 * one has to change the other. HasWallTo turns another place into a side and leaves the answer to
 * HasAnyWall.
 */
namespace Tilewind.Match3.Model.Boards;

/// <summary>The walls on the four sides of a cell.</summary>
public static class CellSides
{
    public static void AddWall(this Cell cell, CardinalDirections direction)
    {
        cell.Walls ??= new CellWalls();
        // Sides already walled stay in the mask, and adding the same side twice changes nothing.
        cell.Walls.Directions |= direction;
        cell.Add(CellState.Wall);
    }

    public static void AddInvisibleWall(this Cell cell, CardinalDirections direction)
    {
        cell.InvisibleWalls ??= new CellWalls();
        cell.InvisibleWalls.Directions |= direction;
        cell.Add(CellState.InvisibleWall);
    }

    public static void RemoveWall(this Cell cell, CardinalDirections direction)
    {
        if (cell.Walls is null)
            return;

        cell.Walls.Directions &= ~direction;
        // The flag stands for all sides together, so it goes only with the last one. Remove then
        // sets Walls to null, and the next AddWall starts a new object.
        if (cell.Walls.Directions == CardinalDirections.None)
            cell.Remove(CellState.Wall);
    }

    public static void RemoveInvisibleWall(this Cell cell, CardinalDirections direction)
    {
        if (cell.InvisibleWalls is null)
            return;

        cell.InvisibleWalls.Directions &= ~direction;
        if (cell.InvisibleWalls.Directions == CardinalDirections.None)
            cell.Remove(CellState.InvisibleWall);
    }

    /// <summary>Whether a wall of any sort stands on one of the sides.</summary>
    public static bool HasAnyWall(this Cell cell, CardinalDirections direction)
    {
        const CellState AnyWall = CellState.Wall | CellState.InvisibleWall | CellState.DestructibleWall;
        if (cell.IsNoneOf(AnyWall))
            return false;

        if (cell.IsAnyOf(CellState.Wall) && cell.Walls is not null && cell.Walls.Directions.IsAnyOf(direction))
            return true;

        if (cell.IsAnyOf(CellState.InvisibleWall)
            && cell.InvisibleWalls is not null
            && cell.InvisibleWalls.Directions.IsAnyOf(direction))
            return true;

        // Destructible walls are stored by side, so the direction becomes an index here. A missing
        // wall or one with a Count of 0 gives false.
        return cell.IsAnyOf(CellState.DestructibleWall)
            && cell.DestructibleWalls?.DestructibleWall?[DestructibleWalls.CardinalToIndex(direction)] is { Count: > 0 };
    }

    /// <summary>Whether a wall stands on the side that faces the other place.</summary>
    public static bool HasWallTo(this Cell cell, Coords coords) =>
        cell.HasAnyWall(CardinalDirectionsHelper.GetCardinalDirectionFromCoords(cell.Coords, coords));

    public static bool HasDestructibleWall(this Cell cell) => cell.GetDestructibleWallCount() > 0;

    /// <summary>The layers of all destructible walls together.</summary>
    public static int GetDestructibleWallCount(this Cell cell)
    {
        // Goes by the wall objects and not by the flag; without them the count is 0.
        if (cell.DestructibleWalls?.DestructibleWall is not { } walls)
            return 0;

        int count = 0;
        foreach (DestructibleWall? wall in walls)
            count += wall?.Count ?? 0;

        return count;
    }
}
