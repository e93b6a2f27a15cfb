using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Events;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races.Reports;
using Tilewind.Player;
using Tilewind.Player.State;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>One race of the configuration, with the player's saved progress in it and the standings last seen.</summary>
/// <remarks>
/// <para>
/// A race is launched when its window is open and the player has come far enough; only then does it have a <see cref="State"/>.
/// The player joins a group, finishes or is beaten, and leaves the group again, which a claim and a loss both do. The next join
/// is in the next stage after a win and in the same stage otherwise. When the run of the schedule is over, the race is released.
/// </para>
/// <para>The manager replaces its races when the tables or the player change. Keep a race's uid, not the object.</para>
/// </remarks>
public class RaceEvent : IComparableEvent, IGameEventWithResources, INotifiableEvents
{
    /// <summary>The previous rank when the player has not just lost a race.</summary>
    public const int NoRank = -1;

    public const string LiveOpsSnapshot = "snapshot";

    private const double StartTimesMaxDifference = 0.01;
    private const int AlmostWonDistance = 3;

    private readonly List<RaceStage> _raceStages;
    private readonly ScheduleRow _schedule;
    private readonly RaceBackendExchange _backend;
    private readonly GameNotificationManager _notificationManager;
    private readonly IPlayerManager _playerManager;
    private readonly IEventDispatcher _eventDispatcher;
    private readonly IConfig _config;
    private Tween? _liveOpsRoutine;
    private bool _autoShownInSession;

    /// <param name="stages">In the order in which they are raced.</param>
    /// <param name="suppressPenalty">True during a level, in which a score that is set aside is not lost yet.</param>
    public RaceEvent(
        RaceGameEventConfig config,
        IEnumerable<RaceStage> stages,
        ISchedulableDataProvider clock,
        IRaceDataProvider raceDataProvider,
        IContext context,
        bool suppressPenalty)
    {
        RaceEventConfig = config;
        Uid = config.Uid;
        EventResourceId = Uid.RemoveDigits();
        RaceEventType = config.RaceEventType.TryParseToEnum<RaceEventType>();
        Clock = clock;
        _raceStages = [.. stages];
        _schedule = new ScheduleRow(config);
        _notificationManager = context.Resolve<GameNotificationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _config = context.Resolve<IConfig>();
        Texts = new RaceTexts(this, context.Resolve<ILocalizationManager>());
        _backend = new RaceBackendExchange(this, clock, raceDataProvider, context);

        State = StateProxy.GetEventState(Uid);
        CachedRemoteData = GetDefaultRemoteData();
        UpdateCachedRemoteDataScore();
        if (State is { PenalizedScore: > 0 } && !suppressPenalty)
        {
            // The game ended during a level, which therefore counts as lost.
            SetScore(0);
            State.PenalizedScore = 0;
            SubmitScore();
        }

        if (IsLaunched && GameEventUtils.GetLiveOpsAnalyticsInterval(_config, Uid) is > 0 and int seconds)
            _liveOpsRoutine = Rx.InvokeSeries(seconds, loops: -1, () => TriggerLiveOpsEvent(LiveOpsSnapshot));
    }

    public event Action<RaceEvent>? OnRemoteDataUpdated;

    /// <summary>Raised when the player has left the race's group, and when the race is released.</summary>
    public event Action<RaceEvent>? OnRaceEventReleased;

    public RaceGameEventConfig RaceEventConfig { get; }

    public string Uid { get; }

    public string EventResourceId { get; }

    public RaceEventType RaceEventType { get; }

    /// <summary>Null while the race is not launched.</summary>
    public PBRaceEventState? State { get; private set; }

    public RaceRemoteData CachedRemoteData { get; }

    /// <summary>The opponents of the race that was released last.</summary>
    public List<RaceEventUserDto>? LastOpponentsData { get; private set; }

    /// <summary>True if the last score was added on top of a level's own, as by a video.</summary>
    public bool IsLastScoreAppend { get; internal set; }

    public string? JoinRewards => RaceEventConfig.JoinReward;

    public string? BundlesLoadLevelUid => RaceEventConfig.BundlesLoadLevelUid;

    public int TotalRaceStages => _raceStages.Count;

    public ResultRaceStatus Status => (ResultRaceStatus)(State?.RaceStatus ?? 0);

    [MemberNotNullWhen(true, nameof(State))]
    public bool IsLaunched => State is { CurrentStartTimestamp: not 0 };

