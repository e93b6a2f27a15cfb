/*
 * Checks how matches are found on text boards and how struck cells are grouped by colour. Describe
 * turns a match set into a short text, so that kind, start, length and order are compared in one
 * go. In it "-" is a horizontal line, "|" a vertical one and "#" a square, each after its start
 * cell and before its length.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;
using MatchType = Tilewind.Match3.Model.Matches.MatchType;

namespace Tilewind.Tests.Match3.Simulation;

public class MatchSearchTests
{
    /// <summary>
    /// A match starts at its leftmost or lowest cell. Horizontal lines come first, then vertical
    /// ones, then squares, and overlapping squares are all listed: a full 3 by 3 board gives 3, 3
    /// and 4. A gap breaks a line, so in "11 1333" only the 3s count.
    /// </summary>
    [Theory]
    [InlineData("", "1122", "2211")]
    [InlineData("[0,0]-11", "11111111111")]
    [InlineData("[4,0]-3", "11 1333")]
    [InlineData("[2,1]|3", "..1", "..1", "..1", "11.")]
    [InlineData("[0,0]-3 [0,0]|3", "1..", "1..", "111")]
    [InlineData("[0,1]-3 [1,0]|3", ".2.", "222", ".2.")]
    [InlineData("[1,0]#4", "211", "311")]
    [InlineData("[0,0]-3 [0,1]-3 [0,0]#4 [1,0]#4", "111", "111")]
    [InlineData("[0,0]-3 [0,1]-3 [0,2]-3 [0,0]|3 [1,0]|3 [2,0]|3 [0,0]#4 [0,1]#4 [1,0]#4 [1,1]#4", "111", "111", "111")]
    public void Lines_and_squares_are_found_in_order(string expected, params string[] rows)
    {
        Grid grid = Boards.Of(rows);

        Assert.Equal(expected, Describe(SearchMatchesSystem.FindAllMatches(grid)));
        // The quick check has to agree with the full search on every board.
        Assert.Equal(expected.Length == 0, SearchMatchesSystem.AreNoMatches(grid));
    }

    [Theory]
    [InlineData(TileState.Chained, CellState.None, true)]
    [InlineData(TileState.IceCube, CellState.None, true)]
    [InlineData(TileState.NotMatchable, CellState.None, false)]
    [InlineData(TileState.InTransition, CellState.None, false)]
    [InlineData(TileState.None, CellState.Ivy, false)]
    [InlineData(TileState.None, CellState.Water, true)]
    public void Some_tiles_and_cells_break_a_line(TileState tileState, CellState cellState, bool isMatch)
    {
        // Only the middle 3 is changed. If it drops out, the two others are too few for a line.
        Grid grid = Boards.Of("333");
        Cell middle = grid.GetCell(new Coords(1, 0))!;
        middle.Tile!.Add(tileState);
        middle.Add(cellState);

        Assert.Equal(isMatch ? "[0,0]-3" : "", Describe(SearchMatchesSystem.FindAllMatches(grid)));
    }

    [Fact]
    public void Two_swapped_cells_of_one_line_find_it_once()
    {
        // Both cells hold a 1 and lie in the square at (2,0), which must still be listed once. The
        // upper cell also belongs to the line of four.
        Grid grid = Boards.Of("1111", "2211");
        MatchSet matches = new();

        SearchMatchesSystem.FindMatchesForCells(
            grid, grid.GetCell(new Coords(2, 1))!, grid.GetCell(new Coords(2, 0))!, matches);

        Assert.Equal("[0,1]-4 [2,0]#4", Describe(matches));
    }

    [Fact]
    public void Cells_are_grouped_by_colour_the_wanted_one_first()
    {
        Cell cell = new(Coords.Zero);
        List<CellWithTileKinds> cells =
            [.. new[] { 1, 2, 3, 2, 3, 3 }.Select(kind => new CellWithTileKinds(cell, (TileKinds)kind))];

        // Kinds 1, 2 and 3 occur once, twice and three times, so the largest group leads. Green,
        // which is kind 1 here, moves to the front despite its size; White does not occur and
        // changes nothing.
        Assert.Equal([3, 2, 1], Group(TileKinds.None));
        Assert.Equal([1, 3, 2], Group(TileKinds.Green));
        Assert.Equal([3, 2, 1], Group(TileKinds.White));

        int[] Group(TileKinds first) =>
            [.. CellWithTileKinds.SubdivideAndSortCoordsList(cells, first).Select(group => (int)group.Kind)];
    }

    /// <summary>
    /// A null set gives the same empty text as a set without matches.
    /// </summary>
    private static string Describe(MatchSet? matches) => string.Join(' ', (matches ?? []).Select(match => match.MatchType switch
    {
        MatchType.Square => $"{match.Start}#{match.Length}",
        _ when match.GetSimplifiedDirections() == SimplifiedDirections.Horizontal => $"{match.Start}-{match.Length}",
        _ => $"{match.Start}|{match.Length}",
    }));
}
