/*
 * Swaps two neighbouring pieces in the middle of a fixed board, runs the whole simulation and
 * compares what is left. Zero gravity keeps the tiles in place, so the holes in the result show
 * the combined shape of both pieces. One theory covers the pairs, each written as two board
 * characters with the seven expected rows from top to bottom.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>Tests the board that remains after two pieces were swapped and everything has settled.</summary>
public class CombinationTests
{
    // The corner at the top keeps a move open, so that the board is not shuffled.
    [Theory]
    [InlineData("1-", "3412341", "1234123", "3412341", ".......", "3412341", "1234123", "3412341")]
    [InlineData("1|", "341.341", "123.123", "341.341", "123.123", "341.341", "123.123", "341.341")]
    [InlineData("1*", "3412341", "1.....3", "3.....1", "1.....3", "3.....1", "1.....3", "3412341")]
    [InlineData("1^", "3412341", "1234123", "341.341", "12...23", "341.341", "1234123", "34.2341")]
    [InlineData("1@", "34.234.", ".234.23", "34.234.", ".23..23", "34.234.", ".234.23", "34.234.")]
    [InlineData("--", "3412.41", "1234.23", "3412.41", ".......", "3412.41", "1234.23", "3412.41")]
    [InlineData("|-", "3412.41", "1234.23", "3412.41", ".......", "3412.41", "1234.23", "3412.41")]
    [InlineData("*-", "341...1", "123...3", ".......", ".......", ".......", "123...3", "341...1")]
    [InlineData("|*", "341...1", "123...3", ".......", ".......", ".......", "123...3", "341...1")]
    [InlineData("**", ".......", ".......", ".......", ".......", ".......", ".......", ".......")]
    [InlineData("^-", "3412341", "1234123", ".......", "123...3", "3412.41", "1234123", "3412341")]
    [InlineData("^|", ".412341", ".234123", ".412.41", ".23...3", ".412.41", ".234123", ".412341")]
    [InlineData("*^", "...2341", "...4123", "...2.41", "......3", "...2.41", "1234123", "3412341")]
    [InlineData("^^", "3412341", "1234123", ".412.41", "123...3", "3412.41", "1234123", "34.2341")]
    [InlineData("@-", ".......", ".2.4.2.", ".4.2.4.", ".......", ".......", ".2.4.2.", ".......")]
    [InlineData("@*", ".......", ".......", ".......", ".......", ".......", ".......", ".......")]
    [InlineData("^@", "..12.41", "1...12.", ".412.4.", "12...2.", ".412.41", "12.4.2.", ".4.2.4.")]
    [InlineData("@@", ".......", ".......", ".......", ".......", ".......", ".......", ".......")]
    public void Two_pieces_go_off_together(string pair, params string[] expected)
    {
        // The pair lies at (3, 3) and (4, 3) and trades places in the swap. The second piece
        // therefore acts from x = 3, as "1|" shows with its cleared column, while in "--" the
        // column is cleared at x = 4. In the corner, swapping the 7 and the 6 at the right end
        // would line up both 666 and 777, and no expected row includes that corner.
        MoveStage stage = new(Boards.Of(
            "        667",
            "        776",
            "",
            "",
            "3412341",
            "1234123",
            "3412341",
            $"123{pair}23",
            "3412341",
            "1234123",
            "3412341"));

        // Tiles that do not fall show where they were hit.
        foreach (Cell cell in stage.Grid.Cells)
            cell.Tile?.Add(TileState.ZeroGravity);

        GameSimulation simulation = stage.Swap(3, 3, 4, 3);

        Assert.Equal(SimulationResult.Success, simulation.Result);
        // Skips the two corner rows and the two empty rows, then cuts each row to the seven
        // columns of the pattern.
        Assert.Equal(expected, Boards.Rows(stage.Grid).Skip(4).Select(row => row[..7]));
    }
}
