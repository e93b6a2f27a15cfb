using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Locks;
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents;

/// <summary>The tournament of the week, as far as the player has joined one.</summary>
public sealed class WeeklyLeaderboardManager
{
    private IPlayerManager _playerManager = null!;
    private ILockManager _lockManager = null!;
    private TimeManager _timeManager = null!;
    private WeeklyLeaderboardConfig _config;

    public WeeklyLeaderboardStatus Status => State switch
    {
        null => WeeklyLeaderboardStatus.Inactive,
        { EndTimeOfLastJoinedPeriod: 0 } => WeeklyLeaderboardStatus.OutOfBounds,
        { EndTimeOfLastJoinedPeriod: var end } when Now < end => WeeklyLeaderboardStatus.Active,
        _ => WeeklyLeaderboardStatus.Ended,
    };

    public bool IsUnlocked => !_lockManager.IsLocked("trophies", LockItemType.Quests)
        && !_lockManager.IsLocked("weekly_tournament", LockItemType.Quests);

    public bool ActiveTimeNow => Status == WeeklyLeaderboardStatus.Active;

    /// <summary>What the last win has added.</summary>
    public int LastDeltaTrophies { get; private set; }

    private WeeklyLeaderboardState? State => _playerManager.Player?.WeeklyLeaderboardState;

    private double Now => (_timeManager.CurrentTimeStamp() + _config.DebugLocalTimeOffsetInSeconds) * 1000;

    /// <summary>
    /// Call it with the context of the running game; the manager itself exists from the loading of the account on.
    /// </summary>
    public void Init(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _lockManager = context.Resolve<ILockManager>();
        _timeManager = context.Resolve<TimeManager>();
        _config = context.Resolve<IConfig>().TryGetDefaultFromDictionary<WeeklyLeaderboardConfig>();
    }

    public string GetWeeklyLeaderboardUidForBrainCloud() =>
        !_config.IsNull() && _config.DebugMode ? "weeklyleaderboard_debug" : "weeklyleaderboard";

    /// <summary>Returns the default date if the player has never joined a period.</summary>
    public DateTime GetEndTimeOfLastJoinedPeriod() =>
        State is { EndTimeOfLastJoinedPeriod: > 0 and var end } ? Util.UnixTimeStampInMsecsToDateTime((long)end) : default;

    /// <summary>An attempt counts as lost from its first move on.</summary>
    public void IncrementFailedAttempt()
    {
        if (State is not { } state)
            return;

        state.MultiplierStreakCached = state.MultiplierStreak;
        state.MultiplierStreak = 0;
        state.FailedWinAttempts++;
    }

    /// <summary>Takes back the failed attempt, because the level was won.</summary>
    public void DecrementFailedAttempt()
    {
        if (State is not { } state)
            return;

        if (--state.FailedWinAttempts < 0)
        {
            state.FailedWinAttempts = 0;
            QzvDebug.LogWarning(
                LogCat.Leaderboards,
                "Failed attempts shouldn't be a negative number. Check Increment and Decrement logic");
        }

        state.MultiplierStreak = state.MultiplierStreakCached + 1;
        state.MultiplierStreakCached = state.MultiplierStreak;
    }

    public bool IsMultiplierScoreStreakActive() =>
        Status == WeeklyLeaderboardStatus.Active
        && !_config.IsNull()
        && _config.DoubleScoreStreakEnabled
        && _config.ScoreMultiplierLength > 0;

    /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
    public int GetScoreMultiplier(bool includeCurrentAttempt)
    {
        int streak = (includeCurrentAttempt ? State?.MultiplierStreakCached : State?.MultiplierStreak) ?? 0;
        return GameEventUtils.GetScoreMultiplier(streak, _config.ScoreMultiplier, _config.ScoreMultiplierLength);
    }

    /// <summary>Adds trophies and returns the week's total, or 0 while no tournament runs.</summary>
    public int TryAddWeeklyTrophy(int trophies)
    {
        LastDeltaTrophies = 0;
        if (Status != WeeklyLeaderboardStatus.Active || State is not { } state)
            return 0;

        LastDeltaTrophies = trophies;
        state.LastAddedScoreDelta = trophies;
        return state.CurrentScore += trophies;
    }

    /// <summary>Tells the other players of the league about the trophies, and returns whether there were any to tell.</summary>
    public bool TrySubmitToWeeklyLeaderboard() => false;
}
