using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Backend.Records.Events;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>
/// An event in which the player qualifies, plays for places in a league group, and moves between three leagues.
/// </summary>
/// <remarks>
/// It launches in the periods that the backend gives, not in those of its row. While <c>Active</c> the player becomes ready to
/// qualify, is qualified by <see cref="TryQualify"/>, and claims the qualification reward. After its period it is <c>Ended</c>
/// and waits for the final standings; claiming the end reward, with that for the qualification if it is still due, changes the
/// league and makes it <c>EndRewardCollected</c>, and the next processing releases it.
/// </remarks>
public class CompetitionGameEvent : GameEventBase
{
    protected const double StaleData = -1;

    private const double SecondsUntilDataRefreshNecessity = 5;
    private const int MostShowcaseRequestsOnReset = 3;

    private static readonly ProcessValue<int> s_showcaseRequestsOnReset = new(0);

    private readonly CompetitionGameEventConfig _compEventConfig;
    private CompetitionPeriods _periods = new();
    private GameEventStatus _prevStatus = GameEventStatus.Missing;
    private int _penalizableScorePart;
    private bool _remoteDataRequested;
    private bool _isQualificationAlreadyShown;

    /// <summary>The event's <see cref="CompetitionGameEventConfig"/> must be valid; see <see cref="IsConfigured"/>.</summary>
    public CompetitionGameEvent(
        GameEventConfig eventConfig,
        IContext context,
        IGlobalGameEventDataProvider dataProvider,
        IGlobalGameEventChangesNotifier changeNotifier)
        : base(eventConfig, context, dataProvider, changeNotifier)
    {
        _compEventConfig = Config.GetFromDictionary<CompetitionGameEventConfig>(Uid);
        SpecialType = Enum.GetValues<SpecialCompetitionEventType>()
            .FirstOrDefault(type => type.ToString() == _compEventConfig.SpecialType);
        CompetitionRewards = new CompetitionRewardsContainer(_compEventConfig);
        Leaderboard = new CompetitionEventLeaderboard(this, _compEventConfig, dataProvider, context);
        Leaderboard.OnDataUpdated += RemoteDataUpdated;
    }

    /// <summary>Raised when the standings were rebuilt, and when the current period changed.</summary>
    public event Action<CompetitionGameEvent>? OnRemoteDataUpdated;

    /// <summary>Raised when the last shown rank is stored.</summary>
    public event Action<CompetitionGameEvent>? OnRankUpdated;

    public override GameEventGameplayType GameplayType => GameEventGameplayType.Competition;

    public SpecialCompetitionEventType SpecialType { get; }

    public CompetitionRewardsContainer CompetitionRewards { get; }

    public CompetitionEventLeaderboard Leaderboard { get; }

    /// <summary>The display list, or the last one once the event is released. Null until it has been fetched.</summary>
    public List<EventLeaderboardItemBase>? CachedOpponents =>
        State is null ? Leaderboard.LastLeaderboardItems : Leaderboard.CachedLeaderboardItems;

    public League CachedLeague => Leaderboard.CurrentLeague;

    public League BestReachedLeague => StateProxy.GetBestLeague(Uid);

    public bool IsUpdatingDataNow => Leaderboard.UpdatingData;

    public bool IsLaunched => State?.EventLaunchUnixUtcTime > 0;

    public bool IsEnded => Status == GameEventStatus.Ended;

    /// <summary>Whether the last gain was added to the one before it.</summary>
    public bool IsLastScoreAppend { get; private set; }

    /// <summary>The won levels that qualify in a casual competition; the score that qualifies in the others.</summary>
    public int QualificationTarget => _compEventConfig.QualificationTarget;

    public int QualificationProgress =>
        SpecialType == SpecialCompetitionEventType.Casual ? CState?.QualificationLevelWins ?? 0 : CurrentScore;

    public Dictionary<string, int>? QualificationReward => CompetitionRewards.GetQualificationReward();

    public bool IsReadyToQualify => IsQualified || (QualificationTarget >= 1 && QualificationProgress >= QualificationTarget);

