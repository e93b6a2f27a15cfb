/*
 * Adjusts two modifiers in the player's record by how levels end compared with what the game aimed
 * for. OnLevelEnded filters out ends that should not count, EvaluatePlayerSkill updates the
 * streaks for the aim, and CalculatePlayerSkill turns full streaks into steps within the
 * configured caps. That order matters, as the level just ended may be the one that fills a streak.
 * The class keeps only the config, while streaks and modifiers stay in the record it is given.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Player;

/// <summary>Learns from the ends of levels how much easier or harder the next ones should be for the player.</summary>
internal sealed class PlayerSkill(IConfig config)
{
    /// <summary>A win with fewer moves left than these was a near one.</summary>
    private const int MovesOfClearWin = 4;

    public void OnLevelEnded(
        IPlayer player, ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams)
    {
        // Leaving before this line's checks pass means that no streak moves and no assisted level
        // is spent.
        if (outcome is LevelOutcome.ExitWithoutPlaying or LevelOutcome.ShuffleFailed)
            return;

        // Stands above the skill checks because the countdown must go on even without a skill
        // config or on a level with a high target.
        if (AssistParams.UsingAssistAfterIap)
            player.DecreaseAssistAfterIap();

        PlayerSkillConfig skills = config.TryGetDefaultFromDictionary<PlayerSkillConfig>();
        if (skills.IsNull() || level.TargetWinRate >= skills.WinRateThreshold)
            return;

        // A record without streaks gets a new object, which is stored in the record so that the
        // counts are kept.
        PBLevelOutcomeStreaks streaks = player.PlayerDO.LevelOutcomeStreaks ??= new PBLevelOutcomeStreaks();
        // Matters only when the game aimed at a loss. The other branch ignores it.
        bool isGoalNear = assistParams.WinValue >= skills.WinValueForNearLoss;
        EvaluatePlayerSkill(streaks, outcome == LevelOutcome.Win, movesLeft, plus5MovesUsed, isGoalNear);
        CalculatePlayerSkill(player.PlayerDO, streaks, skills);
    }

    private static void EvaluatePlayerSkill(
        PBLevelOutcomeStreaks streaks, bool isWon, int movesLeft, int purchases, bool isGoalNear)
    {
        // The two aims keep separate streaks, so a level changes only those of its own aim. Bought
        // moves turn a win into a failure of the aim to win.
        if (AssistParams.OriginalAimAtWinningLevel)
            CountWhenAimingToWin(streaks, isWon && purchases == 0, movesLeft);
        else
            CountWhenAimingToLose(streaks, isWon, purchases, isGoalNear);
    }

    private static void CountWhenAimingToWin(PBLevelOutcomeStreaks streaks, bool isWonByPlay, int movesLeft)
    {
        if (!isWonByPlay)
        {
            streaks.LoseWhenAimingToWin++;
            return;
        }

        streaks.LoseWhenAimingToWin = 0;
        // Three moves left reset the streak and four extend it. Only wins by play get here, so a
        // loss neither extends nor resets it.
        streaks.NotNearWin = movesLeft < MovesOfClearWin ? 0 : streaks.NotNearWin + 1;
    }

    private static void CountWhenAimingToLose(PBLevelOutcomeStreaks streaks, bool isWon, int purchases, bool isGoalNear)
    {
        // Only a win without purchases goes against the aim to lose. It leaves NotNearLoss as it
        // was.
        if (isWon && purchases == 0)
        {
            streaks.WinWhenAimingToLose++;
            return;
        }

        // One purchase that led to a win shows the loss was close, so it resets NotNearLoss. Two
        // purchases, or one followed by a loss, add 1 instead.
        bool isNearLoss = isWon ? purchases == 1 : purchases == 0 && isGoalNear;
        streaks.WinWhenAimingToLose = 0;
        streaks.NotNearLoss = isNearLoss ? 0 : streaks.NotNearLoss + 1;
    }

    /// <summary>
    /// With a threshold of 3 and a step of 0.5, the third clear win lifts the win modifier from 1
    /// to 1.5, or to the upper cap if that is lower, and sets the streak back to 0. Below the
    /// threshold, streak and modifier stay as they are.
    /// </summary>
    private static void CalculatePlayerSkill(PBPlayer player, PBLevelOutcomeStreaks streaks, PlayerSkillConfig skills)
    {
        (float lowestWin, float highestWin) = GetBounds(skills.WinSkillModifierCap, skills.WinSkillModifierCapLength);
        (float lowestLose, float highestLose) = GetBounds(skills.LoseSkillModifierCap, skills.LoseSkillModifierCapLength);
        float win = player.OnAimToWinSkillModifier;
        float lose = player.OnAimToLoseSkillModifier;

        if (streaks.NotNearWin >= skills.NotNearWinThreshold)
            (win, streaks.NotNearWin) = (Math.Min(highestWin, win + skills.WinSkillStep), 0);

        // Losses that were not close lower this modifier and unwanted wins raise it again. If both
        // streaks are full, both steps apply in turn, each held by its own bound.
        if (streaks.NotNearLoss >= skills.NotNearLossThreshold)
            (lose, streaks.NotNearLoss) = (Math.Max(lowestLose, lose - skills.LoseSkillStep), 0);

        if (streaks.WinWhenAimingToLose >= skills.WinWhenAimToLoseThreshold)
            (lose, streaks.WinWhenAimingToLose) = (Math.Min(highestLose, lose + skills.LoseSkillStep), 0);

        // The counterpart of the first check: failed aims to win take back what clear wins added,
        // down to the lower cap.
        if (streaks.LoseWhenAimingToWin >= skills.LoseWhenAimToWinThreshold)
            (win, streaks.LoseWhenAimingToWin) = (Math.Max(lowestWin, win - skills.WinSkillStep), 0);

        player.OnAimToWinSkillModifier = win;
        player.OnAimToLoseSkillModifier = lose;
    }

    /// <summary>Both bounds are 0 unless the cap has exactly two values.</summary>
    private static (float Lowest, float Highest) GetBounds(Func<int, float> cap, int length) =>
        length == 2 ? (cap(0), cap(1)) : (0, 0);
}
