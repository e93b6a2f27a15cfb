using System.Collections.Immutable;
using System.Numerics;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class CardinalDirectionsHelper
{
    private static readonly ImmutableArray<CardinalDirections> s_straight =
        [CardinalDirections.N, CardinalDirections.E, CardinalDirections.W, CardinalDirections.S];

    public static void CheckForSingleCardinalDirection(CardinalDirections d)
    {
        if (d == CardinalDirections.None)
            throw new ArgumentException("[CardinalDirections]: Empty CardinalDirections");

        if (!BitOperations.IsPow2((int)d))
            throw new ArgumentException("[CardinalDirections]: CardinalDirections has more than one direction");
    }

    /// <summary>North, east, west and south: the order in which a cell's neighbours are visited.</summary>
    public static ImmutableArray<CardinalDirections> GetAllStraight() => s_straight;

    public static Vector2 ToVector2(this CardinalDirections cd)
    {
        if (!IsNoneOrSingle(cd))
            throw new ArgumentOutOfRangeException(nameof(cd), cd, null);

        cd.ToXY(out int x, out int y);
        return new Vector2(x, y);
    }

    /// <summary>Converts a direction into a one-cell offset; zero for no direction and for several at once.</summary>
    public static void ToXY(this CardinalDirections cd, out int x, out int y)
    {
        (x, y) = cd switch
        {
            CardinalDirections.N => (0, 1),
            CardinalDirections.NE => (1, 1),
            CardinalDirections.E => (1, 0),
            CardinalDirections.SE => (1, -1),
            CardinalDirections.S => (0, -1),
            CardinalDirections.SW => (-1, -1),
            CardinalDirections.W => (-1, 0),
            CardinalDirections.NW => (-1, 1),
            _ => (0, 0),
        };
    }

    public static Coords GoSingleCardinalDirection(this Coords coords, CardinalDirections cardinalDirections, int distance = 1)
    {
        cardinalDirections.ToXY(out int x, out int y);
        if (x == 0 && y == 0 && cardinalDirections != CardinalDirections.None)
            throw new ArgumentOutOfRangeException(nameof(cardinalDirections), cardinalDirections, null);

        return new Coords(coords.X + (distance * x), coords.Y + (distance * y));
    }

    public static bool Contains(this CardinalDirections mask, CardinalDirections single) => (mask & single) == single;

    public static bool IsAnyOf(this CardinalDirections mask, CardinalDirections single) => (mask & single) != 0;

    /// <summary>The opposite of every direction in the mask.</summary>
    public static CardinalDirections Reversed(this CardinalDirections mask)
    {
        if (mask == CardinalDirections.None)
            throw new ArgumentException("[CardinalDirections]: Empty CardinalDirections");

        return (CardinalDirections)((((int)mask << 4) & 0xFF) | (((int)mask >> 4) & 0x0F));
    }

    /// <summary>The diagonal between two straight directions.</summary>
    public static CardinalDirections Join(CardinalDirections first, CardinalDirections second)
    {
        if (first == second)
            throw new ArgumentException("[CardinalDirections]: Two simple directions are equal!");

        return (first | second) switch
        {
            CardinalDirections.N | CardinalDirections.E => CardinalDirections.NE,
            CardinalDirections.N | CardinalDirections.W => CardinalDirections.NW,
            CardinalDirections.S | CardinalDirections.E => CardinalDirections.SE,
            CardinalDirections.S | CardinalDirections.W => CardinalDirections.SW,
            _ => throw new ArgumentException(
                $"[CardinalDirections]: Can't join this two simple directions - {first} and {second}"),
        };
    }

    public static void DecomposeToHorVer(this CardinalDirections diag, out CardinalDirections hor, out CardinalDirections ver)
    {
        (hor, ver) = diag switch
        {
            CardinalDirections.NE => (CardinalDirections.E, CardinalDirections.N),
            CardinalDirections.SE => (CardinalDirections.E, CardinalDirections.S),
            CardinalDirections.SW => (CardinalDirections.W, CardinalDirections.S),
            CardinalDirections.NW => (CardinalDirections.W, CardinalDirections.N),
            _ => throw new ArgumentException($"{diag} is not diag"),
        };
    }

    /// <summary>The single directions of a mask, clockwise from north.</summary>
    public static SingleDirections SplitIntoSingleDirections(this CardinalDirections mask) => new(mask);

    public static SimplifiedDirections GetSimplifiedDirections(this CardinalDirections cardinalDirections) =>
        cardinalDirections switch
        {
            CardinalDirections.N or CardinalDirections.S => SimplifiedDirections.Vertical,
            CardinalDirections.E or CardinalDirections.W => SimplifiedDirections.Horizontal,
            CardinalDirections.NE or CardinalDirections.SW => SimplifiedDirections.DiagonalNEToSW,
            CardinalDirections.SE or CardinalDirections.NW => SimplifiedDirections.DiagonalNWToSE,
            _ => throw new ArgumentOutOfRangeException(nameof(cardinalDirections), cardinalDirections, null),
        };

    private static bool IsNoneOrSingle(CardinalDirections cd) => (cd & (cd - 1)) == 0 && (int)cd is >= 0 and <= 128;

    /// <summary>
    /// Returns the direction to the second cell: diagonal unless both share a row or column, and none if they are equal.
    /// </summary>
    public static CardinalDirections GetCardinalDirectionFromCoords(Coords first, Coords second) =>
        (Math.Sign(second.X - first.X), Math.Sign(second.Y - first.Y)) switch
        {
            (0, 1) => CardinalDirections.N,
            (1, 1) => CardinalDirections.NE,
            (1, 0) => CardinalDirections.E,
            (1, -1) => CardinalDirections.SE,
            (0, -1) => CardinalDirections.S,
            (-1, -1) => CardinalDirections.SW,
            (-1, 0) => CardinalDirections.W,
            (-1, 1) => CardinalDirections.NW,
            _ => CardinalDirections.None,
        };

    public static CardinalDirections GetCardinalDirectionInSameLineFromCoords(Coords first, Coords second)
    {
        if (first.X == second.X)
            return second.Y > first.Y ? CardinalDirections.N : CardinalDirections.S;

        if (first.Y == second.Y)
            return second.X > first.X ? CardinalDirections.E : CardinalDirections.W;

        throw new ArgumentException($"[CardinalDirections]: Cells are not on the same line {first} and {second}");
    }

    /// <summary>
    /// Finds the straight direction and distance between two cells. Returns false if there is none or they are equal.
    /// </summary>
    public static bool GetDistanceAndDirrection(Coords first, Coords second, out CardinalDirections direction, out int distance)
    {
        direction = CardinalDirections.None;
        distance = 0;
        if (first == second || (first.X != second.X && first.Y != second.Y))
            return false;

        direction = GetCardinalDirectionInSameLineFromCoords(first, second);
        distance = Math.Abs(first.X - second.X) + Math.Abs(first.Y - second.Y);
        return true;
    }

    /// <summary>Fills the buffer with the eight neighbours in the order S, SW, W, NW, N, NE, E, SE.</summary>
    public static void PopulateNeighborCoords(Span<Coords> output, int x, int y)
    {
        output[0] = new Coords(x, y - 1);
        output[1] = new Coords(x - 1, y - 1);
        output[2] = new Coords(x - 1, y);
        output[3] = new Coords(x - 1, y + 1);
        output[4] = new Coords(x, y + 1);
        output[5] = new Coords(x + 1, y + 1);
        output[6] = new Coords(x + 1, y);
        output[7] = new Coords(x + 1, y - 1);
    }

    /// <summary>
    /// Extracts the four straight neighbours from eight flags in the order of <see cref="PopulateNeighborCoords"/>.
    /// </summary>
    public static (bool South, bool West, bool North, bool East) GetCardinalFlags(ReadOnlySpan<bool> flags) =>
        (flags[0], flags[2], flags[4], flags[6]);

    /// <summary>Whether falling tiles land on a cell; whether it is taken is not looked at.</summary>
    public static bool FreeCoordsToMove(Grid grid, Coords coords)
    {
        if (!grid.TryGetCell(coords, out Cell? cell))
            return false;

        Cell mainCell = cell.GetMainCellReference(out _);
        bool isWater = mainCell.IsAnyOf(CellState.Water | CellState.FlagEnd);
        return !isWater || (mainCell.Tile is { } tile && tile.IsBlocker() && tile.Speciality != TileSpeciality.Gondola);
    }

    /// <summary>
    /// Returns the first cell below on which tiles can land, and the number of cells skipped. The row is -1 if there is none.
    /// </summary>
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

    /// <summary>Returns the first cell above on which tiles can land, or the row above the board if there is none.</summary>
    public static Coords GoNorthDirectionExtruded(this Coords coords, Grid grid)
    {
        Coords above = new(coords.X, coords.Y + 1);
        while (above.Y < grid.Height && !FreeCoordsToMove(grid, above))
            above = new Coords(above.X, above.Y + 1);

        return new Coords(coords.X, Math.Min(above.Y, grid.Height));
    }

    /// <summary>
    /// Returns the diagonal neighbour, or the cell below it that tiles reach. It is off the board if they land nowhere.
    /// </summary>
    public static Coords GoDiagDirectionExtruded(this Coords coords, Grid grid, CardinalDirections direction)
    {
        Coords next = coords.GoSingleCardinalDirection(direction);
        while (!grid.IsOutsideGridBounds(next.X, next.Y) && !FreeCoordsToMove(grid, next))
            next = new Coords(next.X, next.Y - 1);

        return next;
    }

    /// <summary>Enumerates the coordinates from the start, inclusive, to the edge of the board.</summary>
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
