using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents;

/// <summary>An event in which the members of a team add up the scores of the levels that they win.</summary>
/// <remarks>
/// It is launched while the save holds a state for it, and joined once the player is in a team. It is over when its time has run
/// out (<see cref="Finished"/>) or the team has reached the last milestone (<see cref="Completed"/>). Prizes for places then wait
/// for <see cref="HasFinalStandings"/>. When none is left the event is finalized, and then released, which deletes the state.
/// </remarks>
public abstract class TeamEvent : IGameEventWithResources, IComparableEvent
{
    /// <summary>The milestone index that means all milestones whose chests are ready.</summary>
    public const int AllMilestones = -1;

    public const int NoIndex = -1;

    private const string InTeamDescLocTextId = "TEAM_COOP_IN_TEAM_DESC";
    private const string NotInTeamDescLocTextId = "TEAM_COOP_NOT_IN_TEAM_DESC";
    private const string InTeamInfoDescriptionId = "TEAM_COOP_IN_TEAM_INFO_DESC";
    private const string EventTimerCompletedLocTextId = "EVENT_TIMER_COMPLETED_LOC";
    private const string EventTimerFinishedLocTextId = "FINISHED_LOC";
    private const string OpenTimerButtonLocTextId = "OPEN_BUTTON_LOC";
    private const string CompletedFinalizedLocTextId = "TEAM_COOP_COMPLETED_FINALIZED_LOC";
    private const string FinishedFinalizedLocTextId = "TEAM_COOP_FINISHED_FINALIZED_LOC";
    private const string NotLaunchedError = "Event is not launched";
    private const int NoVersion = -1;

    private readonly ScheduleRow _schedule;
    private readonly ISchedulableDataProvider _clock;
    private readonly IConfig _config;
    private readonly GameNotificationManager _notificationManager;

    /// <summary>The state for which the backend has sent standings since the event has been over.</summary>
    private PBTeamCoopEventState? _stateWithFinalStandings;

    protected TeamEvent(IContext context, TeamEventConfig row, ISchedulableDataProvider clock)
    {
        EventConfig = row.UnPack();
        Uid = row.Uid;
        EventResourceId = Uid.RemoveDigits() ?? "";
        _schedule = new ScheduleRow(row);
        _clock = clock;
        _config = context.Resolve<IConfig>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        PlayerManager = context.Resolve<IPlayerManager>();
        BrainCloudManager = context.Resolve<BrainCloudManager>();
        LocalizationManager = context.Resolve<ILocalizationManager>();
        ModalsBuilder = context.Resolve<IModalsBuilder>();
        AccountManager = context.Resolve<IAccountManager>();
    }

    /// <summary>Raised when a state has been created, which for a battle is some time after <see cref="ProcessState"/>.</summary>
    public event Action<TeamEvent>? Launched;

    /// <summary>Raised when the player has left the team, while the chests of that team can still be paid.</summary>
    public event Action<TeamEvent>? TeamLeft;

    /// <summary>Gets the uid, and whether the event was released, after each fetch, viewing and claim.</summary>
    public Action<string, bool>? OnAfterViewingStateUpdate { get; set; }

    public string Uid { get; }

    public string EventResourceId { get; }

    public TeamEventConfigT EventConfig { get; }

    /// <summary>Null while the event is not launched. It is read from the save, so replaced event objects agree on it.</summary>
    public PBTeamCoopEventState? State =>
        PlayerManager.Player?.TeamEventStateProxy.GetEventState(Uid) is { CurrentStartTimestamp: not 0 } state ? state : null;

    public TeamCoopLeaderboardData? LeaderboardData => Leaderboard.LeaderboardData;

    public string MainTitle => LocalizationManager.getLocalizedText(EventConfig.MainTitleLocTextId ?? "");

    public bool ShouldKeepResourceLoaded => IsLaunched;

    public bool IsLaunched => State is not null;

    public bool Joined => State is { Joined: true };

    public bool Finalized => State is { Finalized: true };

    /// <summary>Also true while the event is not launched.</summary>
    public bool Finished => !IsYetToBegin && GetTimeLeft() <= TimeSpan.Zero;

