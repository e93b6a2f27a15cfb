/*
 * Turns the rows of the team event table into event objects, kept in one dictionary by uid, and
 * passes signals about config, account, screens, dates and connectivity on to them.
 * InitializeByContext resolves the services and must run first; Setup then builds the events,
 * subscribes and starts the periodic fetch, and ReleaseByContext undoes this. A rebuild replaces
 * the event objects, so the record of opened intros is keyed by uid and start time instead of by
 * object. Opening an event by itself takes a search for a candidate, a check that it is available,
 * and then the intro or the main modal. Paying prizes is left to TeamEventPrizes.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Teams;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Time;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Owns the team events, keeps them in step with the backend, and decides which one opens by itself.</summary>
/// <remarks>
/// Their states are processed at set-up, after each login and team change, at each screen change, and when a date passes on a map.
/// Joined events are fetched once a minute while the game is in front and online.
/// </remarks>
public sealed class TeamEventManager : ITeamEventManager, IGameEventProvider, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Checked together with LockItemType.DailyTour in ProcessEventStates; while that lock is
    /// closed, the states of the events are not processed there.
    /// </summary>
    private const string LockUid = "weeklystories";
    /// <summary>
    /// Sort orders are floats, so equality is tested within this margin: a difference of 0.005
    /// counts as the same level, one of 0.02 does not.
    /// </summary>
    private const float SortOrderTolerance = 0.01f;

    /// <summary>
    /// A config update that names changed tables rebuilds the events only if one of these two is
    /// among them.
    /// </summary>
    private static readonly Type[] s_requiredConfigs = [typeof(TeamEventConfig), typeof(GameEventMetaConfig)];

    /// <summary>
    /// Insertion order matters: it follows the config rows, and FindAutoShowCandidate takes the
    /// first event that matches.
    /// </summary>
    private readonly OrderedDictionary<string, TeamEvent> _events = [];
    private readonly HashSet<TeamEvent> _lastShownEvents = [];

    /// <summary>The periods whose intro has opened by itself since the game started.</summary>
    private readonly HashSet<(string Uid, long? Start)> _introducedPeriods = [];
    private readonly PeriodicFetch _periodicFetch;

    private IContext _context = null!;
    private IConfig _config = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private IScreensManager _screensManager = null!;
    private IAccountManager _accountManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private ILockManager _lockManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private EventClock _clock = null!;
    private TeamEventPrizes _prizes = null!;

    /// <summary>
    /// The callback is an instance method, which a field initializer cannot refer to, so the fetch
    /// is created here. It does not run until SetPeriodicFetchState turns it on.
    /// </summary>
    public TeamEventManager() => _periodicFetch = new PeriodicFetch(FetchSilently);

    public event Action<TeamEvent>? EventAvailable;

    /// <summary>
    /// A live view of the dictionary and not a copy: whoever holds it sees the events change on a
    /// rebuild, and a loop over it throws if the dictionary is changed meanwhile.
    /// </summary>
    public IReadOnlyList<TeamEvent> Events => _events.Values;

    public IReadOnlySet<TeamEvent> LastShownEvents => _lastShownEvents;

    /// <summary>
    /// Gives 0 as long as no level has been passed.
    /// </summary>
    private float HighestPassedSortOrder => _accountManager.Profile.HighestPassedLevelId is { Length: > 0 } level
        ? LevelHelper.GetLevelSortOrder(_config, level)
        : 0;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _config = context.Resolve<IConfig>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _lockManager = context.Resolve<ILockManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _clock = new EventClock(context.Resolve<TimeManager>()) { TimelineStartsOnFullHour = true };
        // TeamEventPrizes resolves its own services while it is constructed, so those must already
        // be registered in the context.
        _prizes = new TeamEventPrizes(context);
        context.Resolve<IModalsManager>().AddToInterruptionTracking(this);
    }

    /// <summary>
    /// Needs the services from InitializeByContext. The fetch state is set by hand at the end
    /// because ConnectivityChanged only reports later changes, not the connection the game started
    /// with.
    /// </summary>
    public void Setup()
    {
        BuildEvents();
        Subscribe();
        SetPeriodicFetchState(ConnectivityStatusManager.ConnectivityReachable);
    }

    public void ReleaseByContext(IContext context)
    {
        // Must come before the dictionary is cleared, since Events is a view of it and would leave
        // nothing to detach.
        foreach (TeamEvent teamEvent in Events)
            teamEvent.OnAfterViewingStateUpdate = null;

        _events.Clear();
        Unsubscribe();
        _resourceManager.Clear();
        _periodicFetch.Dispose();
    }

    /// <summary>
    /// Coming back to the front is not enough to restart the fetch; the device must be online too.
    /// </summary>
    public void OnApplicationPause(bool isPaused) =>
        SetPeriodicFetchState(!isPaused && ConnectivityStatusManager.ConnectivityReachable);

    public void SetPeriodicFetchState(bool isEnabled) => _periodicFetch.SetRunning(isEnabled);

    public void ResetTracking() => _lastShownEvents.Clear();

    /// <summary>
    /// Null also stands for an event that exists but is not launched or whose art is not loaded. A
    /// non-empty uid that is unknown is logged by Find.
    /// </summary>
    public TeamEvent? GetEvent(string? uid) => Find(uid) is { } teamEvent && IsAvailable(teamEvent) ? teamEvent : null;

    public TeamEvent? GetHighestPriorityEvent() => GameEventUtils.GetHighestPriorityEvent<TeamEvent>(IsAvailable, Events);

    /// <summary>
    /// Unlike GetEvent, this also returns events that are not launched or have no art yet.
    /// </summary>
    public IGameEventWithResources? GetGameEvent(string uid) => Find(uid);

    public List<IGameEventWithResources> GetGameEventsWithResource(string resourceId) =>
        [.. Events.Where(teamEvent => teamEvent.EventResourceId == resourceId)];

    /// <summary>
    /// An open and unlocked event counts before its launch is complete, for example while a battle
    /// still waits for the backend to confirm its status. Art is not checked, and an unknown uid
    /// gives false without an error in the log.
    /// </summary>
    public bool IsLaunchedOrDue(string uid) => _events.GetValueOrDefault(uid) is { } teamEvent
        && (teamEvent.IsLaunched || teamEvent is { IsOpen: true, IsUnlocked: true });

    /// <summary>
    /// Does nothing until the player has passed a level and the lock is open. Set-up, rebuilds,
    /// logins, team changes, screen changes and date changes all come through here and share this
    /// guard; TryToShowEvent processes its single event without it.
    /// </summary>
    public void ProcessEventStates()
    {
        if (string.IsNullOrWhiteSpace(_accountManager.Profile.HighestPassedLevelId)
            || _lockManager.IsLocked(LockUid, LockItemType.DailyTour))
            return;

        foreach (TeamEvent teamEvent in Events)
            teamEvent.ProcessState();
    }

    /// <summary>
    /// Returns whether a modal was requested. Processing goes first so that the checks on Joined
    /// read the state it leaves. An event that is not joined gets its intro even offline, while the
    /// main modal of a joined one needs a connection.
    /// </summary>
    public bool TryToShowEvent(TeamEvent teamEvent, bool shouldProcess)
    {
        if (shouldProcess)
            teamEvent.ProcessState();

        TeamEventTaps.Await();
        if (!teamEvent.Joined)
        {
            ShowIntroModal(teamEvent, isInfoMode: false, ShowMode.Delayed);
            return true;
        }

        if (!ConnectivityStatusManager.ConnectivityReachable)
            return false;

        ShowMainModal(teamEvent, ShowMode.Delayed);
        return true;
    }

    /// <summary>
    /// Notes the event as shown but leaves _introducedPeriods alone, so an intro opened through
    /// TryToShowEvent does not use up the one that opens by itself.
    /// </summary>
    public void ShowIntroModal(TeamEvent teamEvent, bool isInfoMode, ShowMode showMode)
    {
        _lastShownEvents.Add(teamEvent);
        _modalsBuilder.ShowInfo(new TeamEventIntroModel(teamEvent, isInfoMode), showMode);
    }

    /// <summary>
    /// Only searches for a candidate and changes nothing. Whether the art is loaded is checked
    /// later, in TryAutoShowEvent, which can therefore still return false.
    /// </summary>
    public bool ShouldAutoShow(EventAutoshowCondition condition) => FindAutoShowCandidate(condition) is not null;

    public bool TryAutoShowEvent(EventAutoshowCondition condition)
    {
        // Without a candidate the uid is null, which Find accepts without logging. Only the first
        // candidate is tried: if its art is not loaded, nothing opens, even if a later event would
        // qualify.
        if (GetEvent(FindAutoShowCandidate(condition)?.Uid) is not { } teamEvent)
            return false;

        // Must precede the check on Joined: a player in a team can already have joined when the
        // intro is due after the unlocking level, and would otherwise get the main modal.
        if (condition == EventAutoshowCondition.NonJoined || IsDueOnUnlock(teamEvent, condition))
        {
            // Add checks and marks the period in one step. It is needed although HasUnshownIntro
            // looks at the same set, because a candidate found through ShouldBeAutoShown has not
            // been compared with it.
            if (!_introducedPeriods.Add(PeriodOf(teamEvent)))
                return false;

            TeamEventTaps.LogAutoPopup(TeamEventTaps.IntroItem(teamEvent, _accountManager.IsInTeam));
            ShowIntroModal(teamEvent, isInfoMode: false, ShowMode.Delayed);
            return true;
        }

        if (!teamEvent.Joined)
        {
            QzvDebug.LogError(LogCat.General, "Trying to autoshow the event which is not joined, this is not supposed to happen");
            return false;
        }

        TeamEventTaps.LogAutoPopup(TeamEventTaps.ScreenItem(teamEvent));
        ShowMainModal(teamEvent, ShowMode.Immediate);
        return true;
    }

    /// <summary>
    /// Takes the index of one chest, or TeamEvent.AllMilestones for each chest that is ready.
    /// </summary>
    public void TryCollectTeamCoopRewards(TeamEvent teamEvent, int milestoneIndex) =>
        _prizes.CollectMilestones(teamEvent, milestoneIndex);

    public void TryCollectTeamVsTeamRewards(TeamEvent teamEvent) => _prizes.CollectTeamPrize(teamEvent);

    public void ClaimContributionReward(TeamEvent teamEvent) => _prizes.CollectContributionPrize(teamEvent);

    /// <summary>
    /// Away from the map the call is dropped silently and not kept for later.
    /// </summary>
    public void EnterLevelFlow()
    {
        if (_screensManager.IsOnMap)
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());
    }

    /// <summary>
    /// The query is lazy and reads the events when it is enumerated. A caller that needs the scores
    /// after ClearLastDeltaScores must copy them first, or it finds none.
    /// </summary>
    public IEnumerable<(string EventUid, int Score)> GetLastDeltaScoreTuples() => Events
        .Where(static teamEvent => teamEvent is { Joined: true, LastAddedScoreDeltaToShow: > 0 })
        .Select(static teamEvent => (teamEvent.Uid, teamEvent.LastAddedScoreDeltaToShow));

    public void ClearLastDeltaScores()
    {
        foreach (TeamEvent teamEvent in Events)
            teamEvent.ClearLastAddedScoreDeltaToShow();
    }

    /// <summary>
    /// Changes the score locally and then submits it without waiting for the result. An unknown uid
    /// does nothing.
    /// </summary>
    public void IncrementScores(string uid, int score)
    {
        TeamEvent? teamEvent = _events.GetValueOrDefault(uid);
        teamEvent?.DebugAddScore(score);
        teamEvent?.SubmitScore().Forget();
    }

    public void DebugSetScore(string uid, int score)
    {
        TeamEvent? teamEvent = _events.GetValueOrDefault(uid);
        teamEvent?.DebugSetScore(score);
        teamEvent?.SubmitScore().Forget();
    }

    public void DebugReleaseEvent(string uid) => _events.GetValueOrDefault(uid)?.Release();

    /// <summary>
    /// Drops the stored records only; the event objects in memory stay as they are.
    /// </summary>
    public void ResetTeamEvents() => DbManager.DropAllCollections<BCTeamEventData>();

    /// <summary>
    /// The start is part of the key so that a later run of the same uid counts as new and may show
    /// its intro again. It is null while the event has no state.
    /// </summary>
    private static (string Uid, long? Start) PeriodOf(TeamEvent teamEvent) =>
        (teamEvent.Uid, teamEvent.State?.CurrentStartTimestamp);

    /// <summary>
    /// A null or empty uid is a quiet miss, while an unknown one is logged as an error. Both return
    /// null.
    /// </summary>
    private TeamEvent? Find(string? uid)
    {
        if (string.IsNullOrEmpty(uid))
            return null;

        if (!_events.TryGetValue(uid, out TeamEvent? teamEvent))
            QzvDebug.LogError(LogCat.Events, $"Event {uid} was not found");

        return teamEvent;
    }

    /// <summary>
    /// Launching comes before the art is loaded, so both are needed before an event can be offered;
    /// EventAvailable is raised once a late pack has arrived.
    /// </summary>
    private bool IsAvailable(TeamEvent teamEvent) => teamEvent.IsLaunched && _resourceManager.AllAssetsAvailable(teamEvent.Uid);

    /// <summary>
    /// An event that ShouldBeAutoShown accepts is a candidate only online; offline it is rejected
    /// without trying the last case. A joined battle that has finished is thus held back until the
    /// connection returns. The two intro cases, after the unlocking level and for an event not
    /// joined, also work offline.
    /// </summary>
    private TeamEvent? FindAutoShowCandidate(EventAutoshowCondition condition) => Events.FirstOrDefault(teamEvent =>
        IsDueOnUnlock(teamEvent, condition)
        || (teamEvent.ShouldBeAutoShown(condition)
            ? ConnectivityStatusManager.ConnectivityReachable
            : condition == EventAutoshowCondition.NonJoined && !teamEvent.Joined && HasUnshownIntro(teamEvent)));

    /// <summary>A player in a team joins without asking, and gets the intro after the level that opens the event.</summary>
    private bool IsDueOnUnlock(TeamEvent teamEvent, EventAutoshowCondition condition) =>
        condition == EventAutoshowCondition.Normal
        && HasUnshownIntro(teamEvent)
        && _accountManager.IsInTeam
        && Math.Abs(HighestPassedSortOrder - teamEvent.GetUnlockLevelSortOrder()) < SortOrderTolerance;

    private bool HasUnshownIntro(TeamEvent teamEvent) =>
        teamEvent.IsLaunched && !_introducedPeriods.Contains(PeriodOf(teamEvent));

    private void ShowMainModal(TeamEvent teamEvent, ShowMode showMode)
    {
        _lastShownEvents.Add(teamEvent);
        teamEvent.OpenMainModal(showMode, isFinalState: false);
    }

    /// <summary>
    /// Runs at set-up and again after config and profile updates. Each run creates new event
    /// objects, so a reference kept from before no longer belongs to Events.
    /// </summary>
    private void BuildEvents()
    {
        // Cleared before the table is looked up, so a missing table leaves no events instead of
        // outdated ones.
        _events.Clear();
        if (_config.Get<TeamEventConfig>() is not { } rows)
        {
            QzvDebug.LogError(LogCat.General, "TeamEventConfig is missing");
            return;
        }

        // Team events do not take turns: each one with a relative schedule begins with the timeline.
        _clock.Configure<TeamEventConfig>(_config.TryGetDefaultFromDictionary<GameEventMetaConfig>(), []);
        // The clock has to be configured before this loop, because each event receives it in its
        // constructor and a battle already calls for its leaderboard there.
        foreach (TeamEventConfig row in rows.Values)
        {
            // Only the exact text "TeamVsTeam" makes a battle; any other value, an empty or
            // misspelt one included, makes a co-op event.
            TeamEvent teamEvent = _events[row.Uid] = row.TeamEventType == nameof(TeamEventType.TeamVsTeam)
                ? new TeamVsTeamEvent(_context, row, _clock)
                : new TeamCoopEvent(_context, row, _clock);
            // Attached before ProcessEventStates below, so that a launch or a departure from the
            // team during processing is not missed.
            teamEvent.Launched += launched => LoadArtAsync(launched).Forget();
            teamEvent.TeamLeft += _prizes.SettleMilestones;
        }

        // The resource manager must know the events before their states are processed, since a
        // launch asks it for the art pack at once.
        _resourceManager.SetupEvents(this, Events);
        ProcessEventStates();
    }

    /// <summary>Packs load on the way to a map, which an event that is launched later has missed.</summary>
    private Task LoadArtAsync(TeamEvent teamEvent) =>
        _resourceManager.TryReloadPackAsync(teamEvent.EventResourceId, ScreenType.EpisodeScreen, isLoaded =>
        {
            // If the pack fails to load, listeners are not told and IsAvailable goes on deciding
            // by the assets.
            if (isLoaded)
                EventAvailable?.Invoke(teamEvent);
        });

    /// <summary>
    /// Serves as the callback of the periodic fetch and is also called directly after a login, a
    /// reconnection or a date change on the map, which then need not wait for the next round.
    /// </summary>
    private void FetchSilently()
    {
        foreach (TeamEvent teamEvent in Events)
            teamEvent.FetchLeaderboardData(silent: true);
    }

    private void Subscribe()
    {
        // Makes a repeated Setup harmless: without it each handler would be attached twice and
        // each signal handled twice.
        Unsubscribe();
        Config.Config.OnConfigUpdated += OnConfigUpdated;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _accountManager.TeamChanged += OnTeamChanged;
        _accountManager.Authenticated += OnAuthenticated;
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
    }

    /// <summary>
    /// Must mirror Subscribe line by line. Two of the sources are static events, which would keep
    /// this manager alive and go on calling it after its release.
    /// </summary>
    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _accountManager.TeamChanged -= OnTeamChanged;
        _accountManager.Authenticated -= OnAuthenticated;
        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
    }

    private void OnConfigUpdated(IConfig config, IReadOnlySet<Type>? changedTables)
    {
        // Null in place of a set also rebuilds, as the comparison with false then holds. An empty
        // set, or one with only other tables, does not.
        if (changedTables?.Overlaps(s_requiredConfigs) != false)
            BuildEvents();
    }

    /// <summary>
    /// Rebuilds on any profile update. The intros do not open again because _introducedPeriods is
    /// left untouched.
    /// </summary>
    private void OnProfileUpdated(IPlayer player) => BuildEvents();

    private void OnTeamChanged()
    {
        // Events react before they are processed: a battle releases itself here, and
        // ProcessEventStates then starts from that state.
        foreach (TeamEvent teamEvent in Events)
            teamEvent.OnTeamChanged();

        ProcessEventStates();
    }

    /// <summary>The game starts without waiting for the backend, so the calls at set-up may have come too early.</summary>
    private void OnAuthenticated()
    {
        ProcessEventStates();
        FetchSilently();
    }

    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller)
    {
        // From here on a win must count for the new period.
        if ((_screensManager.GetTransitionTargetScreenType() & ScreenType.Levels) != 0)
        {
            // Settling comes before ProcessEventStates, so prizes of the ended period are paid
            // while the event still holds them. It opens no modal and thus does not hold up the
            // way into the level.
            foreach (TeamEvent teamEvent in Events.Where(static teamEvent => teamEvent.IsOverdue))
                _prizes.Settle(teamEvent);
        }

        ProcessEventStates();
    }

    /// <summary>A level is left alone: it ends with a change of screen.</summary>
    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        // Nothing is lost by returning, since OnScreenChangingStarted processes the states when
        // the level is left.
        if (!_screensManager.IsOnMap)
            return;

        ProcessEventStates();
        FetchSilently();
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        // Fetches at once, as the periodic fetch was stopped while offline.
        if (isReachable)
            FetchSilently();

        SetPeriodicFetchState(isReachable);
    }
}