    public bool ShouldKeepResourceLoaded => IsLaunched;

    public bool Joined => State?.Joined == true;

    public bool IsPrizeClaimed => State?.PrizeClaimed == true;

    public bool WasNotIntroduced => State?.WasIntroduced == false;

    public int CurrentScore => State?.Score ?? 0;

    /// <summary>False until the backend has sent standings in this run of the game.</summary>
    public bool RemoteDataLoaded => CachedRemoteData.RaceId is not null;

    /// <summary>True while any request of this race is in flight.</summary>
    public bool FetchingDataNow => _backend.IsFetching || _backend.IsSubmitting;

    public bool SubmittingDataNow => _backend.IsSubmitting;

    public bool LeaveRaceInProgress => _backend.IsLeaving;

    /// <summary>Whether the player or enough opponents have reached the goal, or the backend has stopped the race.</summary>
    public virtual bool IsFinished => Status == ResultRaceStatus.Stopped || CachedRemoteData.IsFinished(CurrentStage);

    /// <summary>Whether the standings at hand show how a finished race has ended.</summary>
    public virtual bool HasFinalStandings => RemoteDataLoaded;

    /// <summary>Whether scores still count.</summary>
    public bool IsEventActive =>
        Status == ResultRaceStatus.Active
        && GetTimeLeft() > TimeSpan.Zero
        && State!.CurrentSubmittedScore < CurrentStage?.ScoreGoal
        && !CachedRemoteData.OpponentsWonEvent(CurrentStage);

    public bool IsEnded => IsLaunched && !IsEventActive;

    public bool AlmostWon => IsLaunched
        && IsInPrizePlace(checkWon: false)
        && GetCurrentRaceScoreGoal() - GetOwnScore() is >= 1 and <= AlmostWonDistance;

    /// <summary>Whether the race takes new players now.</summary>
    public virtual bool WithinTimeSpan => DoesMyActiveTimeSpanContain(Now);

    /// <summary>Whether a joined race may still be finished and claimed.</summary>
    public bool NotExpiredByTimeYet => DoesMyExpirationTimeSpanContain(Now);

    public virtual bool ShouldShowIcon =>
        IsLaunched && !LeaveRaceInProgress && !IsPrizeClaimed && IsOpen
        && ((Joined && (NotExpiredByTimeYet || IsInPrizePlace(checkWon: false))) || WithinTimeSpan);

    /// <summary>True for the result of a finished race, and for an intro that the player has not seen.</summary>
    public bool ShouldAutoShow => Joined ? ConnectivityStatusManager.ConnectivityReachable && IsFinished : ShouldAutoShowIntro;

    public bool ShouldAutoShowIntro => !Joined && IsOpen && WithinTimeSpan && WasNotIntroduced && !_autoShownInSession;

    public RaceTexts Texts { get; }

    string INotifiableEvents.ShortNameText => Texts.EventNameText;

    /// <summary>Whether a score that was made in time, but has not been accepted yet, may still be sent after the end.</summary>
    internal virtual bool AwaitsLastSubmission => false;

    /// <inheritdoc cref="RaceBackendExchange.StandingsTime"/>
    protected double StandingsTime => _backend.StandingsTime;

    protected ISchedulableDataProvider Clock { get; }

    protected DateTime Now => Clock.GetCurrentUtcDateTime();

    /// <summary>Like <see cref="GetCurrentRaceStage"/>, but logs nothing.</summary>
    protected RaceStage? CurrentStage =>
        IsLaunched && _raceStages.Count > 0 ? _raceStages[State.NumberOfRacesPlayed % _raceStages.Count] : null;

    private GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig> StateProxy =>
        _playerManager.Player!.RaceEventStateProxy;

    private bool IsOpen => Status is not (ResultRaceStatus.Unknown or ResultRaceStatus.Closed or ResultRaceStatus.Stopped);

    public static bool CanShowInScreen(ScreenType screenType) => true;

    string INotifiableEvents.GetStartNotificationTitle() => Texts.GetStartNotificationTitle();

    string INotifiableEvents.GetStartNotificationMessage() => Texts.GetStartNotificationMessage();

