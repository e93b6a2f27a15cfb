/*
 * Checks which move the evaluation stage picks, both as a hint (Hint) and for automatic play
 * (Optimal). Boards are given as strings with the top row first, while coordinates count from the
 * bottom left, so "21-22" swaps column 2, row 1 with column 2, row 2. Hint returns its moves as
 * text together with whether to highlight them, and Optimal returns a single move. The goal tests
 * mark one cell with a background layer and give the stage a goal of the same type.
 */
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Tests.Match3.Evaluation;

public class MovePickerTests
{
    /// <summary>
    /// With "2314" over "1123", the swap 20-21 brings the upper 1 down and makes only three in a
    /// row, so nothing is highlighted. With "23143" over "11212" the same swap makes four, and the
    /// hint is highlighted.
    /// </summary>
    public static TheoryData<string[], int, string, bool> Hints() => new()
    {
        // Nothing to do, five in a row before bolts, bolts with the last move, a bolt with a booster before a plain tile.
        { ["12", "34"], 10, "", false },
        { ["341@@", "11211", "23432"], 10, "21-22", true },
        { ["341@@", "11211", "23432"], 1, "32-42", true },
        { ["@12-@", "34343"], 10, "31-41", true },
        { ["-^234", "34343"], 10, "01-11", true },
        { ["2341", "1123"], 10, "", false },
        { ["2314", "1123"], 10, "20-21", false },
        { ["23143", "11212"], 10, "20-21", true },
    };

    [Theory]
    [MemberData(nameof(Hints))]
    public void The_strongest_moves_are_hinted(string[] board, int remainingMoves, string moves, bool shouldHighlight) =>
        Assert.Equal((moves, shouldHighlight), new EvaluationStage(Boards.Of(board), remainingMoves).Hint());

    /// <summary>
    /// The same match of three 1s is open in row 0 (20-21) and in row 3 (23-24). Only the first
    /// touches the layer at [0,0], and five seeds show that the choice does not hang on chance.
    /// </summary>
    [Fact]
    public void Among_ordinary_moves_the_one_for_the_goal_wins()
    {
        string[] rows = ["2314", "1123", "4342", "2314", "1123"];
        for (uint seed = 0; seed < 5; seed++)
        {
            Grid grid = Boards.Of(rows);
            Cell grass = grid.GetCell(new Coords(0, 0))!;
            grass.Add(CellState.BackOne);
            grass.BackgroundCount = 1;
            EvaluationStage stage = new(grid, goal: GoalType.Backgrounds, count: 1);
            RandomSystem.Reset(seed);
            Assert.Equal(("20-21", false), stage.Hint());
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Of_two_equally_strong_moves_the_one_for_the_goal_is_hinted_first(int row)
    {
        Grid grid = Boards.Of("23143", "11212", "34343", "23143", "11212");
        Cell grass = grid.GetCell(new Coords(0, row))!;
        grass.Add(CellState.BackOne);
        grass.BackgroundCount = 1;

        string moves = new EvaluationStage(grid, goal: GoalType.Backgrounds, count: 1).Hint().Moves;

        // The blank after the move matters: it demands that the other strong move follows in the
        // same text.
        Assert.StartsWith($"2{row}-2{row + 1} ", moves, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(10, "21-22", "341@@", "11211", "23432")]
    [InlineData(1, "32-42", "341@@", "11211", "23432")]
    [InlineData(10, "01-11", "^^2--", "34343")]
    [InlineData(10, "00-00", "@")]
    [InlineData(10, "", "12", "34")]
    public void Automatic_play_takes_strong_combinations_first(int remainingMoves, string move, params string[] board) =>
        Assert.Equal(move, new EvaluationStage(Boards.Of(board), remainingMoves).Optimal());

    /// <summary>
    /// The layer lies at [0,3], so the match in row 3 is the useful one. Finding it must leave both
    /// the board and the goal count of the caller as they were.
    /// </summary>
    [Fact]
    public void Automatic_play_tries_moves_out_on_copies()
    {
        Grid grid = Boards.Of("2314", "1123", "4342", "2314", "1123");
        Cell grass = grid.GetCell(new Coords(0, 3))!;
        grass.Add(CellState.BackOne);
        grass.BackgroundCount = 1;
        string[] before = Boards.Rows(grid);
        EvaluationStage stage = new(grid, goal: GoalType.Backgrounds, count: 1);

        Assert.Equal("23-24", stage.Optimal());
        Assert.Equal(before, Boards.Rows(grid));
        Assert.Equal(1, stage.Goals.GetLeftGoalCount(GoalType.Backgrounds));
    }

    [Fact]
    public void Matches_are_recoloured()
    {
        Grid grid = Boards.Of("1112", "2341", "2233", "2244");
        List<TileKinds> kinds = [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red];
        Assert.True(AutoMatchResolveSystem.Resolve(grid, kinds));
        Assert.True(SearchMatchesSystem.AreNoMatches(grid));
        // With a single colour there is nothing to change the three tiles to, so Resolve answers
        // false.
        Assert.False(AutoMatchResolveSystem.Resolve(Boards.Of("111"), [TileKinds.Green]));
    }
}
