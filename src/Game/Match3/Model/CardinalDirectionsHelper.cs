/*
 * Turns direction flags into steps on the board and works on the flags themselves: checking,
 * reversing, joining and splitting them. ToXY holds the table of steps, in which y grows to the
 * north; ToVector2, GoSingleCardinalDirection and the walk in GetCoordsInDirection take their
 * steps from it. That table answers (0, 0) for a mask of several directions, so these three check
 * the mask themselves. No mutable state is kept, and calls need no order.
 */
using System.Collections.Immutable;
using System.Numerics;

namespace Tilewind.Match3.Model;

public static partial class CardinalDirectionsHelper
{
    /// <summary>
    /// The order is not clockwise: west comes before south. AddNeighbours in GoalItems visits cells
    /// in this order. The array is immutable, so the same one can be handed to every caller.
    /// </summary>
    private static readonly ImmutableArray<CardinalDirections> s_straight =
        [CardinalDirections.N, CardinalDirections.E, CardinalDirections.W, CardinalDirections.S];

    public static void CheckForSingleCardinalDirection(CardinalDirections d)
    {
        // The test below would refuse 0 too, but with a message that blames several directions.
        if (d == CardinalDirections.None)
            throw new ArgumentException("[CardinalDirections]: Empty CardinalDirections");

        // Exactly one bit may be set: 4 passes, 5 (4 + 1) throws.
        if (!BitOperations.IsPow2((int)d))
            throw new ArgumentException("[CardinalDirections]: CardinalDirections has more than one direction");
    }

    /// <summary>North, east, west and south: the order in which a cell's neighbours are visited.</summary>
    public static ImmutableArray<CardinalDirections> GetAllStraight() => s_straight;

    public static Vector2 ToVector2(this CardinalDirections cd)
    {
        // Without this check a mask such as N and E together would quietly become the zero vector.
        // None passes and does give (0, 0).
        if (!IsNoneOrSingle(cd))
            throw new ArgumentOutOfRangeException(nameof(cd), cd, null);

        cd.ToXY(out int x, out int y);
        return new Vector2(x, y);
    }

    /// <summary>One step in a direction; none for no direction and for several at once.</summary>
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

    /// <summary>
    /// Multiplies the step by the distance: from (3, 4), NE with distance 2 gives (5, 6), and a
    /// negative distance goes the opposite way. The bounds of the board are not looked at, so
    /// callers such as AddNeighbours test the result.
    /// </summary>
    public static Coords GoSingleCardinalDirection(this Coords coords, CardinalDirections cardinalDirections, int distance = 1)
    {
        cardinalDirections.ToXY(out int x, out int y);
        // A zero step comes either from None, which returns the start unchanged, or from a value
        // that ToXY has no single step for, which throws.
        if (x == 0 && y == 0 && cardinalDirections != CardinalDirections.None)
            throw new ArgumentOutOfRangeException(nameof(cardinalDirections), cardinalDirections, null);

        return new Coords(coords.X + (distance * x), coords.Y + (distance * y));
    }

    /// <summary>
    /// Needs all bits of the second mask, so None counts as contained in every mask.
    /// </summary>
    public static bool Contains(this CardinalDirections mask, CardinalDirections single) => (mask & single) == single;

    /// <summary>
    /// One shared bit is enough, so None never matches.
    /// </summary>
    public static bool IsAnyOf(this CardinalDirections mask, CardinalDirections single) => (mask & single) != 0;

    /// <summary>The opposite of every direction in the mask.</summary>
    public static CardinalDirections Reversed(this CardinalDirections mask)
    {
        if (mask == CardinalDirections.None)
            throw new ArgumentException("[CardinalDirections]: Empty CardinalDirections");

        // Opposite directions lie four bits apart, so the two halves of the byte change places:
        // 0x81 gives 0x10 from the left shift and 0x08 from the right one, together 0x18. The
        // first mask drops what the shift pushes beyond bit 7.
        return (CardinalDirections)((((int)mask << 4) & 0xFF) | (((int)mask >> 4) & 0x0F));
    }

    /// <summary>The diagonal between two straight directions.</summary>
    public static CardinalDirections Join(CardinalDirections first, CardinalDirections second)
    {
        if (first == second)
            throw new ArgumentException("[CardinalDirections]: Two simple directions are equal!");

        // Combining with OR makes the order of the arguments irrelevant. Opposites such as N and S
        // have no diagonal between them and throw.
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

    /// <summary>
    /// Undoes Join: joining hor and ver gives the same diagonal back. Straight directions, None and
    /// masks of several directions throw.
    /// </summary>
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

    /// <summary>
    /// A direction and its opposite share an axis, so the result is the same after Reversed. None
    /// and masks of several directions throw.
    /// </summary>
    public static SimplifiedDirections GetSimplifiedDirections(this CardinalDirections cardinalDirections) =>
        cardinalDirections switch
        {
            CardinalDirections.N or CardinalDirections.S => SimplifiedDirections.Vertical,
            CardinalDirections.E or CardinalDirections.W => SimplifiedDirections.Horizontal,
            CardinalDirections.NE or CardinalDirections.SW => SimplifiedDirections.DiagonalNEToSW,
            CardinalDirections.SE or CardinalDirections.NW => SimplifiedDirections.DiagonalNWToSE,
            _ => throw new ArgumentOutOfRangeException(nameof(cardinalDirections), cardinalDirections, null),
        };

    /// <summary>
    /// The AND clears the lowest set bit, so it leaves 0 when at most one bit is set: 8 &amp; 7 is
    /// 0, but 6 &amp; 5 is 4. The range then shuts out single bits above 128, such as 256.
    /// </summary>
    private static bool IsNoneOrSingle(CardinalDirections cd) => (cd & (cd - 1)) == 0 && (int)cd is >= 0 and <= 128;
}