    public bool Completed =>
        State is { } state && (LeaderboardData is null ? state.PrevShownTeamScore : state.CurrentTeamScore) >= MaxScore;

    /// <summary>Whether the standings are from the backend, and from after the event finished or was completed.</summary>
    public bool HasFinalStandings => State is { } state && state == _stateWithFinalStandings && LeaderboardData is not null;

    /// <summary>Whether the schedule has a window open now.</summary>
    public bool IsOpen => DoesMyTimeSpanContain(_clock.GetCurrentUtcDateTime());

    public bool CanSendScore => Joined && IsOpen && IsSamePeriod;

    public bool ShouldShowIcon =>
        State is { } state && !IsYetToBegin && (state.Joined || (IsOpen && !state.TeamChangedDuringCurrentPeriod));

    public bool IsUnlocked => AccountManager.Profile.HighestPassedLevelId is { Length: > 0 } level
        && LevelHelper.GetLevelSortOrder(_config, level) >= GetUnlockLevelSortOrder();

    public bool WasNotIntroduced => State is { WasIntroduced: false };

    public virtual bool IsReadyToLaunch =>
        !IsLaunched && ConnectivityStatusManager.ConnectivityReachable
        && unchecked((int)PeriodStart) != LastFinalizedEpisodeTimestamp && IsOpen;

    /// <summary>True if the next period has begun, but can't launch because the prizes of this one wait.</summary>
    public bool IsOverdue => Joined && HasFinalStandings && !IsSamePeriod && IsOpen;

    public bool ReadyToFinalize => Joined && HasFinalStandings && !HasAnyRewardsToCollect;

    /// <summary>Whoever is in a team joins at once. Without a score, there is nothing to keep if the clock goes back.</summary>
    public bool IsReadyToRelease =>
        IsLaunched && ConnectivityStatusManager.ConnectivityReachable
        && (Finalized || (Joined ? CurrentOwnScore == 0 && IsYetToBegin : !(IsSamePeriod && IsOpen)));

    public int CurrentTeamTotalScore => State?.CurrentTeamScore ?? 0;

    public int PrevShownTeamTotalScore => State?.PrevShownTeamScore ?? 0;

    public int CurrentOwnScore => State?.CurrentOwnScore ?? 0;

    public int CurrentSubmittedOwnScore => State?.CurrentSubmittedOwnScore ?? 0;

    public int LastAddedScoreDeltaToShow => State?.LastAddedScoreDeltaToShow ?? 0;

    public IReadOnlyList<TeamCoopMilestoneConfigT> MilestoneConfigs => EventConfig.MilestoneConfigs ?? [];

    /// <summary>The score of the last milestone. Without milestones, no team can reach it.</summary>
    public int MaxScore => MilestoneConfigs is [.., var last] ? last.Scores : int.MaxValue;

    public int CurrentMilestoneMaxScore => GetMilestoneScore(GetMilestoneIndexForScore(CurrentTeamTotalScore));

    public bool HasMilestoneProgress =>
        GetMilestoneIndexForScore(CurrentTeamTotalScore) > GetMilestoneIndexForScore(PrevShownTeamTotalScore);

    public IReadOnlyList<MilestoneState> CurrentMilestoneStates => State?.MilestoneStates ?? [];

    public IReadOnlyList<MilestoneState> PrevShownMilestoneStates => State?.PrevShownMilestoneStates ?? [];

    public bool HasAnyRewardsToCollect =>
        HasMilestoneRewardsToCollect(AllMilestones) || HasContributionRewardToCollect || HasTeamVsTeamRewardToCollect;

    public bool HasContributionRewardToCollect =>
        HasFinalStandings
        && !State!.ContributionRewardCollected
        && OwnEntry is { Score: > 0, Rank: >= 1 } own
        && own.Rank <= EventConfig.TopPlayersRewards?.Count;

    public virtual bool HasTeamVsTeamRewardToCollect => false;

    /// <summary>A new empty reward.</summary>
    protected static Dictionary<string, int> EmptyRewardDict => [];

    protected ITeamEventLeaderboard Leaderboard { get; init; } = null!;

