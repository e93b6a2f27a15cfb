using System.Text.RegularExpressions;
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
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>A timed event: one row of <see cref="GameEventConfig"/> and the player's saved state in it.</summary>
/// <remarks>
/// Without a saved state the status is <c>Missing</c> and every member answers a neutral value. <see cref="TryProcessState"/>
/// launches the event inside its time window, expires it after the window, and releases it (deletes the state) once
/// <see cref="IsReadyToRelease"/> holds. The manager replaces the object when the rows or the player change; the state lives on.
/// </remarks>
public abstract class GameEventBase : IComparableEvent, IGameEventWithResources, INotifiableEvents
{
    private const float TimeMissedDifference = 0.1f;

    private readonly ScheduleRow _schedule;
    private readonly string? _requiredLevelUid;
    private readonly IEventDispatcher _eventDispatcher;
    private IDisposable? _snapshots;

    protected GameEventBase(
        GameEventConfig eventConfig,
        IContext context,
        IGlobalGameEventDataProvider dataProvider,
        IGlobalGameEventChangesNotifier changeNotifier)
    {
        EventConfig = eventConfig;
        GlobalDataProvider = dataProvider;
        ChangeNotifier = changeNotifier;
        AccountManager = context.Resolve<IAccountManager>();
        Config = context.Resolve<IConfig>();
        PlayerManager = context.Resolve<IPlayerManager>();
        LocalizationManager = context.Resolve<ILocalizationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _schedule = new ScheduleRow(eventConfig);
        _requiredLevelUid = eventConfig.RequiredLevelUid;
        SchedulingType = SchedulableConfigUtils.TypeOf(_schedule);
        State = StateProxy.GetGameEventState(Uid);
        CheckWeekdays();

        if (State is not null && GameEventUtils.GetLiveOpsAnalyticsInterval(Config, Uid) is > 0 and var seconds)
            _snapshots = Rx.InvokeRepeating(seconds, seconds, _ => TriggerLiveOpsEvent("snapshot"));
    }

    /// <summary>Matches the ids of the backend's computer players.</summary>
    public static Regex BotMask { get; } = new(".{6}b.-.{2}b.-.b.-.b.-.{10}b.", RegexOptions.CultureInvariant);

    public GameEventConfig EventConfig { get; }

    public string Uid => _schedule.Uid;

    public abstract GameEventGameplayType GameplayType { get; }

    public GameEventStatus Status => State is null ? GameEventStatus.Missing : (GameEventStatus)State.Status;

    /// <summary>Whether a reward can add to the score. Where it can't, the score is left out of the reward.</summary>
    public virtual bool AcceptsScore => Status is GameEventStatus.Active or GameEventStatus.Accomplished;

    public SchedulingType SchedulingType { get; }

    /// <summary>The length of a time window in days.</summary>
    public int Duration => _schedule.DurationInDays;

    public int RelativeSortIndex => _schedule.RelativeSortIndex;

    public int ScoreGoal => EventConfig.EventScoreGoal;

    public string? CharacterSpriteName => EventConfig.CharacterSpriteName;

    /// <summary>The level after which the event's art is downloaded.</summary>
    public string? BundlesLoadLevelUid => EventConfig.BundlesLoadLevelUid;

    /// <summary>The text id of the event's name.</summary>
    public string? DisplayName => EventConfig.DisplayName;

    public string NameText => Localize(EventConfig.DisplayName);

    public virtual string ShortNameText => Localize(EventConfig.ShortName);

    public string DescriptionText => Localize(EventConfig.DisplayDescription);

    public string DetailsText => Localize(EventConfig.DisplayDetails);

    public string VictoryMessageText => Localize(EventConfig.VictoryMessage);

    public string FailureMessageText => Localize(EventConfig.FailureMessage);

    public string ZazevovozizInvitationMessageText => Localize(EventConfig.ZazevovozizInvitationMessage);

    public virtual string EventResourceId => field ??= Uid.RemoveDigits() ?? "";

    public virtual bool ShouldKeepResourceLoaded => Status.ShouldKeepResourceLoaded();

    /// <summary>True if the event needs no resource pack.</summary>
    public virtual bool HasNoResources => false;

    /// <summary>True hides the event from the manager's priority lookups.</summary>
    public virtual bool ExcludeFromLookup => false;

    public virtual int CurrentScore => State?.CurrentScore ?? 0;

