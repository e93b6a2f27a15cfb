/*
 * Checks the result number and the loss reason that are reported for a level outcome, with and
 * without progress on goals.
 */
using Tilewind.Levels;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Tests.Levels;

public class LevelOutcomeTests
{
    [Theory]
    [InlineData(LevelOutcome.Win, 1, "None")]
    [InlineData(LevelOutcome.Exit, 2, "None")]
    [InlineData(LevelOutcome.ExitWithoutPlaying, 3, "None")]
    [InlineData(LevelOutcome.Lose, 0, "Red")]
    [InlineData(LevelOutcome.OutOfMoves, 0, "Red")]
    [InlineData(LevelOutcome.ShuffleFailed, 0, "ShuffleFailed")]
    public void Reports_name_the_result_and_the_goal_farthest_from_done(LevelOutcome outcome, int result, string reason)
    {
        // Red and Blue tie at 0.25, below Green at 0.5, and the plain losses must name Red.
        var progress = new Dictionary<GoalType, float>
        {
            [GoalType.Green] = 0.5f,
            [GoalType.Red] = 0.25f,
            [GoalType.Blue] = 0.25f,
        };
        Assert.Equal((result, reason), (outcome.GetResult(), outcome.GetLossReason(progress)));
        // Without goals there is no farthest one, but the call must still return a reason.
        Assert.NotEqual("Red", outcome.GetLossReason(new Dictionary<GoalType, float>()));
    }
}
