/*
 * Runs the path finder on a small map of nine places and checks the ways it finds, then walks a
 * Path by hand. ReadMap turns the text map into Place objects and joins them, Graph gives the
 * finder their number, and OneAStep makes each step cost 1, so costs can be read off as step
 * counts. The finder needs SetGraph before a search.
 */
using Tilewind.Core.Paths;

namespace Tilewind.Tests.Core.Paths;

public class DijkstraPathFinderTests
{
    // Letters are places, digits heights; each place is joined to the next ones in the same row and column.
    private static readonly string[] s_map =
    [
        "a0 b0 c0",
        "d0 e1 f0",
        "g0 h0 i0",
    ];

    /// <summary>
    /// From d to f the straight way leads over e, which is higher, and the lower one over h, which
    /// the callback blocks; what is left is d, a, b, c, f with cost 4. Heights stop the way down
    /// from e as well as the way up to it, unless the search is forced. A way from a place to
    /// itself is useful and costs nothing.
    /// </summary>
    [Theory]
    [InlineData('a', 'b', false, "ab")]
    [InlineData('a', 'a', false, "a")]
    [InlineData('d', 'f', false, "dabcf")]
    [InlineData('a', 'e', false, "")]
    [InlineData('e', 'd', false, "")]
    [InlineData('e', 'd', true, "ed")]
    public void Goes_round_heights_and_walls(char from, char to, bool forced, string expected)
    {
        Place[] places = ReadMap();
        DijkstraPathFinder<Place> finder = new(new OneAStep());
        finder.SetGraph(new Graph(places.Length));

        // The lower way is walled off.
        Path<Place> path = finder.FindPathToDestination(
            Find(places, from),
            Find(places, to),
            forced,
            (_, next) => next.Name == 'h' ? PassibilityType.AbsoluteObstacle : PassibilityType.Ok);

        Assert.Equal(expected, string.Concat(path.Vertices.Select(place => place.Name)));
        Assert.Equal(expected.Length > 0, path.Useful);
        // An empty path has cost 0; without Math.Max the expected value would be -1.
        Assert.Equal(Math.Max(0, expected.Length - 1), path.TotalCost);
    }

    [Fact]
    public void Chooses_among_the_nearest_targets()
    {
        Place[] places = ReadMap();
        // With [1, 1] the finder does step from e, of height 1, to places of height 0, though the
        // search isn't forced.
        DijkstraPathFinder<Place> finder = new([1, 1], new OneAStep());
        finder.SetGraph(new Graph(places.Length));

        HashSet<char> reached = [];
        // All four corners are equally near, and any of them may be picked. If the picks are even,
        // fifty rounds miss a corner only about twice in a million runs.
        for (int i = 0; i < 50; i++)
        {
            Path<Place> path =
                finder.FindPathWithCondition(Find(places, 'e'), place => "acgi".Contains(place.Name), forced: false);
            // A way such as e, b, a has Count 2, so Count tells steps, not places.
            Assert.Equal(2, path.Count);
            reached.Add(path.Vertices.Last().Name);
        }

        Assert.Equal("acgi", string.Concat(reached.Order()));
        Assert.False(finder.FindPathWithCondition(places[0], place => place.Name == 'x', forced: false).Useful);
    }

    [Fact]
    public void Path_is_walked_once()
    {
        // The number beside a place is the cost of leaving it: at b, CurrentCost is the 3 given
        // with a. Stepping past c returns false, clears Current and makes the path useless for a
        // second walk.
        Path<string> path = new([new("a", 3), new("b", 4), new("c", 0)]);

        Assert.True(path.Next());
        Assert.Equal(("b", 3), (path.Current, path.CurrentCost));
        Assert.True(path.Next());
        Assert.False(path.Next());
        Assert.Equal((null, false), (path.Current, path.Useful));
    }

    private static Place Find(Place[] places, char name) => places.Single(place => place.Name == name);

    private static Place[] ReadMap()
    {
        // "e1" in the second row and column becomes name e, height 1, x 1, y 1.
        Place[] places =
            [.. s_map.SelectMany((row, y) => row.Split(' ').Select((text, x) => new Place(text[0], text[1] - '0', x, y)))];
        // Joining needs a second pass, since a place can be linked only when all places exist. A
        // distance of 1 in x and y together leaves out diagonals and the place itself.
        foreach (Place place in places)
            place.Joined.AddRange(places.Where(other => Math.Abs(other.X - place.X) + Math.Abs(other.Y - place.Y) == 1));

        return places;
    }

    private sealed class Place(char name, int height, int x, int y) : IVertex
    {
        public char Name => name;

        public int X => x;

        public int Y => y;

        public List<IVertex> Joined { get; } = [];

        /// <summary>
        /// The finder sees the height of the map as the vertex's priority.
        /// </summary>
        public int Priority => height;

        public IEnumerable<IVertex> Neighbors => Joined;

        public bool IsNeighbor(IVertex neighbor) => Joined.Contains(neighbor);
    }

    private sealed record Graph(int Size) : IGraph;

    private sealed class OneAStep : IMovementCostCalculator<Place>
    {
        public long Calculate(Place from, Place to) => 1;
    }
}