    public override bool IsQualified => CState?.QualifiedToJoin ?? false;

    public bool IsQualifiedToJoin => IsQualified;

    public bool IsQualificationRewardCollected => CState?.QualificationRewardCollected ?? false;

    /// <summary>Until the introduction was shown, the event hands out no end reward.</summary>
    public bool IntroductionAlreadyShown => CState?.IntroductionAlreadyShown ?? false;

    public bool InfoAlreadyShown => CState?.InfoAlreadyShown ?? false;

    public virtual bool ShouldAutoShowInfo => !InfoAlreadyShown;

    /// <summary>A period whose time is up runs until it is processed, so that its end shows the result.</summary>
    public override DateTime? RunningPeriod => Status == GameEventStatus.Active ? GetLastStartTime() : null;

    /// <summary>Whether the player has a league group.</summary>
    public virtual bool CanFetchData => IsReadyToQualify;

    /// <summary>
    /// Whether the score only grows and is submitted by itself. Otherwise it is a run that a lost level resets.
    /// </summary>
    public bool ShouldAutoSubmit => SpecialType is SpecialCompetitionEventType.Casual or SpecialCompetitionEventType.SideMap;

    /// <summary>The score that losing or leaving a level would cost.</summary>
    public int ScoreThatWouldBeLost => ShouldAutoSubmit ? 0 : _penalizableScorePart + CurrentScore;

    /// <summary>A prize place in the highest league starts the player over in the first.</summary>
    public bool MeInRestartZone => CachedLeague == League.Fire && Leaderboard.IsOwnInAnyWinningPlace();

    public bool MeInPromotionZone => CachedLeague != League.Fire && Leaderboard.IsInPromotionZone();

    public bool MeInDemotionZone => CachedLeague != League.Silver && Leaderboard.IsInDemotionZone();

    public bool AnySpecialRewardWon =>
        Leaderboard.GetOwnEndReward()?.Any(static entry => entry.Value >= 1 && RewardsUtility.IsSpecialReward(entry.Key))
            ?? false;

    public bool IsLastRemoteDataFresh => LastRemoteDataUpdateTime >= 0
        && Math.Abs(UtcNow.ToUnixTimeSeconds() - LastRemoteDataUpdateTime) < SecondsUntilDataRefreshNecessity;

    public override bool ShouldProcessForLaunch =>
        _periods.Current is not null
        && Status.IsReadyToLaunch()
        && ConnectivityStatusManager.ConnectivityReachable
        && GetTimeUntilLaunch() <= TimeSpan.Zero
        && AvailableForHighestPassedLevel();

    public override float ProgressRatio => ShareOfTarget(CurrentScore);

    public override float ProgressRatioLastDelta =>
        ShareOfTarget(LastAddedScoreDelta - Math.Max(CurrentScore - QualificationTarget, 0));

    public override (string? Preceding, string? Following) CurrentNarrativeIds =>
        Status is not (GameEventStatus.Ended or GameEventStatus.EndRewardCollected)
        && State is { JustStarted: true, CompetitiveState: not null }
        && !IsQualified
            ? (_compEventConfig.StartNarrativeId, null)
            : (null, null);

    public override bool ShouldShowIntroduction => CState is { IntroductionAlreadyShown: false };

    public override bool ShouldQualificationAnnouncementBeAutoShown =>
        Status == GameEventStatus.Active && !IsQualificationRewardCollected && IsReadyToQualify && !_isQualificationAlreadyShown;

    /// <summary>Everyone who took part is told the result, whatever the place.</summary>
    public override bool WaitingToShowResult =>
        IsEnded && IntroductionAlreadyShown && HasTakenPart && IsResultKnown;

    /// <summary>True if the next period has begun, but can't launch because this result has not been claimed.</summary>
    public bool IsOverdue =>
        IsEnded && !IsUpdatingDataNow && IsResultKnown
        && _periods.Current is { } period && period.Start > GetLastStartTime() && period.Start <= UtcNow;

    public override bool IsReadyToCollect => false;