    /// <summary>The score that the last level added.</summary>
    public int LastAddedScoreDelta => State?.LastAddedScoreDelta ?? 0;

    public virtual int PreviousTotalScore => State is null ? 0 : State.CurrentScore - State.LastAddedScoreDelta;

    /// <summary>The part of the score that has not flown to its counter. It is not saved.</summary>
    public int LastAddedScoreToShow { get; protected set; }

    public bool DidScoreJustChanged => LastAddedScoreToShow > 0;

    /// <summary>The progress from 0 to 1.</summary>
    public abstract float ProgressRatio { get; }

    /// <summary>The part of <see cref="ProgressRatio"/> that the last level added.</summary>
    public abstract float ProgressRatioLastDelta { get; }

    /// <summary>The share of the time window that has passed.</summary>
    public float TimeProgress => 1 - (float)(GetTimeLeft().TotalSeconds / ((double)Duration * Util.SECONDS_IN_A_DAY));

    public bool ActiveTimeNow => DoesMyTimeSpanContain(UtcNow);

    /// <summary>The start of the period that runs now; null if none does.</summary>
    public virtual DateTime? RunningPeriod => State is not null && ActiveTimeNow ? GetLastStartTime() : null;

    public bool WaitingToBeNotified => State?.WaittingToBeNotified ?? false;

    /// <summary>Set when the event has expired and has nothing to hand out.</summary>
    public bool ShouldBeReleased { get; private set; }

    /// <summary>While true, the manager processes the events at every tick.</summary>
    public virtual bool ShouldProcessForLaunch => false;

    public virtual bool IsQualified => false;

    public abstract bool WaitingToShowResult { get; }

    public abstract bool IsReadyToCollect { get; }

    /// <summary>The dialogs that come before and after the event's modal.</summary>
    public virtual (string? Preceding, string? Following) CurrentNarrativeIds => (null, null);

    /// <summary>Whether the event shows in the carousel below the top bar.</summary>
    public virtual bool IsUsedInUnifiedWidget => false;

    public virtual bool ShouldGoToNextLevelFromInfoModal => false;

    public virtual bool ShowCurrencyOnLevelSuccessPlayNextButton => false;

    public virtual bool ShowExplore => true;

    public virtual bool CanCloseInfoModal => true;

    public virtual bool ShowVictoryModal => true;

    public virtual bool ShouldNeverShowHudIcon => false;

    /// <summary>An event whose reward is collected stays in sight until its time is over.</summary>
    public bool ShouldShowHudIcon => !ShouldNeverShowHudIcon && Status switch
    {
        GameEventStatus.Active => ActiveTimeNow || !IsYetToBegin(UtcNow),
        GameEventStatus.Accomplished => true,
        GameEventStatus.AccomplishedZazevovozizViewed => true,
        GameEventStatus.Ended => true,
        GameEventStatus.AccomplishmentRewardCollected => ActiveTimeNow,
        _ => false,
    };

    public virtual bool ShouldNeverAutoShow => false;

    public virtual bool ShouldShowIntroduction => false;

    public bool ShouldStartAnnouncementBeAutoShown => ShouldAutoShow(ShouldShowIntroduction);

    public virtual bool ShouldQualificationAnnouncementBeAutoShown => ShouldAutoShow(State?.WaitingForShowcase ?? false);

    public virtual bool ShouldEndAnnouncementBeAutoShown => ShouldAutoShow(WaitingToShowResult);

    /// <summary>The saved state itself, not a copy; null until the event launches.</summary>
    protected internal PBGameEventState? State { get; private set; }

    protected GameEventStateProxy StateProxy => GlobalDataProvider.GameEventStateProxy;

    protected IGlobalGameEventDataProvider GlobalDataProvider { get; }

    protected IGlobalGameEventChangesNotifier ChangeNotifier { get; }

    protected IAccountManager AccountManager { get; }

    protected IConfig Config { get; }

    protected IPlayerManager PlayerManager { get; }

    protected ILocalizationManager LocalizationManager { get; }

    protected BaseNotifier Notifier { get; } = new();

    /// <summary>What the badge says: the number of rewards that wait, <see cref="BaseNotifier.NoReward"/> for news, or null.</summary>
    protected virtual int? RewardsOnBadge => WaitingToBeNotified ? BaseNotifier.NoReward : null;

    protected DateTime UtcNow => GlobalDataProvider.GetCurrentUtcDateTime();

    protected virtual bool ShouldReleaseOnExpire => true;

