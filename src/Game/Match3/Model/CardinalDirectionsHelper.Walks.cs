namespace Tilewind.Match3.Model;

public static partial class CardinalDirectionsHelper
{
    /// <summary>Whether falling tiles land on a cell; whether it is taken is not looked at.</summary>
    public static bool FreeCoordsToMove(Grid grid, Coords coords)
    {
        if (!grid.TryGetCell(coords, out Cell? cell))
            return false;

        Cell mainCell = cell.GetMainCellReference(out _);
        bool isWater = mainCell.IsAnyOf(CellState.Water | CellState.FlagEnd);
        return !isWater || (mainCell.Tile is { } tile && tile.IsBlocker() && tile.Speciality != TileSpeciality.Gondola);
    }

    /// <summary>The first place below where tiles land, and how many are passed over; row -1 when there is none.</summary>
    public static Coords GoSouthDirectionExtruded(this Coords coords, Grid grid, out int jumpingThroughGapSize)
    {
        jumpingThroughGapSize = 0;
        for (int y = coords.Y - 1; y >= 0; y--)
        {
            Coords below = new(coords.X, y);
            if (FreeCoordsToMove(grid, below))
                return below;

            jumpingThroughGapSize++;
        }

        jumpingThroughGapSize = 0;
        return new Coords(coords.X, -1);
    }

    /// <summary>The first place above where tiles land; the row above the board when there is none.</summary>
    public static Coords GoNorthDirectionExtruded(this Coords coords, Grid grid)
    {
        Coords above = new(coords.X, coords.Y + 1);
        while (above.Y < grid.Height && !FreeCoordsToMove(grid, above))
            above = new Coords(above.X, above.Y + 1);

        return new Coords(coords.X, Math.Min(above.Y, grid.Height));
    }

    /// <summary>The diagonal neighbour, or what tiles reach below it; off the board when they land nowhere.</summary>
    public static Coords GoDiagDirectionExtruded(this Coords coords, Grid grid, CardinalDirections direction)
    {
        Coords next = coords.GoSingleCardinalDirection(direction);
        while (!grid.IsOutsideGridBounds(next.X, next.Y) && !FreeCoordsToMove(grid, next))
            next = new Coords(next.X, next.Y - 1);

        return next;
    }

    /// <summary>The places from the start, which is included, to the edge of the board.</summary>
    public static List<Coords> GetCoordsInDirection(int startX, int startY, CardinalDirections direction, Grid grid)
    {
        CheckForSingleCardinalDirection(direction);
        direction.ToXY(out int stepX, out int stepY);

        List<Coords> line = [];
        for (int x = startX, y = startY; !grid.IsOutsideGridBounds(x, y); x += stepX, y += stepY)
            line.Add(new Coords(x, y));

        return line;
    }
}