    /// <summary>Whether the result of an ended competition can be claimed. A player without a group gets no standings.</summary>
    public bool IsResultKnown => Leaderboard.HasFinalStandings || !CanFetchData;

    /// <summary>The competition's part of the saved state; null until the event launches.</summary>
    protected PBCompetitiveGameEventState? CState => State?.CompetitiveState;

    /// <summary>The Unix seconds of the last answer; negative once the standings are stale.</summary>
    protected double LastRemoteDataUpdateTime { get; set; } = StaleData;

    protected override int? RewardsOnBadge
    {
        get
        {
            bool isActive = Status == GameEventStatus.Active;
            Dictionary<string, int>? dueReward =
                isActive && IsQualificationRewardDue ? QualificationReward
                : IsEnded && IntroductionAlreadyShown ? GetEndReward()
                : null;
            return dueReward is { Count: > 0 } ? dueReward.Count
                : isActive && !IntroductionAlreadyShown ? BaseNotifier.NoReward
                : base.RewardsOnBadge;
        }
    }

    protected override bool ShouldReleaseOnExpire => false;

    private bool IsQualificationRewardDue => IsQualified && !IsQualificationRewardCollected;

    /// <summary>Whether the player took part, so that the event owes a result when it ends.</summary>
    protected virtual bool HasTakenPart => IsQualified;

    /// <summary>Whether a uid has the row that a competition needs. Logs what is missing.</summary>
    public static bool IsConfigured(string uid, IConfig config)
    {
        CompetitionGameEventConfig row = config.GetFromDictionary<CompetitionGameEventConfig>(uid);
        if (row.IsNull())
            EngineLog.Error("Competition game event not found for " + uid);
        else if (row.CompetitionLeaderboardConfig is null)
            EngineLog.Error("Competition game event leaderboard config not found for " + uid);
        else
            return true;

        return false;
    }

    public void TryQualify()
    {
        if (!IsReadyToQualify)
            return;

        CState?.QualifiedToJoin = true;
        UpdateNotifier();
        PlayerManager.MarkDirty(force: false);
    }

    /// <summary>Keeps the qualification from announcing itself again until the next start of the game.</summary>
    public void MarkQualificationShown() => _isQualificationAlreadyShown |= IsReadyToQualify;

    public void MarkIntroDone()
    {
        CState?.IntroductionAlreadyShown = true;
        UpdateNotifier();
        PlayerManager.MarkDirty(force: false);
    }

    public void MarkInfoShown() => CState?.InfoAlreadyShown = true;

    public void MarkRewardCollectedIfNeeded()
    {
        if (IsEnded)
            State!.Status = (int)GameEventStatus.EndRewardCollected;
    }

    /// <summary>Every gain counts as one won level towards the qualification, unless it is appended to the last.</summary>
    public override void AddScore(int delta, bool append)
    {
        IsLastScoreAppend = append;
        if (State is not { Status: (int)GameEventStatus.Active, CompetitiveState: { } competitive } state)
            return;

        LeaderboardAutoShowState before = Leaderboard.GetAutoShowState();
        SetScore(CurrentScore + delta);
        if (!append)
            competitive.QualificationLevelWins++;

        state.WaitingForShowcase |= !IntroductionAlreadyShown && QualificationProgress >= QualificationTarget;
        state.LastAddedScoreDelta = append ? state.LastAddedScoreDelta + delta : delta;
        state.WaittingToBeNotified |= IntroductionAlreadyShown && Leaderboard.CheckForAutoShowCondition(before);
        LastRemoteDataUpdateTime = StaleData;
    }

    /// <summary>Sets the run aside while a level is played, so that killing the game loses it too.</summary>
    /// <remarks>A qualification that it has reached stays.</remarks>
    public void CachePenalizablePart()
    {
        if (ShouldAutoSubmit)
            return;

        TryQualify();
        _penalizableScorePart += CurrentScore;
        SetScore(0);
    }

    public void RestorePenalizablePart()
    {
        if (ShouldAutoSubmit)
            return;

        SetScore(CurrentScore + _penalizableScorePart);
        _penalizableScorePart = 0;
    }

