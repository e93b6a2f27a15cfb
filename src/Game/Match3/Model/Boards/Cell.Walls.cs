/*
 * Tracks which sides of a cell are walled, each sort of wall being held both as a flag in State
 * and as an object with the details. Adding a wall sets both, and taking the last side away goes
 * through Remove, which clears the flag and drops the object. HasAnyWall uses an object only while
 * its flag is set, so the two must change together. Destructible walls have a layer count for each
 * side instead of a direction mask.
 */
namespace Tilewind.Match3.Model.Boards;

// The walls on the cell's four sides.
public sealed partial class Cell
{
    public CellWalls? Walls { get; internal set; }

    public CellWalls? InvisibleWalls { get; internal set; }

    public DestructibleWalls? DestructibleWalls { get; set; }

    public void AddWall(CardinalDirections direction)
    {
        Walls ??= new CellWalls();
        Walls.Directions |= direction;
        Add(CellState.Wall);
    }

    public void AddInvisibleWall(CardinalDirections direction)
    {
        InvisibleWalls ??= new CellWalls();
        InvisibleWalls.Directions |= direction;
        Add(CellState.InvisibleWall);
    }

    public void RemoveWall(CardinalDirections direction)
    {
        if (Walls is null)
            return;

        Walls.Directions &= ~direction;
        // With two sides walled, taking one leaves the mask non-zero and the flag set; only when
        // the second goes does Remove run and set Walls to null.
        if (Walls.Directions == CardinalDirections.None)
            Remove(CellState.Wall);
    }

    public void RemoveInvisibleWall(CardinalDirections direction)
    {
        if (InvisibleWalls is null)
            return;

        InvisibleWalls.Directions &= ~direction;
        if (InvisibleWalls.Directions == CardinalDirections.None)
            Remove(CellState.InvisibleWall);
    }

    /// <summary>Whether a wall of any sort stands on one of the sides.</summary>
    public bool HasAnyWall(CardinalDirections direction)
    {
        const CellState AnyWall = CellState.Wall | CellState.InvisibleWall | CellState.DestructibleWall;
        if (IsNoneOf(AnyWall))
            return false;

        if (IsAnyOf(CellState.Wall) && Walls is not null && Walls.Directions.IsAnyOf(direction))
            return true;

        if (IsAnyOf(CellState.InvisibleWall) && InvisibleWalls is not null && InvisibleWalls.Directions.IsAnyOf(direction))
            return true;

        // A side whose destructible wall is null or down to a Count of 0 is open, even while the
        // flag remains for other sides.
        return IsAnyOf(CellState.DestructibleWall)
            && DestructibleWalls?.DestructibleWall?[DestructibleWalls.CardinalToIndex(direction)] is { Count: > 0 };
    }

    /// <summary>Whether a wall stands on the side that faces the other place.</summary>
    public bool HasWallTo(Coords coords) =>
        HasAnyWall(CardinalDirectionsHelper.GetCardinalDirectionFromCoords(Coords, coords));

    public bool HasDestructibleWall() => GetDestructibleWallCount() > 0;

    /// <summary>The layers of all destructible walls together.</summary>
    public int GetDestructibleWallCount()
    {
        if (DestructibleWalls?.DestructibleWall is not { } walls)
            return 0;

        int count = 0;
        // A null entry adds nothing, so counts of 2, null and 1 give 3.
        foreach (DestructibleWall? wall in walls)
            count += wall?.Count ?? 0;

        return count;
    }
}
