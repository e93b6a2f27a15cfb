/*
 * Turns the ends of levels into two modifiers in the player's record, one for levels meant to be
 * won and one for levels meant to be lost. OnLevelEnded updates the streak that fits the aim, then
 * CalculatePlayerSkill trades each streak that has reached its threshold for one step of a
 * modifier. The streaks lie in the record too, so they are saved with it and go on across
 * sessions. RecordIap sets the number of assisted levels after a purchase, which OnLevelEnded
 * counts down.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;

namespace Tilewind.Player;

// The game notes how levels end against its own aim, and from time to time makes the next ones a little easier or harder.
public sealed partial class PlayerManager
{
    /// <summary>A win with fewer moves left than these was a near one.</summary>
    private const int MovesOfClearWin = 4;

    public float GetOnAimToWinSkillModifier() => Player?.PlayerDO.OnAimToWinSkillModifier ?? 0;

    public float GetOnAimToLoseSkillModifier() => Player?.PlayerDO.OnAimToLoseSkillModifier ?? 0;

    public void SetOnAimToWinSkillModifier(float value)
    {
        // Without a player the value is dropped, and the getter goes on returning 0.
        if (Player is { } player)
            player.PlayerDO.OnAimToWinSkillModifier = value;
    }

    public void SetOnAimToLoseSkillModifier(float value)
    {
        if (Player is { } player)
            player.PlayerDO.OnAimToLoseSkillModifier = value;
    }

    public void OnLevelEnded(ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams)
    {
        // These two outcomes say nothing about skill, so they touch no streak and use up no
        // assisted level.
        if (Player is not { } player || outcome is LevelOutcome.ExitWithoutPlaying or LevelOutcome.ShuffleFailed)
            return;

        // Comes before the config checks, so an assisted level is used up even where the skill is
        // not evaluated.
        if (AssistParams.UsingAssistAfterIap)
            player.DecreaseAssistAfterIap();

        PlayerSkillConfig config = _config.TryGetDefaultFromDictionary<PlayerSkillConfig>();
        // Levels at or above the threshold are left out: with a threshold of 0.8, a target of 0.8
        // is skipped and 0.79 counts.
        if (config.IsNull() || level.TargetWinRate >= config.WinRateThreshold)
            return;

        PBLevelOutcomeStreaks streaks = player.PlayerDO.LevelOutcomeStreaks ??= new PBLevelOutcomeStreaks();
        bool isWon = outcome == LevelOutcome.Win;
        // A win with bought moves is passed on as not won, so it adds to LoseWhenAimingToWin.
        if (AssistParams.OriginalAimAtWinningLevel)
            CountWhenAimingToWin(streaks, isWon && plus5MovesUsed == 0, movesLeft);
        else
            CountWhenAimingToLose(streaks, isWon, plus5MovesUsed, assistParams.WinValue >= config.WinValueForNearLoss);

        CalculatePlayerSkill(streaks, config);
    }

    public void RecordIap(IAPStoreMarketItemConfig item)
    {
        if (Player is not { } player)
            return;

        player.AddIAPRecord(item.Uid, item.PriceUsd, _timeManager.CurrentTimeStamp());
        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        // Without this config the purchase is still recorded, and the assisted levels stay as they
        // were.
        if (!system.IsNull())
            player.SetAssistAfterIap(system);
    }

    /// <summary>
    /// Wins with 6, 5 and 3 moves left take NotNearWin to 1, 2 and back to 0. A loss leaves
    /// NotNearWin alone, so clear wins on both sides of it add up.
    /// </summary>
    private static void CountWhenAimingToWin(PBLevelOutcomeStreaks streaks, bool isWonByPlay, int movesLeft)
    {
        if (!isWonByPlay)
        {
            streaks.LoseWhenAimingToWin++;
            return;
        }

        streaks.LoseWhenAimingToWin = 0;
        streaks.NotNearWin = movesLeft < MovesOfClearWin ? 0 : streaks.NotNearWin + 1;
    }

    private static void CountWhenAimingToLose(PBLevelOutcomeStreaks streaks, bool isWon, int purchases, bool isGoalNear)
    {
        if (isWon && purchases == 0)
        {
            streaks.WinWhenAimingToLose++;
            return;
        }

        // Near losses are a win that took exactly one purchase, or a loss without purchases close
        // to the goal. A win with two purchases or a loss despite one counts as not near.
        bool isNearLoss = isWon ? purchases == 1 : purchases == 0 && isGoalNear;
        streaks.WinWhenAimingToLose = 0;
        streaks.NotNearLoss = isNearLoss ? 0 : streaks.NotNearLoss + 1;
    }

    /// <summary>
    /// Each modifier moves at most one step per streak and stops at its cap: 0.2 plus a step of 0.1
    /// under a cap of 0.25 gives 0.25. A streak that is used starts again at 0, so the next step
    /// needs a full new streak.
    /// </summary>
    private void CalculatePlayerSkill(PBLevelOutcomeStreaks streaks, PlayerSkillConfig config)
    {
        (float lowestWin, float highestWin) = GetBounds(config.WinSkillModifierCap, config.WinSkillModifierCapLength);
        (float lowestLose, float highestLose) = GetBounds(config.LoseSkillModifierCap, config.LoseSkillModifierCapLength);
        // Held in locals, because two of the checks below can change the same modifier and the
        // second must build on the first.
        float win = GetOnAimToWinSkillModifier();
        float lose = GetOnAimToLoseSkillModifier();

        if (streaks.NotNearWin >= config.NotNearWinThreshold)
            (win, streaks.NotNearWin) = (Math.Min(highestWin, win + config.WinSkillStep), 0);

        if (streaks.NotNearLoss >= config.NotNearLossThreshold)
            (lose, streaks.NotNearLoss) = (Math.Max(lowestLose, lose - config.LoseSkillStep), 0);

        if (streaks.WinWhenAimingToLose >= config.WinWhenAimToLoseThreshold)
            (lose, streaks.WinWhenAimingToLose) = (Math.Min(highestLose, lose + config.LoseSkillStep), 0);

        if (streaks.LoseWhenAimingToWin >= config.LoseWhenAimToWinThreshold)
            (win, streaks.LoseWhenAimingToWin) = (Math.Max(lowestWin, win - config.WinSkillStep), 0);

        SetOnAimToWinSkillModifier(win);
        SetOnAimToLoseSkillModifier(lose);
    }

    /// <summary>Without exactly two values there is no room.</summary>
    private static (float Lowest, float Highest) GetBounds(Func<int, float> cap, int length) =>
        length == 2 ? (cap(0), cap(1)) : (0, 0);
}
