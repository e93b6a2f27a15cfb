using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Rewards;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Leaderboards;

/// <summary>The weekly trophy tournament: its period, the player's score and streak, the posts and the prize.</summary>
/// <remarks>
/// Fetching the server's configuration joins its current period. Wins then add trophies, which are posted as increments. After
/// the end, the tournament waits for the final standings. Without a prize it then closes by itself; with one it stays
/// <see cref="WeeklyLeaderboardStatus.Ended"/> until the player has seen the leaderboard. Closing it joins the next period.
/// </remarks>
public sealed class WeeklyLeaderboardManager : ILevelCompanion
{
    public const string WeeklyLeaderboardUid = "weeklyleaderboard";

    private const string Category = LeaderboardFilterTypes.PlayersWeekly;
    private const double ScheduleRetrySeconds = 15;

    private IContext _context = null!;
    private ICalendar _calendar = null!;
    private IPlayerManager _playerManager = null!;
    private ILockManager _lockManager = null!;
    private TimeManager _timeManager = null!;
    private WeeklyLeaderboardConfig _weeklyLeaderboardConfig;
    private BrainCloudLeaderboardConfig? _bcConfig;
    private Tween? _scheduleRetry;
    private int _postCount;
    private int _postsUnderWay;

    /// <summary>The tournament was running at the first move of the current attempt.</summary>
    private bool _isAttemptCounted;

    /// <summary>The end of the period whose final standings have come; 0 for none.</summary>
    private double _settledPeriodEnd;

    /// <summary>The listed score whose shortfall has been posted. If it is still listed, nothing more is posted.</summary>
    private int? _toppedUpScore;

    public WeeklyLeaderboardStatus Status
    {
        get
        {
            if (State is null)
                return WeeklyLeaderboardStatus.Inactive;

            if (HaveJoinedSomePeriod)
                return DoesLocalTimeSpanContain ? WeeklyLeaderboardStatus.Active : WeeklyLeaderboardStatus.Ended;

            return DoesRemoteTimeSpanContain ? WeeklyLeaderboardStatus.Inactive : WeeklyLeaderboardStatus.OutOfBounds;
        }
    }

    public IEnumerable<LevelStake> Stakes => _isAttemptCounted
        && IsWeeklyTournamentUnlocked
        && IsMultiplierScoreStreakActive()
        && GetScoreMultiplier(includeCurrentAttempt: true) is > 1 and int multiplier
            ? [new LevelStake(LevelStakeKind.CompetitionEvent, multiplier)]
            : [];

    public bool HaveJoinedSomePeriod => PeriodEnd != 0;

    public bool DoesLocalTimeSpanContain => GetCurrentUtcDateTime() < GetEndTimeOfLastJoinedPeriod();

    public bool DoesRemoteTimeSpanContain => _bcConfig is not null && IsRunning(_bcConfig);

    public bool ActiveTimeNow
    {
        get
        {
            if (State is null)
                QzvDebug.LogError(LogCat.Leaderboards, "Trying to access ActiveTimeNow having no state");

            return DoesLocalTimeSpanContain;
        }
    }

    /// <summary>The server has sent the standings of the joined period since it ended.</summary>
    public bool HasFinalStandings => HaveJoinedSomePeriod && _settledPeriodEnd == PeriodEnd;

    public int WeeklyTrophiesScore => State?.CurrentScore ?? 0;

    /// <summary>The trophies that the last win added, which is the amount to post.</summary>
    public int LastDeltaTrophies { get; set; }

    public int RewardMultiplier { get; private set; } = 1;

    public bool ShouldShowRewardMultiplierSticker => RewardMultiplier > 1;

    public bool DebugMode => !_weeklyLeaderboardConfig.IsNull() && _weeklyLeaderboardConfig.DebugMode;

    public bool IsWeeklyTournamentUnlocked =>
        !_lockManager.IsLocked("trophies", LockItemType.Quests)
        && !_lockManager.IsLocked("weekly_tournament", LockItemType.Quests);