    /// <summary>Ends the run after a lost or left level. Returns false if this competition has no run to lose.</summary>
    public bool TryResetScore()
    {
        if (!IntroductionAlreadyShown || ShouldAutoSubmit)
            return false;

        if (CurrentScore > 0 && s_showcaseRequestsOnReset.Value < MostShowcaseRequestsOnReset)
        {
            State!.WaittingToBeNotified = true;
            s_showcaseRequestsOnReset.Value++;
        }

        SetScore(0);
        LastRemoteDataUpdateTime = StaleData;
        return true;
    }

    public CompetitionEventAvailableAction GetCurrentAction() => Leaderboard.GetSubmittedScore() < CurrentScore
        ? CompetitionEventAvailableAction.Submit
        : CompetitionEventAvailableAction.None;

    public override int GenerateScore(Stage stage) =>
        GameEventUtils.GetStageMultiplier(GlobalDataProvider.GetMetaConfig(), stage.ToString()) > 0 ? 1 : 0;

    public override void DebugSetScore(int score)
    {
        if (State is not { } state)
            return;

        state.LastAddedScoreDelta = 0;
        SetScore(score);
        if (score < QualificationTarget)
        {
            state.CompetitiveState = new PBCompetitiveGameEventState();
            SetLastScoreShownInCurrentLeague(-1);
        }

        state.WaittingToBeNotified = true;
    }

    public override void TryProcessState()
    {
        base.TryProcessState();
        GameEventStatus previous = _prevStatus;
        _prevStatus = Status;
        if (IsLaunched && CanFetchData)
            TryFetchDataSilently(force: IsEnded && previous != GameEventStatus.Ended);
    }

    /// <summary>Closes a competition without runs that ends with nothing due, and lets it expire if its time is over.</summary>
    public void TryProcessSpecialEvent()
    {
        if (!ShouldAutoSubmit)
            return;

        bool isOver = IsEnded || (Status == GameEventStatus.Active && GetTimeLeft().TotalSeconds < 1);
        if (isOver && CurrentScore == 0 && !IsQualificationRewardDue && !IsUpdatingDataNow)
        {
            State!.Status = (int)GameEventStatus.Ended;
            HandleExpiration();
            Release();
        }

        // The first pass may end the event, and the second release it.
        TryProcessState();
        TryProcessState();
    }

    /// <summary>Ends an event on a repeating schedule whose window has passed.</summary>
    public void TryCompleteRelativeEvent()
    {
        if (SchedulingType is SchedulingType.Relative or SchedulingType.Debug
            && Status == GameEventStatus.Active
            && DoesTimeWindowMissed()
            && !IsYetToBegin(UtcNow))
            State!.Status = (int)GameEventStatus.Ended;
    }

    /// <summary>An ended event stays until its final standings show that it has nothing to hand out.</summary>
    public override bool IsReadyToRelease()
    {
        if (IsUpdatingDataNow || State is null || Status == GameEventStatus.Missing)
            return false;

        if (Status == GameEventStatus.EndRewardCollected)
            return true;

        if (IsEnded)
            return !IntroductionAlreadyShown || !HasTakenPart || HasEndedWithoutResult();

        if (CState is null)
            EngineLog.Error("Competition Event: CState is null where it is not supposed to be");

        return CState is null;
    }

    /// <param name="force">False fetches only if nothing was fetched since the launch.</param>
    public void TryFetchDataSilently(bool force)
    {
        if (IsLaunched && (force || !_remoteDataRequested) && !IsUpdatingDataNow)
            UpdateRemoteDataIfNeeded();
    }

    public override void UpdateRemoteDataIfNeeded()
    {
        if (!Status.ShouldUpdateRemoteData() || (_remoteDataRequested && IsLastRemoteDataFresh))
            return;

        State!.CompetitiveState ??= new PBCompetitiveGameEventState();
        if (!CanFetchData)
        {
            RemoteDataUpdated();
            return;
        }

        _remoteDataRequested = true;
        Leaderboard.FetchItems(callback: null);
    }