    /// <summary>Without stages, or while the race is not launched, it logs an error and returns -1.</summary>
    public int GetCurrentStageIndex()
    {
        if (CurrentStage is { } stage)
            return _raceStages.IndexOf(stage);

        QzvDebug.LogError(LogCat.Events, _raceStages.Count == 0
            ? $"Race configs are missing for event {Uid}"
            : $"Can't get race index if event is not launched for event {Uid}");
        return -1;
    }

    public RaceStage? GetCurrentRaceStage() => _raceStages.ElementAtOrDefault(GetCurrentStageIndex());

    public string GetRaceStageUid() => GetCurrentRaceStage()?.Uid ?? "";

    public int GetCurrentRaceStagePrizeCount() => GetCurrentRaceStage()?.RewardsCount ?? 0;

    public int GetCurrentRaceScoreGoal() => GetCurrentRaceStage()?.ScoreGoal ?? 0;

    public virtual TimeSpan GetTimeLeft() => SchedulableConfigUtils.GetTimeLeft(_schedule, Clock);

    public virtual DateTime GetEndTime() => SchedulableConfigUtils.GetNextEndTime(_schedule, Clock);

    public DateTime GetNextStartTime() => SchedulableConfigUtils.GetNextStartTime(_schedule, Clock);

    /// <summary>Returns the next moments at which the race changes by itself, other than its start and its end.</summary>
    /// <remarks>It takes no more new players some time before its end.</remarks>
    public virtual IEnumerable<DateTime> GetNextDates() =>
        [SchedulableConfigUtils.GetNextEndTime(_schedule, Clock).AddSeconds(-RaceEventConfig.CloseOffsetInSeconds)];

    /// <summary>Returns the start of the run for which the race was launched, in local time.</summary>
    public DateTime GetStartTimestamp() => (State?.CurrentStartTimestamp ?? 0).FromUnixTimeSeconds();

    public virtual bool DoesMyTimeSpanContain(DateTime time) => IsInWindow(time, endOffsetSeconds: 0);

    public bool DoesMyActiveTimeSpanContain(DateTime time) => IsInWindow(time, -RaceEventConfig.CloseOffsetInSeconds);

    public bool DoesMyExpirationTimeSpanContain(DateTime time) => IsInWindow(time, RaceEventConfig.ExpirationTimeInSeconds);

    /// <summary>Launches or releases the race if it is time to, and makes up for a leave that failed after a claim.</summary>
    public virtual void ProcessState(float highestPassedLevelSortOrder)
    {
        if (IsPrizeClaimed && IsLaunched && !HasScheduleMovedOn())
        {
            // Only this state says that the prize is paid. It must stay until the backend no longer holds the race as won.
            if (!LeaveRaceInProgress)
                LeaveRace();
        }
        else if (State is { Uid: null } || IsReadyToRelease())
        {
            if (Joined)
                LeaveRace();

            Release();
        }

        // A released race launches in the same pass. The next one may come too late for its resources to load with the map.
        if (IsReadyToLaunch(DoesMyTimeSpanContain(Now)) && IsUnlockedAt(highestPassedLevelSortOrder))
            Launch();

        UpdateNotifier();
    }

    public bool IsUnlockedAt(float highestPassedLevelSortOrder) =>
        highestPassedLevelSortOrder >= LevelHelper.GetLevelSortOrder(_config, RaceEventConfig.RequiredLevelUid ?? "");

    public bool IsReadyToLaunch(bool isWithinTimeSpan)
    {
        if (IsLaunched || !ConnectivityStatusManager.ConnectivityReachable)
            return false;

        return Status switch
        {
            ResultRaceStatus.Unknown or ResultRaceStatus.Active => isWithinTimeSpan,
            ResultRaceStatus.Closed => Joined,
            _ => false,
        };
    }

    public bool IsReadyToRelease()
    {
        if (!IsLaunched || !ConnectivityStatusManager.ConnectivityReachable)
            return false;

        return HasScheduleMovedOn() || Status switch
        {
            ResultRaceStatus.Unknown or ResultRaceStatus.Expired => true,
            ResultRaceStatus.Active => Joined ? !NotExpiredByTimeYet : !IsInWindow(Now, endOffsetSeconds: 0),
            ResultRaceStatus.Closed => IsClosedRaceReadyToRelease(),
            ResultRaceStatus.Stopped => !Joined,
            _ => false,
        };
    }

