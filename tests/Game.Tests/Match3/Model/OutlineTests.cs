/*
 * Builds the outline of small boards and compares each edge cell by its four quarter states, which
 * Describe turns into text with "-" for a quarter without a frame.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Outline;

namespace Tilewind.Tests.Match3.Model;

public class OutlineTests
{
    [Fact]
    public void A_frame_goes_around_a_single_cell()
    {
        Edge[] edges = [.. new GridPerimeterData(Boards.Of(".")).Edges];

        Assert.Equal(
            "[-1,-1] [-1,0] [-1,1] [0,-1] [0,1] [1,-1] [1,0] [1,1]",
            string.Join(' ', edges.Select(edge => edge.Coords)));
        // Edges are sorted by x and then y, so index 0 is the diagonal neighbour [-1,-1], with one
        // corner, and index 3 is [0,-1], directly below, with two faces.
        Assert.Equal(["-", "-", "Corner 90", "-"], Describe(edges[0]));
        Assert.Equal(["-", "Face 180", "Face 180", "-"], Describe(edges[3]));
    }

    [Fact]
    public void A_hole_is_rounded_on_all_sides()
    {
        Edge hole = new GridPerimeterData(Boards.Of("...", ". .", "...")).Edges.Single(edge => edge.Coords == new Coords(1, 1));

        Assert.Equal(["Recess 270", "Recess 180", "Recess 90", "Recess 0"], Describe(hole));
        Assert.Empty(new GridPerimeterData(new Grid(3, 3, 0)).Edges);
    }

    private static IEnumerable<string> Describe(Edge edge) =>
        edge.States.Select(state => state is null ? "-" : $"{state.QuarterType} {state.Angle}");
}