    protected IPlayerManager PlayerManager { get; }

    protected BrainCloudManager BrainCloudManager { get; }

    protected ILocalizationManager LocalizationManager { get; }

    protected IModalsBuilder ModalsBuilder { get; }

    protected IAccountManager AccountManager { get; }

    /// <summary>Whether the state belongs to the window that runs now or ran last.</summary>
    protected bool IsSamePeriod => State?.CurrentStartTimestamp == PeriodStart;

    protected TeamCoopLeaderboardEntryData? OwnEntry =>
        LeaderboardData?.TeamLeaderboardEntries.Find(entry => entry.PlayerId == BrainCloudManager.ProfileId);

    protected TeamVsTeamLeaderboardEntryData? OwnTeamEntry => AccountManager.Profile.CurrentTeam is { } team
        ? LeaderboardData?.TeamVsTeamLeaderboardEntries.Find(entry => entry.TeamUid == team.TeamUid)
        : null;

    private bool IsYetToBegin =>
        SchedulableConfigUtils.IsYetToBegin(State?.CurrentStartTimestamp ?? 0, _clock.GetCurrentUtcDateTime());

    private BaseNotifier Badge => _notificationManager.GetTeamCoopEventNotifier(Uid);

    private long PeriodStart => (long)SchedulableConfigUtils.GetLastStartTime(_schedule, _clock).ToUnixTimeSeconds();

    /// <summary>The low 32 bits of the start of the last period that was finalized, or -1. It outlasts the state.</summary>
    private int LastFinalizedEpisodeTimestamp
    {
        get => PlayerManager.Player?.GameEventStateProxy.GetPersistentInteger(LastFinalizedKey) ?? -1;
        set => PlayerManager.Player?.GameEventStateProxy.SetPersistentInteger(LastFinalizedKey, value);
    }

    private string LastFinalizedKey => $"{Uid}_teamcoop_last_finalized_timestamp";

    public static bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>An event that only waits for its prizes to be claimed comes after a running one.</summary>
    public int CompareTo(IComparableEvent? other)
    {
        if (other is not TeamEvent teamEvent)
            return -1;

        int byState = Finished.CompareTo(teamEvent.Finished);
        return byState != 0 ? byState : string.CompareOrdinal(Uid, other.Uid);
    }

    public TimeSpan GetTimeLeft() => IsSamePeriod ? SchedulableConfigUtils.GetTimeLeft(_schedule, _clock) : TimeSpan.Zero;

    public bool DoesMyTimeSpanContain(DateTime utcTime) =>
        SchedulableConfigUtils.DoesMyTimeSpanContain(_schedule, _clock, utcTime);

    public float GetUnlockLevelSortOrder() => LevelHelper.GetLevelSortOrder(_config, EventConfig.RequiredLevelUid ?? "");

    /// <summary>Launches, releases, joins or leaves the event, whichever is due.</summary>
    public void ProcessState()
    {
        if (IsReadyToRelease)
            Release();

        // The next period may have begun long ago, so a released event launches in the same pass.
        if (IsReadyToLaunch)
        {
            if (IsUnlocked)
                Launch();
        }
        else if (!Joined && AccountManager.IsInTeam)
        {
            JoinIfLaunched();
        }
        else if (Joined && !AccountManager.IsInTeam)
        {
            OnTeamChanged();
        }

        UpdateBadge();
    }

    public void JoinIfLaunched()
    {
        if (State is not { } state)
            return;

        Analytics.LogEvent(new TeamCoopEventAnalyticsRoundStarted(Uid, AccountManager.Profile.CurrentTeam));
        state.Joined = true;
        UpdateBadge();
        PlayerManager.MarkDirty(force: false);
    }

    public void MarkAsIntroduced() => State?.WasIntroduced = true;

    /// <summary>Takes the badge off an event that the player has not joined.</summary>
    public void MarkInvitationSeen()
    {
        State?.WaitingToBeNotified = false;
        UpdateBadge();
        PlayerManager.MarkDirty(force: false);
    }