    private ScoreStreak Streak
    {
        get => State is null ? default : new(State.FailedAttempts, State.MultiplierStreak, State.MultiplierStreakCached);
        set
        {
            if (State is not null)
                (State.FailedAttempts, State.MultiplierStreak, State.MultiplierStreakCached) = value;
        }
    }

    /// <summary>The higher status comes first, then the event with less time left.</summary>
    public virtual int CompareTo(IComparableEvent? other)
    {
        if (other is not GameEventBase gameEvent)
            return -1;

        return Status == gameEvent.Status
            ? GetTimeLeft().CompareTo(gameEvent.GetTimeLeft())
            : ((int)gameEvent.Status).CompareTo((int)Status);
    }

    /// <summary>Releases, launches or expires the event if that is due. Nothing launches offline.</summary>
    public virtual void TryProcessState()
    {
        DateTime now = UtcNow;
        GameEventStatus status = Status;
        if (IsReadyToRelease() || !Enum.IsDefined(status))
        {
            // A released event launches in the same pass, as its next period may have begun long ago.
            Release();
            status = Status;
        }

        if (status.IsReadyToLaunch() && ConnectivityStatusManager.ConnectivityReachable)
        {
            if (AvailableForHighestPassedLevel() && DoesCurrentTimeSpanContain(now))
                Launch(status);
        }
        else if (IsExpired(now))
        {
            Expire();
        }

        UpdateNotifier();
        AnnounceScore();
    }

    public abstract bool IsReadyToRelease();

    public virtual bool IsExpired(DateTime utcNow) =>
        Status == GameEventStatus.Active && IsWindowOver(utcNow);

    public virtual bool ExpiredByTimeLeft(DateTime utcNow) => Status == GameEventStatus.Active && GetTimeLeft() <= TimeSpan.Zero;

    /// <summary>Whether the player has passed the event's required level. An event without one is never available.</summary>
    public virtual bool AvailableForHighestPassedLevel() =>
        !string.IsNullOrEmpty(_requiredLevelUid)
        && AccountManager.Profile.HighestPassedLevelId is { Length: > 0 } highest
        && LevelHelper.GetLevelSortOrder(Config, _requiredLevelUid) <= LevelHelper.GetLevelSortOrder(Config, highest);

    /// <summary>The start of the schedule's running or last window.</summary>
    public virtual DateTime GetCurrentStartTime() => SchedulableConfigUtils.GetLastStartTime(_schedule, GlobalDataProvider);

    public virtual DateTime GetCurrentEndTime() => SchedulableConfigUtils.GetEndTime(_schedule, GlobalDataProvider);

    /// <summary>The start of the window in which the player takes part.</summary>
    public virtual DateTime GetLastStartTime() => GetCurrentStartTime();

    public virtual DateTime GetLastEndTime() => GetCurrentEndTime();

    public virtual DateTime GetNextStartTime() => SchedulableConfigUtils.GetNextStartTime(_schedule, GlobalDataProvider);

    public virtual DateTime GetNextEndTime() => SchedulableConfigUtils.GetNextEndTime(_schedule, GlobalDataProvider);

    /// <param name="text">Not read.</param>
    public virtual TimeSpan GetTimeLeft(string? text = null) => SchedulableConfigUtils.GetTimeLeft(_schedule, GlobalDataProvider);

    public TimeSpan GetTimeUntilLaunch() => SchedulableConfigUtils.TimeUntil(GetCurrentStartTime(), UtcNow);

    /// <summary>Whether the moment lies in the schedule's current window.</summary>
    public virtual bool DoesCurrentTimeSpanContain(DateTime utcNow) =>
        SchedulableConfigUtils.DoesMyTimeSpanContain(_schedule, GlobalDataProvider, utcNow);

    /// <summary>Whether the moment lies in the window in which the player takes part.</summary>
    public virtual bool DoesMyTimeSpanContain(DateTime utcNow) => DoesCurrentTimeSpanContain(utcNow);

    /// <param name="delta">The score to add.</param>
    /// <param name="append">True counts it as part of the last gain, as when a video doubles that.</param>
    public abstract void AddScore(int delta, bool append);

    /// <summary>Returns the number of labels that the event puts into a level.</summary>
    public abstract int GenerateScore(Stage stage);

    /// <summary>The points that are still missing.</summary>
    public virtual int GetGoalToNextMilestone() => 0;

    public virtual string GetScoreIconSpriteNameForCurrentMilestone() => GameEventResKeys.ScoreIconOutline;

