namespace Tilewind.Match3.Model;

public static partial class CardinalDirectionsHelper
{
    /// <summary>The direction towards the second place, diagonal unless both share a line; none for one and the same.</summary>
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

    /// <summary>The straight way from one place to another; false when there is none or they are the same.</summary>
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

    /// <summary>Fills eight places with the neighbours S, SW, W, NW, N, NE, E and SE.</summary>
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

    /// <summary>Which straight neighbours are there, of eight in the order of <see cref="PopulateNeighborCoords"/>.</summary>
    public static (bool South, bool West, bool North, bool East) GetCardinalFlags(ReadOnlySpan<bool> flags) =>
        (flags[0], flags[2], flags[4], flags[6]);
}