    public void TryFinalize()
    {
        if (!ReadyToFinalize || State is not { Finalized: false } state)
            return;

        Analytics.LogEvent(new TeamCoopEventAnalyticsRoundEnded(
            Uid, state.CurrentTeamScore, state.CurrentOwnScore, AccountManager.Profile.CurrentTeam));
        state.Finalized = true;
        LastFinalizedEpisodeTimestamp = unchecked((int)state.CurrentStartTimestamp);
        PlayerManager.MarkDirty(force: false);
    }

    /// <summary>Notes what the event's screen has shown, when it closes.</summary>
    public void ProcessAfterViewing()
    {
        if (State is { } state)
        {
            (state.PrevShownTeamScore, state.PrevShownOwnScore) = (state.CurrentTeamScore, state.CurrentOwnScore);
            UpdateMilestones();
            PlayerManager.MarkDirty(force: false);
        }

        UpdateBadge();
    }

    /// <summary>Releases the event if that is due, and launches its next period if that runs already.</summary>
    public void TryLeaveAndRelease()
    {
        if (IsReadyToRelease)
            ProcessState();
        else
            OnAfterViewingStateUpdate?.Invoke(Uid, false);
    }

    public void Release()
    {
        Badge.ResetNotifier();
        DropState();
        OnAfterViewingStateUpdate?.Invoke(Uid, true);
    }

    /// <summary>Returns the score for winning a level. An unknown level logs an error and gives 0.</summary>
    public int GetScoreValue(string levelUid)
    {
        if (_config.Get<ProgressionLevelConfig>() is not { } levels
            || !levels.TryGetValue(levelUid, out ProgressionLevelConfig level))
        {
            QzvDebug.LogError(LogCat.Events, $"TeamCoopEvent: {levelUid} not found");
            return 0;
        }

        if (EventConfig.ScoreForLevelDifficulty is { Count: > 0 } scores)
            return scores[Math.Clamp(level.Difficulty, 0, scores.Count - 1)];

        QzvDebug.LogError(LogCat.Events, "TeamCoopEvent: difficulty score map not found for " + Uid);
        return 0;
    }

    /// <summary>Counts a won level locally. Returns false if it gives no score or the event takes none now.</summary>
    public bool AddScore(string levelUid)
    {
        int score = GetScoreValue(levelUid);
        if (score < 1 || !CanSendScore)
            return false;

        State!.LastAddedScoreDeltaToShow = score;
        State.CurrentOwnScore += score;
        return true;
    }

    public void DebugAddScore(int delta) => DebugSetScore(CurrentOwnScore + delta);

    public void DebugSetScore(int score)
    {
        if (State is { } state)
            state.CurrentOwnScore = score;
        else
            QzvDebug.LogError(LogCat.Events, NotLaunchedError);
    }

    public void SetSubmittedScore(int score) => State?.CurrentSubmittedOwnScore = score;

    public void ClearLastAddedScoreDeltaToShow() => State?.LastAddedScoreDeltaToShow = 0;

    public int GetCurrentScore(TeamEventLeaderboardType type) =>
        type == TeamEventLeaderboardType.Battle ? CurrentTeamTotalScore : CurrentOwnScore;

    public int GetPrevShownOwnScore(TeamEventLeaderboardType type) =>
        (type == TeamEventLeaderboardType.Battle ? State?.PrevShownTeamScore : State?.PrevShownOwnScore) ?? 0;

    public int PrevShownOwnIndex(TeamEventLeaderboardType type) => (type == TeamEventLeaderboardType.Battle
        ? State?.PrevShownOwnTeamLeaderboardIndex
        : State?.PrevShownOwnLeaderboardIndex) ?? 0;

    public void SetLastShownIndex(int index, TeamEventLeaderboardType type)
    {
        if (type == TeamEventLeaderboardType.Battle)
            State?.PrevShownOwnTeamLeaderboardIndex = index;
        else
            State?.PrevShownOwnLeaderboardIndex = index;
    }

    /// <summary>Sends the player's score. The callback runs only if standings come back.</summary>
    public async Task SubmitScore(Action<bool>? callback = null)
    {
        if (State is not { } state)
        {
            QzvDebug.LogError(LogCat.Events, NotLaunchedError);
            return;
        }

        ForgetVersionZero(state);
        if (await ExchangeAsync(state, () => Leaderboard.SubmitScore(state.CurrentOwnScore, Uid)) is not null)
            callback?.Invoke(true);
    }