    public void Launch()
    {
        State = StateProxy.GetEventState(Uid) ?? StateProxy.CreateEventState(Uid)!;
        State.Uid = Uid;
        State.CurrentStartTimestamp = SchedulableConfigUtils.GetLastStartTime(_schedule, Clock).ToUnixTimeSeconds();
        State.RaceStatus = (int)ResultRaceStatus.Active;
        _autoShownInSession = false;
        this.Streak = default;
        MarkDirty();
    }

    public void Release()
    {
        OnRaceEventReleased?.Invoke(this);
        StopRoutine();
        Analytics.LogEvent(new RaceEventAnalyticsEventReleased(State?.NumberOfRacesPlayed ?? 0, Uid));
        _notificationManager.GetRaceEventNotifier(Uid).ResetNotifier();
        StateProxy.ReleaseEventState(Uid);
        MarkDirty();
        State = null;
        LastOpponentsData = CachedRemoteData.OpponentStates;
        UpdateCachedRemoteData(null);
    }

    /// <summary>Drops all listeners and stops the routine, before the manager replaces this race.</summary>
    public virtual void Clear()
    {
        OnRemoteDataUpdated = null;
        OnRaceEventReleased = null;
        StopRoutine();
    }

    /// <summary>Takes over the standings and the flags of this run of the game from the race that this one replaces.</summary>
    public void MigrateData(RaceEvent oldRace)
    {
        LastOpponentsData = oldRace.LastOpponentsData;
        IsLastScoreAppend = oldRace.IsLastScoreAppend;
        _autoShownInSession = oldRace._autoShownInSession;
        CachedRemoteData.MigrateData(oldRace.CachedRemoteData);
        UpdateCachedRemoteDataScore();
    }

    public void MarkAsAutoShown() => _autoShownInSession = true;

    public void MarkAsIntroduced() => State?.WasIntroduced = true;

    public void MarkPrizeClaimed() => State?.PrizeClaimed = true;

    public int GetOwnPlace() => CachedRemoteData.OwnPlace;

    public int GetOwnScore() => CachedRemoteData.OwnScore;

    public double GetOwnScoreTimestamp() => CachedRemoteData.OwnScoreTimestamp;

    public int GetOwnPlaceBeforeDeltaScore(int delta) => CachedRemoteData.GetOwnPlaceBeforeDeltaScore(delta);

    public List<RaceEventUserDto>? GetOpponentsData() =>
        Status != ResultRaceStatus.Unknown || CachedRemoteData.OpponentStates is { Count: > 0 }
            ? CachedRemoteData.OpponentStates
            : LastOpponentsData;

    /// <summary>Returns a racer's score when the race modal last closed; 0 for one who was never seen.</summary>
    public int GetLastScoreSeenFor(string? racerUid) => State?.LastShownScore?.GetValueOrDefault(racerUid ?? "") ?? 0;

    /// <summary>Remembers the standings as seen, so that the next showing animates from them.</summary>
    public void HandleAfterSeen(Profile profile)
    {
        if (State is { } state)
        {
            state.LastShownPlace = GetOwnPlace();
            state.WasIntroduced = true;
            state.LastShownScore ??= [];
            foreach (RaceEventUserDto opponent in CachedRemoteData.OpponentStates ?? [])
                state.LastShownScore[opponent.Uid ?? ""] = opponent.Score;

            state.LastShownScore[profile.Uid] = GetOwnScore();
            MarkDirty();
        }

        UpdateNotifier();
    }

    /// <param name="checkWon">True also asks that the player has reached the goal, where the race has one.</param>
    public bool IsInPrizePlace(bool checkWon)
    {
        if (Status != ResultRaceStatus.Unknown)
            return CachedRemoteData.IsOwnPlaceHasReward(CurrentStage)
                && (!checkWon || CachedRemoteData.UserWonEvent(CurrentStage));

        QzvDebug.LogError(LogCat.General, "Can not check if race is finished because its status is unknown");
        return false;
    }

    public void SetScore(int score)
    {
        State?.Score = score;
        UpdateCachedRemoteDataScore();
    }

    public Dictionary<string, int>? GetRewardForPlaceIndex(int placeIndex) => GetCurrentRaceStage()?.GetRewardAt(placeIndex);

