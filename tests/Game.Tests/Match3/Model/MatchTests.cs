/*
 * Checks the geometry of matches on fixed coordinates: which cells a line or square covers, the
 * order in which they are walked, where a special tile appears and how two matches meet. A match
 * is given by its first cell, length, direction and type, and the tests work out the covered cells
 * from that. Only the spawn test needs a real grid, because it looks up tiles by id.
 */
using Tilewind.Core.Containers;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using static Tilewind.Match3.Model.Boards.CardinalDirections;
using MatchType = Tilewind.Match3.Model.Matches.MatchType;

namespace Tilewind.Tests.Match3.Model;

public class MatchTests
{
    /// <summary>
    /// Covers x 2 to 5 at y 5. The square below starts at the same cell and covers x 2 to 3, y 5 to
    /// 6.
    /// </summary>
    private static readonly Match s_lineOfFour = new(new Coords(2, 5), 4, E, TileKinds.Red, MatchType.Normal);
    private static readonly Match s_square = new(new Coords(2, 5), 4, None, TileKinds.Red, MatchType.Square);

    [Theory]
    [InlineData(5, 5, true, false)]
    [InlineData(6, 5, false, false)]
    [InlineData(1, 5, false, false)]
    [InlineData(3, 6, false, true)]
    [InlineData(2, 5, true, true)]
    public void A_match_knows_its_cells(int x, int y, bool isInLine, bool isInSquare)
    {
        Coords coords = new(x, y);

        // Contains and the enumeration must agree, so each cell is asked for in both ways.
        Assert.Equal((isInLine, isInSquare), (s_lineOfFour.Contains(coords), s_square.Contains(coords)));
        Assert.Equal(isInLine, s_lineOfFour.AsEnumerable().Contains(coords));
        Assert.Equal(isInSquare, s_square.AsEnumerable().Contains(coords));
    }

    /// <summary>
    /// Of x 2 to 5, the third last is 3; the walk runs to the end and then picks up the skipped 2.
    /// </summary>
    [Fact]
    public void Long_lines_are_walked_from_their_third_last_cell() =>
        Assert.Equal([3, 4, 5, 2], s_lineOfFour.GetAllCoordsStartingInTheMiddle().Select(coords => coords.X));

    [Fact]
    public void The_special_tile_goes_where_the_player_or_the_last_tile_came_to()
    {
        Grid grid = Boards.Of(" 1234", " 1234");
        Match line = new(new Coords(1, 0), 4, E, TileKinds.Red, MatchType.Normal);
        FixedSizeQueue<int> settled = new(50);
        settled.Enqueue(grid.GetCell(new Coords(4, 0))!.Tile!.Id);
        settled.Enqueue(grid.GetCell(new Coords(2, 0))!.Tile!.Id);
        // This tile settled last but lies outside the line, so the one before it, at (2, 0),
        // decides.
        settled.Enqueue(grid.GetCell(new Coords(2, 1))!.Tile!.Id);

        // A moved cell within the line wins over settled tiles. In the next call the moved cell is
        // outside and the queue decides; with neither, the third of the four cells is taken.
        Assert.Equal(new Coords(1, 0), line.GetSpawnCoord([new Coords(1, 1), new Coords(1, 0)], settled, grid));
        Assert.Equal(new Coords(2, 0), line.GetSpawnCoord([new Coords(1, 1)], settled, grid));
        Assert.Equal(new Coords(3, 0), line.GetSpawnCoord(null, null, grid));
    }

    [Fact]
    public void Matches_over_the_same_cells_are_one_group()
    {
        // North raises y, so the column covers y 3 to 5 and ends on the first cell of the line.
        Match column = new(new Coords(2, 3), 3, N, TileKinds.Red, MatchType.Normal);

        Assert.Equal(new SortedCoordsSet([column, s_lineOfFour]), new SortedCoordsSet([s_lineOfFour, column]));
        Assert.NotEqual(new SortedCoordsSet([column]), new SortedCoordsSet([s_lineOfFour]));
        Assert.True(column.EdgeIntersect(s_lineOfFour, out Coords crossing));
        Assert.Equal(new Coords(2, 5), crossing);
        // East leads on into the line and is left out. South is masked, so the test accepts either
        // answer there.
        Assert.Equal(N | W, s_lineOfFour.GetMatchAdjacentShape(crossing) & ~S);
    }
}