    public override void UpdateRemoteData(BCUserGameEventData? data)
    {
        (DateTime, DateTime)? before = _periods.Current;
        if (data is null)
            QzvDebug.LogError(LogCat.General, "game dto is not present in the remote data for " + Uid);
        else if (!_periods.TryReplace(data, UtcNow))
            QzvDebug.LogError(LogCat.General, "No valid period found for " + Uid);
        else if (_periods.Current != before)
            OnRemoteDataUpdated?.Invoke(this);
    }

    public override DateTime GetCurrentStartTime() => _periods.Current?.Start ?? default;

    public override DateTime GetCurrentEndTime() => _periods.Current?.End ?? default;

    public override DateTime GetLastStartTime() => IsLaunched ? State!.EventLaunchUnixUtcTime.FromUnixTimeSecondsUtc() : default;

    public override DateTime GetLastEndTime() => IsLaunched ? State!.EventEndUnixUtcTime.FromUnixTimeSecondsUtc() : default;

    /// <summary>The start of the backend's first period that has not begun.</summary>
    public override DateTime GetNextStartTime() => _periods.FindNextStart(UtcNow);

    public override DateTime GetNextEndTime() => GetCurrentEndTime();

    public override TimeSpan GetTimeLeft(string? text = null) => SchedulableConfigUtils.TimeUntil(GetLastEndTime(), UtcNow);

    public override bool DoesCurrentTimeSpanContain(DateTime utcNow) =>
        _periods.Current is var (start, end) && start <= utcNow && utcNow < end;

    public override bool DoesMyTimeSpanContain(DateTime utcNow) => GetLastStartTime() <= utcNow && utcNow < GetLastEndTime();

    public override bool IsWon() =>
        Status is GameEventStatus.Ended or GameEventStatus.EndRewardCollected && Leaderboard.IsOwnInAnyWinningPlace();

    /// <summary>
    /// Claims the qualification reward while the event runs, and the end reward with its league change afterwards.
    /// </summary>
    public override Dictionary<string, int>? ClaimReward()
    {
        if (Status == GameEventStatus.Active && IsQualificationRewardDue)
        {
            CState!.QualificationRewardCollected = true;
            TriggerLiveOpsEvent("start");
            return QualificationReward;
        }

        if (!IsEnded)
        {
            QzvDebug.LogErrorFormat(LogCat.General, "Can not claim game event {0} reward in status {1}", Uid, Status);
            return null;
        }

        Dictionary<string, int>? reward = null;
        if (IntroductionAlreadyShown)
        {
            reward = GetEndReward();
            CState!.QualificationRewardCollected = true;
            ChangeNotifier.OnAccomplishClaim(this);
            ChangeLeague();
        }

        MarkRewardCollectedIfNeeded();
        return reward;
    }

    public bool HasRewardForPlace(League league, int placeIndex) => CompetitionRewards.HasRewardForPlace(league, placeIndex);

    public Dictionary<string, int>? GetOrderedRewardForPlace(League league, int placeIndex, out List<string>? ordering) =>
        CompetitionRewards.GetOrderedRewardForPlace(league, placeIndex, out ordering);

    public int GetPrizePlaceCount() => CompetitionRewards.GetPlaceCountForLeague(CachedLeague);

    /// <summary>Returns -1 if no score was shown in this league.</summary>
    public int GetLastScoreShownInCurrentLeague() =>
        CState?.LastPositionShownInTheLeague?.GetValueOrDefault((int)CachedLeague, -1) ?? -1;

    public void SetLastScoreShownInCurrentLeague(int score)
    {
        if (CState is not { } competitive)
            return;

        (competitive.LastPositionShownInTheLeague ??= [])[(int)CachedLeague] = score;
        PlayerManager.MarkDirty(force: false);
    }

    /// <summary>Returns -1 if no rank was shown in this league.</summary>
    public int GetLastRankShownInCurrentLeague() =>
        CState?.LastRankShownInTheLeague?.GetValueOrDefault((int)CachedLeague, -1) ?? -1;