    /// <summary>Returns the player's prize, and changes nothing. If there is none, it logs an error and returns null.</summary>
    public Dictionary<string, int>? ClaimReward()
    {
        if (Status == ResultRaceStatus.Unknown)
            QzvDebug.LogError(LogCat.Events, $"race status is unknown for {Uid}");
        else if (!IsLaunched)
            QzvDebug.LogError(LogCat.Events, $"race is not launched to claim {Uid}");
        else if (!IsFinished || !IsInPrizePlace(checkWon: false))
            QzvDebug.LogError(LogCat.Events, $"claiming reward for unfinished event for {Uid}");
        else
            return GetRewardForPlaceIndex(GetOwnPlace() - 1);

        return null;
    }

    public (string Category, string Family, string Item) GetCurrencyFlowAnalyticsData() => (
        CurrencyFlow.GameEvents.Name,
        Uid,
        IsInPrizePlace(checkWon: false)
            ? string.Format(
                CultureInfo.InvariantCulture, CurrencyFlow.GameEvents.CompetitivePlaceWin, GetRaceStageUid(), GetOwnPlace())
            : CurrencyFlow.GameEvents.ConsolationPrize);

    public virtual void HandleLoss() => LeaveRace();

    /// <param name="callback">Learns whether the player has left the group.</param>
    public virtual void HandleClaimReward(Action<bool>? callback) => LeaveRace(callback);

    /// <summary>Races to a goal come before rush races, and of those the one in which the player has come furthest.</summary>
    public int CompareTo(IComparableEvent? other)
    {
        if (other is not RaceEvent race)
            return -1;

        int byKind = GetRaceEventTypeSortOrder().CompareTo(race.GetRaceEventTypeSortOrder());
        return byKind != 0 ? byKind : race.GetProgress().CompareTo(GetProgress());
    }

    /// <summary>Joins a group in the current stage.</summary>
    /// <param name="callback">Learns whether the backend agreed, and the race's status.</param>
    public virtual void TryJoinRace(Action<bool, ResultRaceStatus>? callback = null) => _backend.Join(callback);

    /// <summary>
    /// Brings the standings up to date. A score that the backend lacks is sent instead, which also brings them.
    /// </summary>
    /// <param name="force">False does without a request while the standings are fresh.</param>
    public void TryFetchRaceRemoteData(Action<bool, RaceRemoteData?>? callback = null, bool force = false) =>
        _backend.Fetch(callback, force);

    /// <summary>Fetches the standings, unless a request is in flight.</summary>
    public void TryFetchDataSilently()
    {
        if (IsLaunched && !FetchingDataNow)
            TryFetchRaceRemoteData(force: true);
    }

    /// <summary>Sends the score. If that fails, the next fetch sends it.</summary>
    public void SubmitScore(Action<bool, RaceRemoteData?>? callback = null) => _backend.Submit(callback);

    /// <summary>Leaves the group. Nothing changes unless the backend agrees.</summary>
    public void LeaveRace(Action<bool>? callback = null) => _backend.Leave(callback);

    /// <summary>Applies a record of the backend, if the race is launched.</summary>
    public void UpdateRemoteData(BCUserRaceData data)
    {
        if (IsLaunched)
            UpdateCachedRemoteDataFromServer(data);
    }

    public int GetBotCountForThisRace() => CachedRemoteData.OpponentStates?.Count(RaceBackendExchange.IsBot) ?? 0;

    /// <summary>The hook for live-ops reports. It sends nothing, and only checks that the count of bots is plausible.</summary>
    public void TriggerLiveOpsEvent(string category)
    {
        if (CachedRemoteData.OpponentStates?.Count < GetBotCountForThisRace())
            QzvDebug.LogError(
                LogCat.Events, $"Human / Bots count is wrong in Race Event {Uid} with race id {CachedRemoteData.RaceId}");
    }

    /// <summary>Tells the badge and all listeners that the standings have changed.</summary>
    public void HandleRemoteDataUpdate()
    {
        UpdateNotifier();
        RaceEventUpdateRequest message = _eventDispatcher.GetMessage<RaceEventUpdateRequest>();
        message.Set(this);
        _eventDispatcher.TriggerEvent(message);
        OnRemoteDataUpdated?.Invoke(this);
    }

    internal void UpdateCachedRemoteDataFromServer(BCUserRaceData data)
    {
        RaceRemoteData standings = GetRemoteDataFromBC(data);
        if (State is { } state)
        {
            state.Joined = standings.Joined;
            state.RaceStatus = (int)standings.RaceStatus;
            state.CurrentSubmittedScore = standings.OwnScore;
            state.CurrentSubmittedScoreTimestamp = standings.OwnScoreTimestamp;
            MarkDirty();
        }

        _backend.MarkFresh();
        UpdateCachedRemoteData(standings);
    }