    public void ClearLastAddedScoreToShow() => LastAddedScoreToShow = 0;

    /// <summary>Returns the score that a view showed last, or 0.</summary>
    public int GetLastScoreSeenFor(string viewerUid) => State?.LastShownScore?.GetValueOrDefault(viewerUid) ?? 0;

    public void SetLastScoreSeenFor(string viewerUid, int score)
    {
        if (State is not null)
            (State.LastShownScore ??= [])[viewerUid] = score;
    }

    /// <summary>Call it at the first move of an attempt.</summary>
    public void IncrementFailedAttempt() => Streak = Streak.AfterFirstMove();

    /// <summary>Call it when the attempt was won, or ended on a board without moves.</summary>
    public void DecrementFailedAttempt(bool isShuffleFailed) => Streak = Streak.AfterAttempt(isShuffleFailed);

    /// <summary>Whether levels won in a row count more.</summary>
    public bool IsMultiplierScoreStreakActive() =>
        State is not null && EventConfig.IsDoubleScoreStreakEnabled && EventConfig.ScoreMultiplierFbLength > 0;

    /// <param name="includeCurrentAttempt">True returns the multiplier that the attempt under way puts at stake.</param>
    public int GetScoreMultiplier(bool includeCurrentAttempt) => MultiplierFor(Streak.Length(includeCurrentAttempt));

    public int GetPreviousScoreMultiplier() => MultiplierFor(Streak.Streak - 1);

    public int GetLowestMultiplier() => MultiplierFor(int.MinValue);

    /// <summary>Returns the table of streak lengths and their multipliers; it is empty until the event launches.</summary>
    public (Func<int, DictIntInt?>? Accessor, int Length) GetScoreMultipliersForEvent() =>
        State is null ? (null, 0) : (EventConfig.ScoreMultiplierFb, EventConfig.ScoreMultiplierFbLength);

    public abstract bool IsWon();

    /// <summary>Marks the due reward as collected and returns it. The caller pays it.</summary>
    public abstract Dictionary<string, int>? ClaimReward();

    public virtual Dictionary<string, int>? GetWinReward() => null;

    /// <summary>Returns the dialog that follows the reward just claimed, if any.</summary>
    public abstract string? GetCurrentRewardFollowingNarrativeId();

    public abstract GameEventRewardLocParams GetCurrentRewardLocalizationParams();

    public virtual GameEventCurrencyFlowData GetCurrencyFlowAnalyticsData()
    {
        QzvDebug.LogError(LogCat.General, "GetCurrencyFlowAnalyticsData not implemented for " + GetType().Name);
        return default;
    }

    public virtual IReadOnlyDictionary<string, object>? GetDialogueSpecialParams() => null;

    /// <summary>Returns the text ids of the header of the event's dialogs.</summary>
    public abstract (string? Title, string? Subtitle) GetDialogueHeader();

    public abstract bool CanShowInScreen(ScreenType screenType);

    public abstract string GetStartNotificationTitle();

    public abstract string GetStartNotificationMessage();

    public BaseNotifier GetNotifier() => Notifier;

    /// <summary>Records that the player has seen the event's news.</summary>
    public virtual void MarkClean()
    {
        if (State is null)
        {
            QzvDebug.LogError(LogCat.General, $"State {Uid} is not supposed to have null state");
            return;
        }

        State.WaittingToBeNotified = false;
        State.JustStarted = false;
        State.WaitingForShowcase = false;
        State.LastAddedScoreDelta = 0;
        UpdateNotifier();
        PlayerManager.MarkDirty(force: false);
    }

    /// <summary>Asks the backend for what is no longer fresh.</summary>
    public virtual void UpdateRemoteDataIfNeeded()
    {
    }

    /// <summary>Takes the backend's record of this event.</summary>
    public virtual void UpdateRemoteData(BCUserGameEventData? data)
    {
    }

    /// <summary>Takes over what is not saved from the object that this one replaces.</summary>
    public virtual void MigrateData(GameEventBase other)
    {
        LastAddedScoreToShow = other.LastAddedScoreToShow;
        ShouldBeReleased = other.ShouldBeReleased;
    }

    /// <summary>Called when another object has replaced this one.</summary>
    public virtual void Reset()
    {
    }

    public virtual void DebugSetScore(int score)
    {
    }

    public void DebugForceRelease() => Release();

