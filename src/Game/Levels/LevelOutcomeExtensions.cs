using Tilewind.Match3.Model.Goals;

namespace Tilewind.Levels;

/// <summary>Converts a level's outcome to the values that analytics reports use.</summary>
public static class LevelOutcomeExtensions
{
    public enum LossReason
    {
        None = 0,
        ShuffleFailed = 2,
    }

    /// <summary>Returns the numeric result for analytics, which is 0 for every kind of loss.</summary>
    public static int GetResult(this LevelOutcome outcome) =>
        outcome is LevelOutcome.Win or LevelOutcome.Exit or LevelOutcome.ExitWithoutPlaying ? (int)outcome : 0;

    /// <summary>Names the goal that was farthest from done, or what else ended the level.</summary>
    public static string GetLossReason(this LevelOutcome outcome, IReadOnlyDictionary<GoalType, float> goalProgress) =>
        outcome switch
        {
            LevelOutcome.Lose or LevelOutcome.OutOfMoves when goalProgress.Count > 0 =>
                goalProgress.MinBy(goal => goal.Value).Key.ToString(),
            LevelOutcome.ShuffleFailed => nameof(LossReason.ShuffleFailed),
            _ => nameof(LossReason.None),
        };
}