    public void SetLastRankShownInCurrentLeague(int rank)
    {
        if (CState is not { } competitive)
            return;

        (competitive.LastRankShownInTheLeague ??= [])[(int)CachedLeague] = rank;
        PlayerManager.MarkDirty(force: false);
        OnRankUpdated?.Invoke(this);
    }

    /// <summary>Returns the text id of the leaderboard's hint.</summary>
    /// <param name="submitJustEnded">Whether the player has just submitted a run.</param>
    /// <param name="argument">The text's argument, if it has one.</param>
    public string GetHintTextId(bool submitJustEnded, out string? argument)
    {
        argument = null;
        if (SpecialType == SpecialCompetitionEventType.Casual)
        {
            return MeInPromotionZone ? "KEEP_IN_PROM_ZONE_LOC"
                : MeInDemotionZone ? "GET_OUT_FROM_DEM_ZONE_LOC"
                : "GET_TO_PROM_ZONE_SHORT_LOC";
        }

        int submitted = Leaderboard.GetSubmittedScore();
        string keepGoing = CurrentScore > submitted ? "SUBMIT_OR_KEEP_GOING_LOC" : "BEAT_TO_ADD_LOC";
        if (CachedLeague == League.Fire)
            return Leaderboard.IsOwnInAnyWinningPlace() ? "IMPROVE_RECORD_LOC" : keepGoing;

        if (submitted == 0)
            return "GET_TO_PROM_ZONE_LOC";

        if (!MeInPromotionZone)
            return keepGoing;

        if (submitJustEnded)
            return "PROM_ZONE_HINT_LOC";

        argument = submitted.ToString(CultureInfo.InvariantCulture);
        return "NEW_STREAK_TEXT_LOC";
    }

    public override string? GetCurrentRewardFollowingNarrativeId() =>
        Status != GameEventStatus.EndRewardCollected ? null
        : IsWon() ? EventConfig.SuccessFinalNarrativeId
        : EventConfig.FailureFinalNarrativeId;

    public override GameEventRewardLocParams GetCurrentRewardLocalizationParams()
    {
        const string qualification = "GAMEEVENT_QUALIFICATION_REWARD_HEADER";
        return IntroductionAlreadyShown && (IsEnded || IsQualificationRewardCollected)
            ? new(HeaderLocKey: null, MeInDemotionZone ? "LOC_CGE_REWARD_D_TITLE" : "LOC_CGE_REWARD_V_TITLE", [NameText])
            : new(qualification, qualification, [NameText]);
    }

    public override GameEventCurrencyFlowData GetCurrencyFlowAnalyticsData()
    {
        string item = Status switch
        {
            GameEventStatus.EndRewardCollected when IsWon() =>
                $"{CachedLeague.ToString().ToLowerInvariant()}_top_{Leaderboard.GetOwnSubmittedPlace():00}",
            GameEventStatus.EndRewardCollected => "consolation_prize",
            GameEventStatus.Active when IsQualificationRewardCollected => "qualification_won",
            _ => "",
        };
        if (item.Length == 0)
            QzvDebug.LogError(LogCat.General, "Empty item for CompetitionGameEvent");

        return new GameEventCurrencyFlowData("game_events", Uid, item);
    }

    public override IReadOnlyDictionary<string, object>? GetDialogueSpecialParams() =>
        State is null ? null : new Dictionary<string, object> { ["EventUid"] = Uid, [LeagueExtensions.LeagueKey] = CachedLeague };

    public override (string? Title, string? Subtitle) GetDialogueHeader() => (DisplayName, "DERUVUZ_AWARDS_LOC");

    public override bool CanShowInScreen(ScreenType screenType) => true;

    public override string GetStartNotificationTitle() =>
        LocalizationManager.getLocalizedTextWithArgs("DAILY_EVENT_NEXT_START_MESSAGE", NameText);

    public override string GetStartNotificationMessage() =>
        LocalizationManager.getLocalizedTextWithArgs("COMPETITION_NOTIF_TITLE_LOC", NameText);

