/*
 * Writes the reports for the start and end of a level attempt. LevelStarted stores the start time,
 * play count and difficulty, sends the start event, then clears the counters and opens the replay.
 * During the attempt the counters fill up, and ReportLevelEnded turns them into the end event
 * before it resets the bonus booster and closes the replay. DescribeStart, DescribeEnd and
 * DescribeForRecording build the parameters from the shared fields, so these must be set before
 * they are called.
 */
using System.Globalization;
using System.Text.Json;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Serialization;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.Analytics.Recording;

namespace Tilewind.Levels.Play;

public sealed partial class LevelAnalyticsReporter
{
    private const int HighestDifficulty = 4;

    /// <summary>
    /// Packs both streaks into one signed number: 3 wins and 0 losses give 3, 0 wins and 2 losses
    /// give -2. Equal streaks take the loss branch, so 0 and 0 give 0, as does a missing player.
    /// </summary>
    private int PlayerStreak => _playerManager.Player is not { } player ? 0
        : player.WinStreak > player.LossStreak ? player.WinStreak
        : -player.LossStreak;

    public void LevelStarted(ILevel level, IConfig config, string? activeGameEventUid)
    {
        _levelStartTime = GameLoop.Current.Clock.GetLocalNow();
        _timesPlayed = level.GetNumPlayed();
        // DescribeStart and DescribeForRecording read the difficulty and the play count, so both
        // are set before the events are built.
        SetupDifficulty(level.Stage);
        Analytics.LogEvent(new LevelStartedEvent(DescribeStart(level, config)));
        RedordingManager.SendLevelStartedEvent(level.Config.Uid, DescribeForRecording(level));
        // Starts the new attempt with empty counters. From here on, boosters and purchases count
        // towards this level.
        ClearLevelData();
        _replay.RegisterStartLevel(level, config, activeGameEventUid, _playerManager, _gameController);
    }

    public void ReportLevelEnded(
        LevelOutcome outcome,
        ILevel level,
        int shuffleCount,
        IReadOnlyList<string> preLevelBoosters,
        AssistState originalAssistState,
        AssistState progressAchievedAssistState)
    {
        // Must come before the bonus booster is emptied and the replay is closed below, since the
        // parameters include both the ad bonus and the replay data.
        OrderedDictionary<string, object?> parameters = DescribeEnd(outcome, level, shuffleCount, preLevelBoosters);
        Analytics.LogEvent(new LevelPlayedEvent(parameters, originalAssistState, progressAchievedAssistState));
        int lossStreak = _playerManager.Player?.LossStreak ?? 0;
        // Sent from a streak of 2 upwards, and not when the player left without playing. The
        // streak is read as it stands now, so it includes this attempt only if the player's data
        // was updated before this call.
        if (outcome != LevelOutcome.ExitWithoutPlaying && lossStreak > 1)
            Analytics.LogEventIntoSpecificService<LeanplumWrapper>(new LostLevelStreakEvent(lossStreak));

        // Uses up the ad's booster, so that the next attempt does not report it again.
        Inventory.BonusBooster = "";
        _replay.RegisterLevelEnded();
        RedordingManager.SendLevelEndedEvent(level.Config.Uid, DescribeForRecording(level));
    }

    public void ReportStuckEvent(ILevel? level, string text)
    {
        // Allows one stuck report per attempt; ClearLevelData lifts the block.
        if (_isStuckReported)
            return;

        _isStuckReported = true;
        Analytics.LogEvent(new LevelStuckEvent(level?.Config.Uid ?? "", text, GetReplayData()));
    }

    /// <summary>
    /// Maps a zero-based stage to 1 to 4: stage 0 gives 1, stage 3 gives 4, and stage 7 also gives
    /// 4. Negative stages give 1.
    /// </summary>
    public void SetupDifficulty(int stage) => _difficulty = Math.Clamp(stage + 1, 1, HighestDifficulty);

    public void ClearLevelData()
    {
        _isStuckReported = false;
        _boostersUsed.Clear();
        _counts = new Counts();
    }

    /// <summary>
    /// Lower-case hexadecimal, padded with leading zeros to 32 digits, and the same under any
    /// system language.
    /// </summary>
    private static string LayoutVersion(ILevel level) => level.AssetHash.ToString("x32", CultureInfo.InvariantCulture);

    private OrderedDictionary<string, object?> DescribeStart(ILevel level, IConfig config)
    {
        // A player must be loaded by now; unlike PlayerStreak, this method has no fallback for a
        // missing one.
        IPlayer player = _playerManager.Player!;
        Dictionary<string, int> gameEvents = ListGameEvents();
        OrderedDictionary<string, object?> parameters = new()
        {
            ["level_uid"] = level.Config.Uid,
            ["level_num"] = (float)level.GetNum(config),
            ["city"] = level.Config.LocationUid,
            ["difficulty"] = _difficulty,
            ["event_list"] = string.Join(',', gameEvents.Keys),
            ["event_score_multiplier"] = JsonSerializer.Serialize(gameEvents, GameJson.Options),
            ["number_times_played"] = _timesPlayed,
        };
        foreach ((string name, int score) in ListEventScores())
        {
            // Scores of zero are left out, so a missing key means no score or no matching event.
            if (score > 0)
                parameters[name] = score;
        }

        parameters["version"] = level.VersionHash;
        parameters["layout_version"] = LayoutVersion(level);
        parameters["winstreak"] = PlayerStreak;
        parameters["deduris_perks"] = _butlerGiftManager.InitialStreak;
        parameters["deduris_perks_win_streak"] = player.ButlerWinStreak;
        parameters["deduris_perks_longest_win_streak"] = player.ButlerLongestWinStreak;
        parameters["sdb_active"] = _sdbManager.SdbActiveWhenLevelStart;
        parameters["duration"] = LoadingTimeMetricsManager.GetLevelLoadingDuration();
        // Progress is added only when the feature is ready, which keeps an unavailable feature
        // apart from a progress of 0.
        if (_challengeTriviaManager.IsEnvironmentReady())
            parameters["challenge_trivia_progress"] = _challengeTriviaManager.CurrentWinCount;

        if (_sdbManager.IsEnvironmentReady())
            parameters["sdb_progress"] = _sdbManager.CurrentWinCount;

        return parameters;
    }