    internal void StopAnalyticsSnapshots()
    {
        _snapshots?.Dispose();
        _snapshots = null;
    }

    /// <summary>Writes and announces the score. It does nothing without a state.</summary>
    protected internal virtual void SetScore(int score)
    {
        State?.CurrentScore = score;
        AnnounceScore();
    }

    /// <summary>Whether the schedule's current window is another than the one in which the event launched.</summary>
    protected virtual bool DoesTimeWindowMissed() => State is { EventLaunchUnixUtcTime: > 0 and var launch }
        && Math.Abs(GetCurrentStartTime().ToUnixTimeSeconds() - launch) > TimeMissedDifference;

    /// <summary>Whether the clock has gone back over the start of an event in which the player has taken part.</summary>
    protected bool IsYetToBegin(DateTime utcNow) =>
        (CurrentScore > 0 || IsQualified) && SchedulableConfigUtils.IsYetToBegin(State?.EventLaunchUnixUtcTime ?? 0, utcNow);

    /// <summary>Whether the window in which the event launched has passed.</summary>
    protected bool IsWindowOver(DateTime utcNow) =>
        !IsYetToBegin(utcNow) && (!DoesMyTimeSpanContain(utcNow) || DoesTimeWindowMissed());

    protected abstract void HandleLaunch();

    protected abstract GameEventStatus GetExpirationStatus();

    protected abstract void HandleExpiration();

    protected void UpdateNotifier() => Notifier.ShowWaiting(RewardsOnBadge);

    /// <summary>Deletes the saved state, so that the event can launch again.</summary>
    protected virtual void Release()
    {
        StopAnalyticsSnapshots();
        StateProxy.ReleaseGameEventState(Uid);
        State = null;
        ShouldBeReleased = false;
        Notifier.ResetNotifier();
        ChangeNotifier.OnRelease(this);
    }

    /// <param name="category">"start", "end" or "snapshot".</param>
    public virtual void TriggerLiveOpsEvent(string category)
    {
    }

    /// <summary>Whether an announcement with this condition opens by itself.</summary>
    protected bool ShouldAutoShow(bool condition) =>
        !ShouldNeverAutoShow && State is not null && (condition || (Status.IsLaunched() && GlobalDataProvider.IsInDebugMode));

    private void Launch(GameEventStatus status)
    {
        State = StateProxy.GetGameEventState(Uid)
            ?? (status == GameEventStatus.Missing ? StateProxy.CreateGameEventState(Uid) : null);
        if (State is not { } state)
        {
            QzvDebug.LogError(LogCat.General, "Fail to launch " + Uid);
            return;
        }

        if (Status != GameEventStatus.None)
            return;

        state.LocalLeaderboardVersion = -1;
        state.Status = (int)GameEventStatus.Active;
        state.WaitingForShowcase = true;
        state.JustStarted = true;
        SetScore(0);
        state.EventLaunchUnixUtcTime = GetCurrentStartTime().ToUnixTimeSeconds();
        state.EventEndUnixUtcTime = GetCurrentEndTime().ToUnixTimeSeconds();
        Streak = default;
        HandleLaunch();
        PlayerManager.MarkDirty(force: false);
        ChangeNotifier.OnLaunch(this);
    }

    private void Expire()
    {
        State!.Status = (int)GetExpirationStatus();
        HandleExpiration();
        if (!IsReadyToRelease())
            return;

        ShouldBeReleased = true;
        if (ShouldReleaseOnExpire)
            Release();
    }

    private void AnnounceScore()
    {
        if (State is null)
            return;

        var message = _eventDispatcher.GetMessage<GameEventScoreUpdatedEvent>();
        message.Set(this, State.CurrentScore);
        _eventDispatcher.TriggerEvent(message);
    }

    private int MultiplierFor(int streak) => GetScoreMultipliersForEvent() is ({ } accessor, var length)
        ? GameEventUtils.GetScoreMultiplier(streak, accessor, length)
        : 1;

    private string Localize(string? textId) => string.IsNullOrEmpty(textId) ? "" : LocalizationManager.getLocalizedText(textId);

    private void CheckWeekdays()
    {
        string? weekdays = _schedule.WeekdaysSchedule;
        if (SchedulingType == SchedulingType.Weekday && !string.IsNullOrWhiteSpace(weekdays)
            && weekdays.Split(',').Length != Duration)
            QzvDebug.LogError(LogCat.General, $"Duration in days {Duration} does not fit number of days in {weekdays}");
    }
}