    public override void Reset() => Leaderboard.OnDataUpdated -= RemoteDataUpdated;

    public override void MigrateData(GameEventBase other)
    {
        base.MigrateData(other);
        if (other is not CompetitionGameEvent competition)
            return;

        _periods = competition._periods;
        _penalizableScorePart = competition._penalizableScorePart;
        IsLastScoreAppend = competition.IsLastScoreAppend;
        Leaderboard.MigrateData(competition.Leaderboard);
    }

    internal void UpdateLastRemoteDataSyncTime() => LastRemoteDataUpdateTime = UtcNow.ToUnixTimeSeconds();

    /// <summary>Called when the backend has taken the run. A part that a level has set aside was submitted too.</summary>
    internal void StartNewRun()
    {
        _penalizableScorePart = 0;
        base.SetScore(0);
    }

    protected internal override void SetScore(int score)
    {
        base.SetScore(score);
        Leaderboard.UpdateScore();
    }

    protected override bool DoesTimeWindowMissed() => _periods.Current is not null && base.DoesTimeWindowMissed();

    protected override void HandleLaunch()
    {
        State!.CompetitiveState = new PBCompetitiveGameEventState();
        _remoteDataRequested = false;
        _isQualificationAlreadyShown = false;
        LastRemoteDataUpdateTime = StaleData;
    }

    protected override GameEventStatus GetExpirationStatus() => GameEventStatus.Ended;

    /// <summary>A goal that was reached counts, also if the player has not been on the map since.</summary>
    protected override void HandleExpiration()
    {
        TryQualify();
        LastRemoteDataUpdateTime = StaleData;
    }

    protected override void Release()
    {
        TriggerLiveOpsEvent("end");
        _periods.DropEnded(UtcNow);
        Leaderboard.Release();
        base.Release();
    }

    /// <summary>Sends nothing, but checks that the group has a human in it.</summary>
    public override void TriggerLiveOpsEvent(string category)
    {
        if (IsLaunched
            && Leaderboard.GetLeaderboardId() is { Length: > 0 } id
            && Leaderboard.IsPlayerDataLoaded
            && Leaderboard.GetTotalPlayerCount() == Leaderboard.GetBotCountForThisRace())
            QzvDebug.LogError(LogCat.Events, $"Human / Bots count is wrong in competition event {Uid} with leaderboard id {id}");
    }

    private float ShareOfTarget(int score) =>
        IsQualified || QualificationTarget < 1 ? 0 : Math.Clamp((float)score / QualificationTarget, 0, 1);

    /// <summary>Returns the reward of the final place, together with that for the qualification if it is still due.</summary>
    private Dictionary<string, int>? GetEndReward()
    {
        Dictionary<string, int>? reward = Leaderboard.GetOwnEndReward();
        if (!IsQualificationRewardDue || QualificationReward is not { } owed)
            return reward;

        Dictionary<string, int> sum = new(owed);
        foreach ((string uid, int amount) in reward ?? [])
            sum.AddSafe(uid, amount);

        return sum;
    }

    private bool HasEndedWithoutResult() =>
        ConnectivityStatusManager.ConnectivityReachable
        && !IsQualificationRewardDue
        && Leaderboard is { HasFinalStandings: true, IsPlayerDataLoaded: true }
        && !Leaderboard.IsOwnInAnyWinningPlace()
        && !Leaderboard.HasFailureReward()
        && !MeInDemotionZone
        && !MeInPromotionZone;

    private void ChangeLeague()
    {
        StateProxy.SetBestLeague(Uid, (int)CachedLeague);
        Leaderboard.UpdateLastPlayedLeague();
        if (MeInRestartZone)
            Leaderboard.GoToStartLeague();
        else if (MeInPromotionZone)
            Leaderboard.PromotePlayer();
        else if (MeInDemotionZone)
            Leaderboard.DemotePlayer();
    }

    private void RemoteDataUpdated()
    {
        OnRemoteDataUpdated?.Invoke(this);
        TryProcessSpecialEvent();
    }
}
