/*
 * Checks the arithmetic of places and directions that the board relies on: reading coordinates
 * from text, ordering them, reversing direction masks, measuring straight distances and keeping
 * them in an ordered set. The tests work on plain values and need no board.
 */
using Tilewind.Match3.Model.Boards;
using static Tilewind.Match3.Model.Boards.CardinalDirections;

namespace Tilewind.Tests.Match3.Model;

public class CoordsTests
{
    /// <summary>
    /// Brackets and blanks are optional. On failure the out value is [0,0], which is also a real
    /// place, so callers have to look at the returned flag.
    /// </summary>
    [Theory]
    [InlineData("[3,4]", true, 3, 4)]
    [InlineData("3, 4", true, 3, 4)]
    [InlineData("3,4,5", false, 0, 0)]
    [InlineData("[3,x]", false, 0, 0)]
    public void Coords_are_read_from_text(string text, bool isRead, int x, int y)
    {
        Assert.Equal(isRead, Coords.StringToCoords(text, out Coords coords));
        Assert.Equal(new Coords(x, y), coords);
    }

    [Fact]
    public void Rows_come_before_columns()
    {
        // The row decides first, so column 3 in row 1 comes before column 0 in row 2.
        Assert.True(new Coords(3, 1) < new Coords(0, 2));
        Assert.Equal(1, new Coords(1, 2).CompareTo(new Coords(0, 2)));
    }

    [Theory]
    [InlineData(N_S, N_S)]
    [InlineData(NE, SW)]
    [InlineData(N | E, S | W)]
    [InlineData(NW, SE)]
    public void Every_direction_of_a_mask_is_reversed(CardinalDirections mask, CardinalDirections reversed) =>
        Assert.Equal(reversed, mask.Reversed());

    /// <summary>
    /// From [1,4] to [1,1] it is 4 - 1 = 3 steps south. The start itself and a diagonal neighbour
    /// both count as not found, with no direction and zero steps.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true, S, 3)]
    [InlineData(4, 4, true, E, 3)]
    [InlineData(1, 4, false, None, 0)]
    [InlineData(2, 5, false, None, 0)]
    public void Only_places_on_one_line_have_a_distance(int x, int y, bool isFound, CardinalDirections way, int steps)
    {
        Coords start = new(1, 4);

        bool found = CardinalDirectionsHelper.GetDistanceAndDirrection(
            start,
            new Coords(x, y),
            out CardinalDirections direction,
            out int distance);

        Assert.Equal((isFound, way, steps), (found, direction, distance));
    }

    [Fact]
    public void A_set_keeps_the_order_and_knows_places_off_the_board()
    {
        CoordsSet set = new(new Coords(10, 10), Coords.OutOfGrid, new Coords(0, 0), new Coords(10, 10));

        // The place was given twice but is held once, so one removal is enough for the later Add
        // to succeed, and it then stands at the end.
        Assert.True(set.Remove(new Coords(10, 10)));
        Assert.False(set.Add(Coords.OutOfGrid));
        Assert.True(set.Add(new Coords(10, 10)));
        Assert.Equal([Coords.OutOfGrid, new Coords(0, 0), new Coords(10, 10)], set);
    }
}
