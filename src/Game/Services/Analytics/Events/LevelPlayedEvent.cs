/*
 * Builds the analytics parameters for a finished level attempt. Describe lists the attempt's own
 * figures in a new dictionary, and the constructor then adds an amount and a percentage for each
 * goal. An average over the goals follows, and the whole set goes to Initialize under the level
 * event's name.
 */
using System.Globalization;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Services.Analytics.Events;

/// <summary>An attempt at a level is over.</summary>
public sealed class LevelPlayedEvent : BaseEvent
{
    /// <param name="attempt">Everything but the goals.</param>
    /// <param name="startAssistState">The amount of each goal at the start of the level.</param>
    /// <param name="progressedAssistState">How much of each goal was cleared.</param>
    public LevelPlayedEvent(LevelAttempt attempt, AssistState startAssistState, AssistState progressedAssistState)
    {
        OrderedDictionary<string, object?> parameters = Describe(attempt);
        // Kept beside the parameters because the overall figure below is computed from these whole
        // numbers.
        List<int> percentages = [];
        // The starting state decides which goals are reported; a goal found only in the progressed
        // state is left out.
        foreach ((GoalType goal, int initial) in startAssistState)
        {
            // A goal that starts at zero counts as 0 percent, which avoids a division by zero but
            // still lowers the average.
            float share = initial == 0 ? 0 : progressedAssistState.GetValue(goal) / initial;
            // The cast drops the fraction instead of rounding, so a share of 0.666 becomes 66.
            percentages.Add((int)(share * 100));
            // The goal is part of the key, so each goal type gets its own pair of parameters.
            parameters[$"{CustomEventParameters.Goal}_{goal}"] = initial;
            parameters[$"{CustomEventParameters.GoalPercentage}_{goal}"] = percentages[^1];
        }

        // Without goals the key is left out, as the division would fail on a count of zero. The
        // mean is unweighted and uses integer division: 100, 50 and 33 give 183 / 3 = 61, whatever
        // the goals' sizes.
        if (percentages.Count > 0)
            parameters[CustomEventParameters.GoalOverallProgress] = percentages.Sum() / percentages.Count;

        Initialize(EventNames.Level, parameters);
    }

    /// <summary>
    /// Returns a fresh dictionary on each call, so the constructor can add its goal keys to it. The
    /// two assist values are read from AssistParams at the time of the call, not from the attempt.
    /// The skill modifier is sent as text with two decimals and a point in every locale, such as
    /// 1.50.
    /// </summary>
    private static OrderedDictionary<string, object?> Describe(LevelAttempt attempt) => new()
    {
        [CustomEventParameters.LevelOutcome] = attempt.LevelResult,
        [CustomEventParameters.Duration] = attempt.TimeSpent,
        [CustomEventParameters.InitialMoves] = attempt.InitialMoves,
        [CustomEventParameters.MovesLeft] = attempt.MovesLeft,
        [CustomEventParameters.MovesAllowed] = attempt.MovesAllowed,
        [CustomEventParameters.CountBoostersUsed] = attempt.CountBoostersUsed,
        [CustomEventParameters.BoostersUsed] = attempt.BoostersUsed,
        [CustomEventParameters.CountSuperBoosts] = attempt.CountSuperBoosts,
        [CustomEventParameters.EnabledPowerups] = string.Join(',', attempt.InventoryPowerUps),
        [CustomEventParameters.Difficulty] = attempt.Difficulty,
        [CustomEventParameters.City] = attempt.City,
        [CustomEventParameters.LevelNum] = attempt.LevelNum,
        [CustomEventParameters.LevelUid] = attempt.LevelUid,
        [CustomEventParameters.NumberTimesPlayed] = attempt.NumPlayed,
        [CustomEventParameters.NumberOfTimes5MovesBought] = attempt.MovesBoughtCount,
        [CustomEventParameters.EventList] = attempt.GameEvents,
        [CustomEventParameters.EventScoreMultiplier] = attempt.GameEventsMultiplier,
        [CustomEventParameters.LossReason] = attempt.LossReason,
        [CustomEventParameters.UsdSpent] = attempt.TotalUsdSpent,
        [CustomEventParameters.CoinsSpent] = attempt.CoinsSpent,
        [CustomEventParameters.LivesRemaining] = attempt.LivesRemaining,
        [CustomEventParameters.ShuffleCount] = attempt.ShuffleCount,
        [CustomEventParameters.AdBonus] = attempt.AdBonus,
        [CustomEventParameters.PlayerMoves] = attempt.ReplayData,
        [CustomEventParameters.LevelVersion] = attempt.LevelVersion,
        [CustomEventParameters.LayoutVersion] = attempt.AssetVersion,
        [CustomEventParameters.PlayerStreak] = attempt.PlayerStreak,
        [CustomEventParameters.DedurisPerks] = attempt.ButlerStreak,
        [CustomEventParameters.SdbActive] = attempt.SdbActive,
        [CustomEventParameters.PowerUpsCreated] = attempt.PowerUpsCreated,
        [CustomEventParameters.PowerUpsUsed] = attempt.PowerUpsUsed,
        [CustomEventParameters.SimpleTilesDestroyed] = attempt.SimpleTilesDestroyed,
        [CustomEventParameters.SecondsUntilFirstMove] = attempt.SecondsUntilFirstMove,
        [CustomEventParameters.NumberOfWastedMoves] = attempt.NumberOfWastedMove,
        [CustomEventParameters.NumberOfTimesWheelSpinsBought] = attempt.NumberOfTimesWheelSpinsBought,
        [CustomEventParameters.NumberOfMovesFromWheelSpins] = attempt.MovesWonFromWheelSpins,
        [CustomEventParameters.AssistAimValue] = AssistParams.OriginalAimAtWinningLevel,
        [CustomEventParameters.AssistOnLossStreak] = AssistParams.AssistOnLossStreak,
        [CustomEventParameters.SkillModifier] = attempt.SkillModifier.ToString("F2", CultureInfo.InvariantCulture),
    };
}