    public RotatingLeaderboardPeriodParams ParamsLastJoinedPeriod => new()
    {
        EndTimeOfLastJoinedPeriod = (long)PeriodEnd,
        TournamentCodeOfLastJoinedPeriod = State?.TournamentCodeOfLastJoinedPeriod,
    };

    private WeeklyLeaderboardState? State => _playerManager?.Player?.WeeklyLeaderboardState;

    private ScoreStreak Streak
    {
        get => State is { } state
            ? new(state.FailedWinAttempts, state.MultiplierStreak, state.MultiplierStreakCached)
            : default;
        set
        {
            if (State is { } state)
                (state.FailedWinAttempts, state.MultiplierStreak, state.MultiplierStreakCached) = value;
        }
    }

    private double PeriodEnd => State?.EndTimeOfLastJoinedPeriod ?? 0;

    private ILeaderboardManager Leaderboards => _context.Resolve<ILeaderboardManager>();

    private WeeklyLeaderboardRewardsManager Rewards => _context.Resolve<WeeklyLeaderboardRewardsManager>();

    private BrainCloudManager Backend => _context.Resolve<BrainCloudManager>();

    /// <summary>
    /// Call it with the context of the running game; the manager itself exists from the loading of the account on.
    /// </summary>
    public void Init(IContext context)
    {
        _context = context;
        _playerManager = context.Resolve<IPlayerManager>();
        _lockManager = context.Resolve<ILockManager>();
        _timeManager = context.Resolve<TimeManager>();
        var config = context.Resolve<IConfig>();
        _weeklyLeaderboardConfig = config.TryGetDefaultFromDictionary<WeeklyLeaderboardConfig>();
        RewardMultiplier = GameEventUtils.GetRewardMultiplier(config.Get<GameEventConfig>(), WeeklyLeaderboardUid);
        _calendar = context.Resolve<ICalendar>();
        _calendar.AddDates(() => [GetEndTimeOfLastJoinedPeriod().ToUnixTimeSeconds()]);
        var dispatcher = context.Resolve<IEventDispatcher>();
        dispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        dispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    public string GetWeeklyLeaderboardUidForBrainCloud() => DebugMode ? WeeklyLeaderboardUid + "_debug" : WeeklyLeaderboardUid;

    public DateTime GetCurrentUtcDateTime() => _timeManager.GetCurrentDateTime()
        .AddSeconds(_weeklyLeaderboardConfig.IsNull() ? 0 : _weeklyLeaderboardConfig.DebugLocalTimeOffsetInSeconds);

    /// <summary>Returns the earliest date if the player has joined no period.</summary>
    public DateTime GetEndTimeOfLastJoinedPeriod() =>
        PeriodEnd > 0 ? Util.UnixTimeStampInMsecsToDateTime((long)PeriodEnd) : DateTime.MinValue;

    public TimeSpan GetTimeLeft()
    {
        if (State is null)
            QzvDebug.LogError(LogCat.Leaderboards, "Trying to access GetTimeLeft while having no state");

        return DoesLocalTimeSpanContain ? GetEndTimeOfLastJoinedPeriod() - GetCurrentUtcDateTime() : TimeSpan.Zero;
    }

    /// <summary>
    /// Fetches the server's schedule if needed, and joins its period if none is joined. If that fails, it asks again later.
    /// </summary>
    public Task GetWeeklyLeaderboardConfigAsync()
    {
        if (_bcConfig is not null || !ConnectivityStatusManager.ConnectivityReachable || !Backend.IsAuthenticated)
            return Task.CompletedTask;

        var answered = new TaskCompletionSource();
        string id = GetWeeklyLeaderboardUidForBrainCloud();
        Backend.GetLeaderboardConfig([id], OnAnswer, OnFailure);
        return answered.Task;

        void OnFailure()
        {
            // No trophy counts before a period is joined.
            AskForScheduleLater();
            answered.SetResult();
        }

        void OnAnswer(BCLeaderboardConfigData reply)
        {
            if (reply.Data?.response?.GetValueOrDefault(id) is { } config && (HaveJoinedSomePeriod || IsRunning(config)))
            {
                _bcConfig = config;
                JoinCurrentPeriodIfNeeded(config);
            }

            answered.SetResult();
        }
    }

    public void JoinCurrentPeriodIfNeeded(BrainCloudLeaderboardConfig? config)
    {
        if (!HaveJoinedSomePeriod)
            JoinCurrentPeriod(config);
    }

    public void JoinCurrentPeriod(BrainCloudLeaderboardConfig? config)
    {
        if (config is null)
        {
            QzvDebug.LogError(LogCat.Leaderboards, "LB DEBUG: Can not join leaderboard: no config found");
            return;
        }

        long endingAt = config.CurrentPeriod?.EndingAt ?? 0;
        if (State is { } state && GetCurrentUtcDateTime() < Util.UnixTimeStampInMsecsToDateTime(endingAt))
        {
            state.EndTimeOfLastJoinedPeriod = endingAt;
            state.TournamentCodeOfLastJoinedPeriod = config.TConfigs?.Values.FirstOrDefault()?.TConfigCode;
            _playerManager.MarkDirty(force: false);
            _calendar.LookAgain();
            return;
        }

        QzvDebug.LogError(LogCat.Leaderboards, $"LB DEBUG: Can not join leaderboard, endingAt = {endingAt}");
        Leaderboards.ResetWeeklyData();
        Reset();
        Leaderboards.ReloadWeeklyData(affectUi: true);
    }

    /// <summary>Asks for the final standings of an ended period, or closes the period if they bring no prize.</summary>
    public void TryRefreshLeaderboardPeriod()
    {
        if (Status != WeeklyLeaderboardStatus.Ended)
            return;

        if (!HasFinalStandings || !RewardsUtility.IsRewardValid(Rewards.GetBestOwnReward()))
            EndCurrentWeeklyLeaderboard();
    }

    /// <summary>Pays the prize of an ended period, closes the period and joins the next. It needs a connection.</summary>
    /// <remarks>Until the final standings have come it only asks for them, because they decide the prize.</remarks>
    public void EndCurrentWeeklyLeaderboard()
    {
        if (Status != WeeklyLeaderboardStatus.Ended || !ConnectivityStatusManager.ConnectivityReachable)
            return;

        if (!HasFinalStandings)
        {
            Leaderboards.ReloadWeeklyData(affectUi: true);
            return;
        }

        int place = Leaderboards.GetOwnPlayerRankPosition(Category);
        Dictionary<string, int>? reward = Rewards.GetBestOwnReward();
        (string category, string family, string item) = Rewards.GetWeeklyEventCurFlowData();
        Leaderboards.ClearLastSeenRanks(Category);

        // The period is closed first, so that no save holds the prize together with the claim to it.
        Reset();
        if (reward is not null && RewardsUtility.IsRewardValid(reward))
        {
            _context.Resolve<IWalletManager>().TransactionController.MakeTransaction(
                new Transaction().AddTag(TransactionTag.WeeklyLeaderboard).SetAnalyticsData(category, family, item).Earn(reward));
            ShowCongratulation(place, reward);
        }

        Leaderboards.ResetWeeklyData();
        var dispatcher = _context.Resolve<IEventDispatcher>();
        dispatcher.TriggerEvent(dispatcher.GetMessage<LeaderboardMadeDirty>());
        Leaderboards.ReloadWeeklyData(affectUi: false);
    }

    /// <summary>Presents a prize that has been booked.</summary>
    public void ShowReward(Dictionary<string, int> reward)
    {
        if (!RewardsUtility.IsRewardValid(reward))
            return;

        var model = new CurrenciesRewardViewModel
        {
            RewardDict = reward,
            TitleText = "ANNOUNCEMENT_REWARD_TITLE",
            SubtitleText = "ANNOUNCEMENT_REWARD_SUBTITLE",
        };
        _context.Resolve<IModalsBuilder>()
            .ShowReward(model, _context.Resolve<IUIWalletManager>(), TransactionTag.WeeklyLeaderboard, ShowMode.Delayed);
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

    /// <summary>Posts the trophies of the last win, and returns false if there are none or there is no connection.</summary>
    /// <param name="callback">Gets false if nothing is posted, and true on success. A failed post does not call it.</param>
    public bool TrySubmitToWeeklyLeaderboard(Action<bool>? callback = null)
    {
        if (LastDeltaTrophies <= 0 || !ConnectivityStatusManager.ConnectivityReachable)
        {
            callback?.Invoke(false);
            return false;
        }

        Post(LastDeltaTrophies, () => callback?.Invoke(true));
        return true;
    }

    /// <summary>Takes the server's score while the tournament runs. A saved score above it is kept; -1 is ignored.</summary>
    public void SetScore(int trophies)
    {
        if (Status != WeeklyLeaderboardStatus.Active || trophies == -1 || State is not { } state)
            return;

        state.CurrentScore = Math.Max(state.CurrentScore, trophies);
        state.LastAddedScoreDelta = 0;
    }

    /// <summary>Counts the attempt as lost until it is won.</summary>
    public void ProcessOnFirstMove()
    {
        _isAttemptCounted = Status == WeeklyLeaderboardStatus.Active;
        if (_isAttemptCounted)
            IncrementFailedAttempt();
    }

    public void ProcessOnShuffleFailed()
    {
        if (_isAttemptCounted)
            Streak = Streak.AfterAttempt(isShuffleFailed: true);
    }

    /// <summary>An attempt counts as lost from its first move on.</summary>
    public void IncrementFailedAttempt() => Streak = Streak.AfterFirstMove();

    /// <summary>Takes back the failed attempt, because the level was won.</summary>
    public void DecrementFailedAttempt()
    {
        if (State is { FailedWinAttempts: < 1 })
        {
            QzvDebug.LogWarning(
                LogCat.Leaderboards,
                "Failed attempts shouldn't be a negative number. Check Increment and Decrement logic");
        }

        Streak = Streak.AfterAttempt(isShuffleFailed: false);
    }

    public bool IsMultiplierScoreStreakActive() =>
        Status == WeeklyLeaderboardStatus.Active
        && !_weeklyLeaderboardConfig.IsNull()
        && _weeklyLeaderboardConfig is { DoubleScoreStreakEnabled: true, ScoreMultiplierLength: > 0 };

    /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
    public int GetScoreMultiplier(bool includeCurrentAttempt)
    {
        int streak = (includeCurrentAttempt ? State?.MultiplierStreakCached : State?.MultiplierStreak) ?? 0;
        return GameEventUtils.GetScoreMultiplier(
            streak, _weeklyLeaderboardConfig.ScoreMultiplier, _weeklyLeaderboardConfig.ScoreMultiplierLength);
    }

    public int GetLowestMultiplier() => GameEventUtils.GetLowestMultiplier(
        _weeklyLeaderboardConfig.ScoreMultiplier, _weeklyLeaderboardConfig.ScoreMultiplierLength);

    /// <summary>Leaves the joined period without a prize.</summary>
    public void Reset()
    {
        (_bcConfig, _toppedUpScore) = (null, null);
        LastDeltaTrophies = 0;
        ResetStateToDefault();
    }

    public void ResetStateToDefault()
    {
        if (State is not { } state)
            return;

        state.CurrentScore = state.LastAddedScoreDelta = state.FailedWinAttempts = 0;
        state.MultiplierStreak = state.MultiplierStreakCached = 0;
        state.EndTimeOfLastJoinedPeriod = 0;
        state.TournamentCodeOfLastJoinedPeriod = null;
    }

    /// <summary>Cancels the timer for another request of the schedule.</summary>
    public void Restart()
    {
        _scheduleRetry?.Stop();
        _scheduleRetry = null;
    }

    /// <summary>Follows a new copy of the player, which may be in another period or in none.</summary>
    internal void Rebind()
    {
        (_bcConfig, _toppedUpScore, _settledPeriodEnd) = (null, null, 0);
        _calendar.LookAgain();
    }

    internal WeeklySnapshot TakeSnapshot() =>
        new(PeriodEnd, Status == WeeklyLeaderboardStatus.Ended, _postsUnderWay == 0 ? _postCount : null);

    internal bool IsSamePeriod(WeeklySnapshot snapshot) => snapshot.PeriodEnd == PeriodEnd;

    /// <summary>Follows an answer of the server: settles an ended period, or posts the trophies that the server lacks.</summary>
    /// <param name="asked">The tournament when the request left.</param>
    /// <param name="listedScore">The player's score in the answer; 0 without a row.</param>
    internal void TakeAnswer(WeeklySnapshot asked, int listedScore)
    {
        bool isFinal = asked.HasEnded && _settledPeriodEnd != asked.PeriodEnd;
        if (isFinal)
            _settledPeriodEnd = asked.PeriodEnd;

        SetScore(listedScore);
        TryRefreshLeaderboardPeriod();

        // An open map may have shown its popups while it still waited for the standings.
        if (isFinal && Status == WeeklyLeaderboardStatus.Ended)
            _context.Resolve<IEventDispatcher>().Send<DateBoundaryPassed>();

        // An answer that has crossed a post may lack its trophies, although the server has them by now.
        int shortfall = WeeklyTrophiesScore - listedScore;
        if (Status == WeeklyLeaderboardStatus.Active && shortfall > 0 && asked.PostCount == _postCount
            && _toppedUpScore != listedScore)
        {
            Post(shortfall, () => _toppedUpScore = listedScore);
        }
    }

    private void AskForScheduleLater()
    {
        _scheduleRetry?.Stop();
        _scheduleRetry = Tweens.Delay(ScheduleRetrySeconds, () =>
        {
            _scheduleRetry = null;
            if (ConnectivityStatusManager.ConnectivityReachable && Backend.IsAuthenticated)
                Leaderboards.ReloadWeeklyData(affectUi: true);
            else
                AskForScheduleLater();
        });
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => TryRefreshLeaderboardPeriod();

    private bool IsRunning(BrainCloudLeaderboardConfig config) =>
        config is { RotationType: "DAILY" or "WEEKLY" or "ADHOC", CurrentPeriod: { } period }
        && period.ContainsTime(GetCurrentUtcDateTime());

    private void Post(int trophies, Action onPosted)
    {
        _postCount++;
        _postsUnderWay++;
        PostWhenSaved(trophies, onPosted).Forget();
    }

    /// <summary>Trophies that are not posted are missing in the server's next answer, which posts them.</summary>
    private async Task PostWhenSaved(int trophies, Action onPosted)
    {
        if (await _playerManager.SaveFrameAsync())
            Backend.PostScoreToLeaderboard(GetWeeklyLeaderboardUidForBrainCloud(), trophies, null, OnSuccess, OnFailure);
        else
            OnFailure();

        void OnSuccess()
        {
            _postsUnderWay--;
            Leaderboards.ReloadAllData(affectUi: true);
            onPosted();
        }

        void OnFailure()
        {
            _postsUnderWay--;
            QzvDebug.Log(LogCat.Leaderboards, "PostScoreToLeaderboard Failed");
        }
    }

    private void ShowCongratulation(int place, Dictionary<string, int> reward) => _context.Resolve<IModalsBuilder>()
        .CreateModalView<WeeklyEventCongratsController>(ModalsType.WeeklyEventCongrats)!
        .SetupAndShow(rewarded: true, place, Category, () => ShowReward(reward));
}
