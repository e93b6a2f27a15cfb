/*
 * Checks to which side rockets and propellers curve, by calling the static calculations directly
 * with coordinates on a board nine cells wide. No stage or effect object is needed.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Effects.Flights;

namespace Tilewind.Tests.Match3.Render.Effects;

public class FlightTests
{
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(8, 8, false)]
    [InlineData(4, 4, true)]
    [InlineData(4, 2, false)]
    [InlineData(8, 8.5f, true)]
    public void Rockets_bend_towards_their_target_and_from_the_edges_inwards(float from, float to, bool isRight) =>
        Assert.Equal(isRight, FireWorksFlightEffect.BendsRight(new(from, 1), new(to, 5), boardWidth: 9, edge: 0.5f));

    /// <summary>
    /// The sign is relative to the heading. From column 1, a target in row 2 gives 1 and one in row
    /// 6 gives -1, because the side that faces the board changes with the direction of flight.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 2, 1)]
    [InlineData(1, 3, 6, -1)]
    [InlineData(7, 7, 2, -1)]
    [InlineData(7, 7, 6, 1)]
    public void Propellers_beside_an_edge_bend_over_the_board(int from, int toX, int toY, int side)
    {
        var determiner = new TrajectoryMultiplierDeterminer(MakeGrid());
        Assert.Equal(side, PropellerFlightEffect.GetPerpPercentDeterminer(new Coords(from, 4), new Coords(toX, toY), determiner));
    }

    [Fact]
    public void Propellers_from_one_cell_take_turns_in_the_side_to_which_they_bend()
    {
        var determiner = new TrajectoryMultiplierDeterminer(MakeGrid());
        // The dictionary carries the last side from call to call; with a fresh one each time, the
        // turns 1, -1, 1 couldn't come about.
        Dictionary<Coords, int> sides = [];
        int[] bends =
        [
            .. Enumerable.Range(0, 3).Select(_ =>
                PropellerFlightEffect.GetPerpPercentDeterminer(new Coords(1, 1), new Coords(7, 7), determiner, sides)),
        ];

        Assert.Equal([1, -1, 1], bends);
    }

    private static Grid MakeGrid() => Boards.Of([.. Enumerable.Repeat(".........", 9)]);
}
