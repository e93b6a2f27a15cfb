using Tilewind.Match3.Model.Goals;

namespace Tilewind.Levels;

/// <summary>How the end of a level is named in reports.</summary>
public static class LevelOutcomeExtensions
{
    public enum LossReason
    {
        None = 0,
        ShuffleFailed = 2,
    }

    /// <summary>Every way to lose is 0.</summary>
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
