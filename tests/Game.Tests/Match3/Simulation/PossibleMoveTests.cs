/*
 * Checks which moves the search finds on small boards and what a found move reports about itself.
 * Boards are written as rows of characters with Y 0 in the last row. Describe turns the found
 * moves into one line of text, in the order of the search, so the expected strings fix that order
 * as well.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Tests.Match3.Simulation;

public class PossibleMoveTests
{
    /// <summary>
    /// In 1121 swapping the last two tiles gives 1112, a match of 3. A tile may also move up into
    /// an empty cell: the lower 2 at (1, 0) rises between the other two. The mirrored board, with
    /// the 2 above the gap, offers no move.
    /// </summary>
    [Theory]
    [InlineData("", "1234", "2143")]
    [InlineData("[2,0][3,0] Simple 3", "1121")]
    [InlineData("[1,0][1,1] Simple 3", "2.2", ".2.")]
    [InlineData("", ".2.", "2.2")]
    public void Swaps_that_make_matches_are_found(string expected, params string[] rows) =>
        Assert.Equal(expected, Describe(SearchMatchesSystem.SearchForAllPossibleMoves(Boards.Of(rows))));

    /// <summary>
    /// Two boosters side by side give one combined move, named after one of them, and a double tap
    /// each. A bomb can be swapped into an empty cell, but @ can only be tapped there.
    /// </summary>
    [Theory]
    [InlineData("-1", "[0,0][1,0] Simple, [0,0][0,0] DoubleTap")]
    [InlineData("--", "[0,0][1,0] LineBreaker, [0,0][0,0] DoubleTap, [1,0][1,0] DoubleTap")]
    [InlineData("-*", "[0,0][1,0] Bomb, [0,0][0,0] DoubleTap, [1,0][1,0] DoubleTap")]
    [InlineData("1^", "[0,0][1,0] Propeller, [1,0][1,0] DoubleTap")]
    [InlineData("@^", "[0,0][1,0] ColorBomb, [0,0][0,0] DoubleTap, [1,0][1,0] DoubleTap")]
    [InlineData("*.", "[0,0][1,0] Simple, [0,0][0,0] DoubleTap")]
    [InlineData("@.", "[0,0][0,0] DoubleTap")]
    [InlineData("12", "")]
    public void Boosters_move_by_themselves(string row, string expected)
    {
        Grid grid = Boards.Of(row);

        Assert.Equal(expected, Describe(SearchMatchesSystem.SearchForAllSpecialPossibleMoves(grid)));
        // Two cells are too few for a match of 3, so the quick search must agree with whether the
        // list of booster moves is empty.
        Assert.Equal(expected.Length > 0, SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: false));
    }

    /// <summary>
    /// With colour bombs left out, @ beside a plain tile does not keep the board alive, but @
    /// beside another booster does.
    /// </summary>
    [Theory]
    [InlineData("1121", true)]
    [InlineData("@1", false)]
    [InlineData("@*", true)]
    [InlineData("1212", false)]
    public void A_board_may_be_dead_but_for_its_colour_bombs(string row, bool expected) =>
        Assert.Equal(expected, SearchMatchesSystem.SearchForAnyPossibleMove(Boards.Of(row), leaveOutColorBomb: true));

    [Fact]
    public void Walls_armour_and_water_forbid_moves()
    {
        Grid walled = Boards.Of("1121", "@@@1");
        // This wall blocks the swap that would turn 1121 into 1112. The next one parts two
        // neighbouring @ tiles, whose other moves remain, so only that pair is checked below.
        walled.AddWallBetween(new Coords(2, 1), CardinalDirections.E);
        walled.AddWallBetween(new Coords(0, 0), CardinalDirections.E);
        Grid chained = Boards.Of("1121");
        chained.GetCell(new Coords(3, 0))!.Tile!.Add(TileState.Chained);
        Grid icedBomb = Boards.Of("*");
        icedBomb.GetCell(Coords.Zero)!.Tile!.Add(TileState.IceCube);
        Grid shore = Boards.Of("*.");
        shore.GetCell(new Coords(1, 0))!.Add(CellState.Water);

        Assert.Empty(SearchMatchesSystem.SearchForAllSimplePossibleMoves(walled));
        Assert.DoesNotContain("[0,0][1,0]", Describe(SearchMatchesSystem.SearchForAllSpecialPossibleMoves(walled)));
        Assert.Empty(SearchMatchesSystem.SearchForAllPossibleMoves(chained));
        Assert.Empty(SearchMatchesSystem.SearchForAllPossibleMoves(icedBomb));
        // Water takes away the swap into the empty cell, while the double tap needs no second cell
        // and stays.
        Assert.Equal("[0,0][0,0] DoubleTap", Describe(SearchMatchesSystem.SearchForAllPossibleMoves(shore)));
    }

    [Fact]
    public void A_move_tells_what_it_does()
    {
        Grid grid = Boards.Of("1..", "1..", "211", "1..");
        Cell first = grid.GetCell(new Coords(0, 0))!;
        Cell second = grid.GetCell(new Coords(0, 1))!;

        // The cells are passed in reverse, yet the move must list (0, 0) first. The swap brings a
        // 1 to (0, 1), which completes a row and a column of 3 each.
        Assert.True(SearchMatchesSystem.TryFindPossibleMoveBetweenCells(grid, second, first, out PossibleMove move, false));

        Assert.Equal((first, second, PossibleMoveDir.Ver), (move.FirstCell, move.SecondCell, move.DirType));
        // The longest match is 3, and the two equal ones add up to 6 with their shared corner
        // counted twice.
        Assert.Equal((3, 6), (move.GetLongestMatchLength(), move.GetMaxEqualMatchesLength()));
        Assert.Equal(CardinalDirections.N, move.GetMoveDirectionForTile(first.Coords));
        Assert.Equal(CardinalDirections.S, move.GetMoveDirectionForTile(second.Coords));
        Assert.Equal("[0,0][0,1][1,1][2,1][0,2][0,3]", string.Concat(move.GetAllInvolvedCoords()));
        // The search must leave the board as it found it, so the first cell still holds its green
        // tile.
        Assert.Equal(TileKinds.Green, first.Tile!.Kind);
        Assert.IsType<PlayerInputSwap>(move.ToPlayerInput());
        Assert.IsType<PlayerInputDoubleTap>(new PossibleMove(first, first, null, PossibleMoveType.DoubleTap).ToPlayerInput());
    }

    [Fact]
    public void Cells_that_no_move_needs_come_first()
    {
        Grid grid = Boards.Of("1121345");

        List<Cell> cells = grid.GetPrioritizedMatchingCells(cell => cell.Coords.X > 0);

        // The move in 1121 involves X 0 to 3, so 4, 5 and 6 come first. Sorting within the groups
        // leaves their inner order open.
        Assert.Equal([4, 5, 6], cells.Take(3).Select(cell => cell.Coords.X).Order());
        Assert.Equal([1, 2, 3], cells.Skip(3).Select(cell => cell.Coords.X).Order());
    }

    /// <summary>
    /// The match length is added only if the move has matches; booster moves carry null there.
    /// </summary>
    private static string Describe(PossibleMoveSet moves) => string.Join(", ", moves.Select(move =>
        $"{move.FirstCell.Coords}{move.SecondCell.Coords} {move.Type}"
        + (move.Matches is null ? "" : $" {move.GetLongestMatchLength()}")));
}