    /// <summary>Begins a new race with the backend's score.</summary>
    /// <remarks>The score of the last race is still here if its leave got no answer.</remarks>
    internal void HandleJoined(BCUserRaceData data)
    {
        CleanStateOnLeave(State!);
        State!.Score = data.ownScore;
        UpdateCachedRemoteDataFromServer(data);
    }

    /// <summary>Ends the race in the saved state, once the backend has taken the player out of its group.</summary>
    internal void HandleLeft(BCUserRaceData data)
    {
        // After a restart a claimed race may have no standings, and a second leave must not count the win again.
        bool isWon = IsPrizeClaimed || (Joined && RemoteDataLoaded && IsFinished && IsInPrizePlace(checkWon: true));
        int seconds = int.CreateSaturating(Util.UnixUtcTimestamp() - CachedRemoteData.JoinTimestamp);

        // The answer may belong to a race that was released and has launched again since.
        if (Joined)
        {
            Analytics.LogEvent(
                new RaceEventAnalyticsRaceEnded(GetOwnPlace(), isWon, GetOwnScore(), seconds, GetBotCountForThisRace(), Uid));
            TriggerLiveOpsEvent("end");
        }

        CleanStateOnLeave(State!);
        if (isWon)
            State!.NumberOfRacesPlayed++;

        OnRaceEventReleased?.Invoke(this);
        UpdateCachedRemoteDataFromServer(data);
    }

    protected virtual RaceRemoteData GetDefaultRemoteData() => new();

    protected virtual RaceRemoteData GetRemoteDataFromBC(BCUserRaceData data) => new(data);

    protected virtual bool IsClosedRaceReadyToRelease() => !Joined;

    protected virtual void CleanStateOnLeave(PBRaceEventState state) => state.CleanFields(PBRaceEventState.LeaveRace);

    protected void MarkDirty() => _playerManager.MarkDirty(force: false);

    private void UpdateCachedRemoteData(RaceRemoteData? standings)
    {
        CachedRemoteData.MigrateData(standings ?? GetDefaultRemoteData());
        UpdateCachedRemoteDataScore();
        HandleRemoteDataUpdate();
    }

    /// <summary>Puts the local score into the standings. Once the race is over, only what the backend accepted counts.</summary>
    private void UpdateCachedRemoteDataScore()
    {
        if (State is not { } state)
            return;

        if (IsEnded && !AwaitsLastSubmission)
            state.Score = state.CurrentSubmittedScore;

        CachedRemoteData.OverrideScore(state.Score, state.CurrentSubmittedScoreTimestamp);
    }

    private void UpdateNotifier()
    {
        if (!IsLaunched)
            return;

        bool hasPrize = IsFinished && HasFinalStandings && IsInPrizePlace(checkWon: true);
        bool hasNews = !Joined || GetOwnPlace() != State.LastShownPlace || !DoesMyTimeSpanContain(Now);
        _notificationManager.GetRaceEventNotifier(Uid).ShowWaiting(
            hasPrize && GetRewardForPlaceIndex(GetOwnPlace() - 1) is { Count: > 0 } prize ? prize.Count
            : hasNews ? BaseNotifier.NoReward
            : null);
    }

    private void StopRoutine()
    {
        _liveOpsRoutine?.Stop();
        _liveOpsRoutine = null;
    }

    private bool HasScheduleMovedOn()
    {
        if (Joined && SchedulableConfigUtils.IsYetToBegin(State!.CurrentStartTimestamp, Now))
            return false;

        double start = SchedulableConfigUtils.GetLastStartTime(_schedule, Clock).ToUnixTimeSeconds();
        return Math.Abs(start - State!.CurrentStartTimestamp) > StartTimesMaxDifference;
    }

    private bool IsInWindow(DateTime time, int endOffsetSeconds) =>
        SchedulableConfigUtils.DoesMyTimeSpanContain(_schedule, Clock, time, 0, endOffsetSeconds);

    private int GetRaceEventTypeSortOrder() => RaceEventType == RaceEventType.Collect ? 1 : 0;

    private double GetProgress() => CurrentStage is { ScoreGoal: > 0 } stage ? (double)CurrentScore / stage.ScoreGoal : 0;
}