    /// <summary>Fetches the standings. The callback always runs; after a failure it gets null and false.</summary>
    public async Task FetchData(Action<TeamCoopLeaderboardData?, bool>? callback)
    {
        TeamCoopLeaderboardData? data = null;
        if (State is { } state)
        {
            ForgetVersionZero(state);
            data = await ExchangeAsync(
                state, () => Leaderboard.FetchData(Uid, state.LocalLeaderboardId ?? Uid, state.LocalLeaderboardVersion));
        }

        // Offline the failure is known at once, while the screen that asks is still opening and can't close yet.
        if (data is null)
            await Frames.Next();

        callback?.Invoke(data, data is not null);
    }

    /// <summary>Fetches the standings of a joined event, and closes it if it is over and has nothing to give.</summary>
    /// <param name="silent">True skips the fetch while another call is under way.</param>
    public void FetchLeaderboardData(bool silent)
    {
        if (!Joined || (silent && Leaderboard.FetchingDataNow))
            return;

        FetchData((_, _) =>
        {
            TryFinalize();
            TryLeaveAndRelease();
        }).Forget();
    }

    public abstract void FetchTeamEvent(
        string eventUid, string? leaderboardId, int leaderboardVersion, Action<BCTeamEventResponse> success, Action failure);

    public abstract void SubmitTeamEventScore(string eventUid, int score, Action<BCTeamEventResponse> success, Action failure);

    /// <summary>Returns the number of milestones that a team score has reached, or -1 if the event has none.</summary>
    public int GetMilestoneIndexForScore(int score) =>
        MilestoneConfigs.Count == 0 ? NoIndex : MilestoneConfigs.Count(milestone => milestone.Scores <= score);

    /// <summary>Returns a milestone's target: 0 before the first, and <see cref="MaxScore"/> after the last.</summary>
    public int GetMilestoneScore(int milestoneIndex)
    {
        if (milestoneIndex < 0)
            return 0;

        if (milestoneIndex > MilestoneConfigs.Count)
            QzvDebug.LogError(LogCat.Events, $"Milestone with index: {milestoneIndex} is not found in the config");

        return milestoneIndex < MilestoneConfigs.Count ? MilestoneConfigs[milestoneIndex].Scores : MaxScore;
    }

    /// <summary>Returns how far a score has come from the milestone before to this one, from 0 to 1.</summary>
    public float GetMilestoneShare(int milestoneIndex, int score)
    {
        (int lower, int upper) = (GetMilestoneScore(milestoneIndex - 1), GetMilestoneScore(milestoneIndex));
        return score >= upper ? 1 : Math.Max(0, (float)(score - lower) / (upper - lower));
    }

    /// <returns>-1 if all are reached.</returns>
    public int GetNextToBeReachedMilestone() => State?.MilestoneStates?.IndexOf(MilestoneState.ToBeReached) ?? NoIndex;

    public IEnumerable<int> GetReadyToCollectMilestones() => CurrentMilestoneStates.Index()
        .Where(static milestone => milestone.Item == MilestoneState.ReachedAndReadyToCollect)
        .Select(static milestone => milestone.Index);

    /// <summary>Returns the number, from 1, of the last milestone whose chest is ready; the smallest integer for none.</summary>
    public int GetHighestReadyToCollectMilestoneIndex() =>
        GetReadyToCollectMilestones().Select(static index => index + 1).LastOrDefault(int.MinValue);

    public bool ShouldAnimateTeamProgress()
    {
        if (!IsLaunched)
            QzvDebug.LogError(LogCat.Events, NotLaunchedError + " while checking for ShouldAnimateProgress");

        return !Finalized && PrevShownTeamTotalScore < CurrentTeamTotalScore;
    }

    public virtual int GetScoreLeftToMilestone(int milestoneIndex) => -1;

    public virtual Dictionary<string, int>? GetMilestoneRewardForIndex(int milestoneIndex) => null;