    private OrderedDictionary<string, object?> DescribeEnd(
        LevelOutcome outcome,
        ILevel level,
        int shuffleCount,
        IReadOnlyList<string> preLevelBoosters)
    {
        // The events are listed afresh rather than kept from the start, so one that ended or was
        // joined during the level changes the list.
        Dictionary<string, int> gameEvents = ListGameEvents();
        // The modifier matches the aim that the assist had at the outset: to let the player win or
        // to let the player lose.
        float skillModifier = AssistParams.OriginalAimAtWinningLevel
            ? _playerManager.GetOnAimToWinSkillModifier()
            : _playerManager.GetOnAimToLoseSkillModifier();
        // The booster tally is copied because ClearLevelData empties the shared dictionary, which
        // would otherwise change an event that still holds it. The skill modifier is sent as text
        // with two decimals and a point, so 0.456 becomes "0.46".
        return new OrderedDictionary<string, object?>
        {
            ["level_outcome"] = outcome.GetResult(),
            ["duration"] = SecondsSinceStart(),
            ["initial_moves"] = level.TurnsLimit,
            ["moves_left"] = _gameController.RemainingMoves,
            ["adjusted_moves_allowed"] = level.TurnsLimit + _gameController.ExtraMovesAdded,
            ["count_boosters_used"] = _counts.BoostsUsed,
            ["in_game_boosters_used"] = new Dictionary<string, int>(_boostersUsed),
            ["count_superboosts"] = _counts.SuperBoostsUsed,
            ["powerups_enabled"] = string.Join(',', preLevelBoosters),
            ["difficulty"] = _difficulty,
            ["city"] = level.Config.LocationUid,
            ["level_num"] = (double)level.GetNum(_config),
            ["level_uid"] = level.Config.Uid,
            ["number_times_played"] = _timesPlayed,
            ["number_of_times_5moves_bought"] = _counts.MovesBought,
            ["event_list"] = string.Join(',', gameEvents.Keys),
            ["event_score_multiplier"] = gameEvents,
            ["loss_reason"] = outcome.GetLossReason(_goalsSystem.GetGoalProgressValues()),
            ["usd_spent"] = _counts.UsdSpent,
            ["coins_spent"] = _counts.CoinsSpent,
            ["lives_remaining"] = _livesManager.NumberOfLives,
            ["shufle_count"] = shuffleCount,
            ["ad_bonus"] = GetAdBonus(),
            ["player_moves"] = GetReplayData(),
            ["version"] = level.VersionHash,
            ["layout_version"] = LayoutVersion(level),
            ["winstreak"] = PlayerStreak,
            ["deduris_perks"] = _butlerGiftManager.InitialStreak,
            ["sdb_active"] = _sdbManager.SdbActiveWhenLevelStart,
            ["powerups_created"] = _counts.GeneratedPowerUps,
            ["powerups_used"] = _counts.UsedPowerUps,
            ["regular_tiles_cleared"] = _counts.CrushedSimpleItems,
            ["time_to_move"] = _counts.SecondsUntilFirstMove,
            ["wasted_moves"] = _counts.WastedMoves,
            ["number_of_times_wheel_spins_bought"] = _counts.WheelSpinsBought,
            ["number_of_moves_from_wheel_spins"] = _counts.MovesWonFromWheelSpins,
            ["assist_aim_value"] = AssistParams.OriginalAimAtWinningLevel,
            ["assist_on_loss_streak"] = AssistParams.AssistOnLossStreak,
            ["skill_modifier"] = skillModifier.ToString("F2", CultureInfo.InvariantCulture),
        };
    }

    /// <summary>
    /// A short form used for both the start and the end of a recording. The streak is read anew, so
    /// it can differ between the two.
    /// </summary>
    private OrderedDictionary<string, object?> DescribeForRecording(ILevel level) => new()
    {
        ["level_uid"] = level.Config.Uid,
        ["difficulty"] = _difficulty,
        ["number_times_played"] = _timesPlayed,
        ["version"] = level.VersionHash,
        ["layout_version"] = LayoutVersion(level),
        ["winstreak"] = PlayerStreak,
    };

    /// <summary>The booster that an advertisement has brought, as reports number them.</summary>
    private int GetAdBonus()
    {
        // Reports carry these numbers, so a new booster needs a new number and not a reused one.
        switch (Inventory.BonusBooster)
        {
            case null or "":
                return 0;
            case InventoryItems.ExtraMoveBooster:
                return 1;
            case InventoryBoosters.LineCrushBooster:
                return 2;
            case InventoryBoosters.BombBooster:
                return 3;
            case InventoryBoosters.LightningStrikeBooster:
                return 4;
            case { } unknown:
                // An unknown booster is logged and reported as 0, like no bonus, so the end report
                // still goes out.
                QzvDebug.LogError(LogCat.Analytics, $"Unhandled ad bonus: {unknown}");
                return 0;
        }
    }
}