    public virtual bool HasMilestoneRewardsToCollect(int milestoneIndex) => false;

    public virtual Dictionary<string, int> GetMilestoneRewards(int milestoneIndex) => EmptyRewardDict;

    public virtual void MarkMilestonesCollected(int milestoneIndex)
    {
    }

    /// <summary>Returns the prize for the player's place in the team: empty if none is due, null once it is collected.</summary>
    public Dictionary<string, int>? GetContributionReward() =>
        State is { ContributionRewardCollected: true } ? null
        : HasContributionRewardToCollect ? GetContributionRewardBasedOnRankIndex(GetOwnRankIndex())
        : EmptyRewardDict;

    public Dictionary<string, int> GetContributionRewardBasedOnRankIndex(int rankIndex) =>
        ParseReward(EventConfig.TopPlayersRewards?.ElementAtOrDefault(rankIndex));

    /// <summary>Returns the prize for the team's place: empty if none is due, null once it is collected.</summary>
    public virtual Dictionary<string, int>? GetTeamVsTeamReward() => EmptyRewardDict;

    /// <summary>Returns the prize of a team's place as the lists show it.</summary>
    public virtual Dictionary<string, int> GetTeamRewardBasedOnRankIndex(int rankIndex) => EmptyRewardDict;

    public virtual int GetTopTeamRewardsCount() => 0;

    public virtual TeamVsTeamLeaderboardEntryData? GetOwnTeamDetails() => null;

    /// <returns>-1 until the event is over.</returns>
    public int GetOwnRankIndex() => (Finished || Completed) && OwnEntry is { } own ? own.Rank - 1 : NoIndex;

    /// <returns>-1 until the event is over.</returns>
    public int GetOwnTeamRankIndex() => (Finished || Completed) && OwnTeamEntry is { } team ? team.TeamRank - 1 : NoIndex;

    public void MarkContributionRewardCollected() => State?.ContributionRewardCollected = true;

    public void MarkTeamVsTeamRewardCollected() => State?.TeamVsTeamRewardCollected = true;

    public GameEventCurrencyFlowData GetContributionRewardCurrencyFlowAnalyticsData(int placeIndex) =>
        new(CurrencyFlow.GameEvents.Name, Uid, $"chest_{placeIndex + 1}");

    public GameEventCurrencyFlowData GetMilestoneRewardCurrencyFlowAnalyticsData(int milestoneIndex) =>
        new(CurrencyFlow.GameEvents.Name, Uid, $"milestone_{milestoneIndex + 1}");

    public GameEventCurrencyFlowData GetTeamVsTeamRewardCurrencyFlowAnalyticsData(int placeIndex) =>
        new(CurrencyFlow.GameEvents.Name, Uid, $"teamVsTeamReward_{placeIndex + 1}");

    public virtual string GetInfoModeDescription() => LocalizationManager.getLocalizedText(InTeamInfoDescriptionId);

    public virtual string GetDescription(bool isInTeam) =>
        LocalizationManager.getLocalizedTextWithArgs(isInTeam ? InTeamDescLocTextId : NotInTeamDescLocTextId, MainTitle);

    /// <returns>Null until the event is finalized.</returns>
    public string? GetFinalizedText() => Finalized && (Completed || Finished)
        ? LocalizationManager.getLocalizedTextWithArgs(
            Completed ? CompletedFinalizedLocTextId : FinishedFinalizedLocTextId, MainTitle)
        : null;

    /// <returns>A text id.</returns>
    public string GetFinishedTimerText() => HasAnyRewardsToCollect ? OpenTimerButtonLocTextId : EventTimerFinishedLocTextId;

    /// <returns>A text id.</returns>
    public string GetCompletedTimerText() => HasAnyRewardsToCollect ? OpenTimerButtonLocTextId : EventTimerCompletedLocTextId;

    /// <returns>The text id of the title above the prize for the player's place in the team.</returns>
    public abstract string GetContributionRewardText();

    public abstract bool ShouldBeAutoShown(EventAutoshowCondition condition);

    /// <param name="showMode">Whether the screen waits for other modals.</param>
    /// <param name="isFinalState">True for the last showing, after which the player goes on to a level.</param>
    public abstract void OpenMainModal(ShowMode showMode, bool isFinalState);

    /// <summary>Closes the event if it is over and all its prizes are paid.</summary>
    public abstract void TryFinalizeEvent();

    public abstract void OnTeamChanged();

    protected static Dictionary<string, int> ParseReward(string? text) =>
        RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(text)) ?? EmptyRewardDict;

    protected virtual void Launch()
    {
        CreateNewTeamEventState();
        InitializeMilestones();
        State?.WaitingToBeNotified = true;
        UpdateBadge();
        PlayerManager.MarkDirty(force: false);
        if (AccountManager.IsInTeam)
        {
            JoinIfLaunched();
            FetchLeaderboardData(silent: false);
        }

        Launched?.Invoke(this);
    }

    protected virtual void InitializeMilestones()
    {
    }

    /// <summary>Notes the milestones' states as shown.</summary>
    protected virtual void UpdateMilestones()
    {
    }

    protected virtual void ProcessNewData(PBTeamCoopEventState state, TeamCoopLeaderboardData data)
    {
        // Points that the backend has not confirmed by the end do not count.
        if (Finished || Completed)
            state.CurrentOwnScore = state.CurrentSubmittedOwnScore;

        state.CurrentTeamScore = Math.Min(data.TeamTotalScore, MaxScore);
        (state.LocalLeaderboardId, state.LocalLeaderboardVersion) = (data.LocalLeaderboardId, data.LocalLeaderboardVersion);
        PlayerManager.MarkDirty(force: false);
    }

    protected void ReportTeamLeft() => TeamLeft?.Invoke(this);

    protected void CreateNewTeamEventState()
    {
        if (IsLaunched || PlayerManager.Player?.TeamEventStateProxy is not { } states)
            return;

        PBTeamCoopEventState state = states.GetEventState(Uid) ?? states.CreateEventState(Uid)!;
        (state.Uid, state.CurrentStartTimestamp, state.LocalLeaderboardVersion) = (Uid, PeriodStart, NoVersion);
        state.PrevShownOwnLeaderboardIndex = state.PrevShownOwnTeamLeaderboardIndex = NoIndex;
    }

    /// <summary>Deletes the state and the standings that belong to it.</summary>
    protected void DropState()
    {
        PlayerManager.Player?.TeamEventStateProxy.ReleaseEventState(Uid);
        PlayerManager.MarkDirty(force: false);
        Leaderboard.Release();
    }

    protected void ShowMainModal<TController>(ModalsType modal, ShowMode showMode, bool isFinalState)
        where TController : TeamEventMainController, new()
    {
        TController controller = ModalsBuilder.CreateModalView<TController>(modal)!;
        controller.Setup(this, isFinalState);
        controller.ShowModal(showMode);
    }

    private void UpdateBadge() => Badge.ShowWaiting(
        HasAnyRewardsToCollect || Finalized ? 1
        : State is { Joined: false, WaitingToBeNotified: true } ? BaseNotifier.NoReward
        : null);

    private static void ForgetVersionZero(PBTeamCoopEventState state)
    {
        if (state.LocalLeaderboardVersion == 0)
            state.LocalLeaderboardVersion = NoVersion;
    }

    /// <summary>Runs a call of the leaderboard and takes its standings. Returns null if it failed or the state is gone.</summary>
    private async Task<TeamCoopLeaderboardData?> ExchangeAsync(
        PBTeamCoopEventState state, Func<Task<TeamCoopLeaderboardData?>> call)
    {
        // Offline, the leaderboard answers with what it has stored.
        bool asksBackend = ConnectivityStatusManager.ConnectivityReachable;
        bool wasFinished = Finished;
        TeamCoopLeaderboardData? data;
        try
        {
            data = await call();
        }
        catch (InvalidOperationException failure)
        {
            QzvDebug.LogError(LogCat.Events, failure.Message);
            return null;
        }

        if (data is null || State != state)
            return null;

        ProcessNewData(state, data);
        if (asksBackend && (wasFinished || Completed))
            _stateWithFinalStandings = state;

        UpdateBadge();
        return data;
    }
}
