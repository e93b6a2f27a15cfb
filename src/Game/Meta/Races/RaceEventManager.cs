/*
 * Turns the rows of the race tables into live races, decides when they launch, are fetched and are
 * released, and answers lookups from screens, levels and reminders. InitializeByContext resolves
 * the services, then Setup builds the races, applies the last known backend records and subscribes
 * to the events that drive everything later. Changed tables or a new player lead to BuildRaces,
 * backend records to UpdateRemoteData, and screen or date changes to ProcessEventStates. Showing
 * modals and paying prizes is handed to RaceModals and RacePrizes. All paths share the dictionary
 * of races, whose objects a rebuild replaces, so public methods look a race up by its uid.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Events;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>Owns one race for each row of <see cref="RaceGameEventConfig"/> and keeps them in step with the backend.</summary>
/// <remarks>
/// The races are rebuilt when their tables change and when the player is replaced. Their states are processed at set-up, after
/// each login, at each screen change, and when a date passes on a map. Joined races are fetched once a minute while the game is in
/// front and online.
/// </remarks>
public sealed class RaceEventManager
    : IRaceEventManager,
        IRaceDataProvider,
        IRaceReminderSource,
        IGameEventProvider,
        IBundlePredownloadProvider,
        IContextInitializable,
        IContextReleasable
{
    /// <summary>
    /// While this lock holds, ProcessEventStates returns early, so its pass neither launches nor
    /// releases a race.
    /// </summary>
    private const string LockUid = "weeklystories";

    private static readonly Type[] s_requiredConfigs = [typeof(RaceGameEventConfig), typeof(GameEventMetaConfig)];

    /// <summary>
    /// Keyed by the uid of the configuration row and kept in the order of the rows. A rebuild
    /// empties and refills this same dictionary.
    /// </summary>
    private readonly OrderedDictionary<string, RaceEvent> _events = [];
    private readonly PeriodicFetch _periodicFetch;
    private IContext _context = null!;
    private IConfig _config = null!;
    private IAccountManager _accountManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    private ILockManager _lockManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensManager _screensManager = null!;
    private ILocationManager _locationManager = null!;
    private BundlesBackgroundDownloaderManager _backgroundDownloader = null!;
    private EventClock _clock = null!;
    private RaceModals _modals = null!;
    private RacePrizes _prizes = null!;
    private bool _suppressPenalty;

    public RaceEventManager() => _periodicFetch = new PeriodicFetch(FetchRemoteData);

    public IReadOnlySet<RaceEvent> LastShownEvents => _modals.LastShownEvents;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _config = context.Resolve<IConfig>();
        _accountManager = context.Resolve<IAccountManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
        _lockManager = context.Resolve<ILockManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager = context.Resolve<IScreensManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _backgroundDownloader = context.Resolve<BundlesBackgroundDownloaderManager>();
        _clock = new EventClock(_timeManager) { TimelineStartsOnFullHour = true };
        _modals = new RaceModals(this, context);
        _prizes = new RacePrizes(this, context);
        context.Resolve<IModalsManager>().AddToInterruptionTracking(this);
        // The calendar gets a function, not a list, so each call reads the races that exist at
        // that moment and a rebuild needs no new registration.
        context.Resolve<ICalendar>().AddDates(
            () => _events.Values.SelectMany(static race => race.GetNextDates()).Select(static date => date.ToUnixTimeSeconds()));
    }

    /// <summary>
    /// The races must exist before the last records are handled, because records find their race by
    /// uid. Handling them also processes the states, even if there are no records yet.
    /// </summary>
    public void Setup()
    {
        BuildRaces();
        RemoteRaceEventsDataUpdatedHandler(_accountManager.LastRaceEventData);
        Subscribe();
        SetPeriodicFetchState(ConnectivityStatusManager.ConnectivityReachable);
    }

    public void ReleaseByContext(IContext context)
    {
        ClearEvents();
        Unsubscribe();
        _resourceManager.Clear();
        _periodicFetch.Dispose();
    }

    public void OnApplicationPause(bool isPaused) =>
        SetPeriodicFetchState(!isPaused && ConnectivityStatusManager.ConnectivityReachable);

    public void SetPeriodicFetchState(bool isEnabled) => _periodicFetch.SetRunning(isEnabled);

    /// <summary>
    /// The flag is read only when a race is constructed. It must be set before a rebuild that
    /// happens during a level, or the new race takes a saved PenalizedScore above 0 as a loss, sets
    /// the score to 0 and submits it.
    /// </summary>
    public void SuppressStatePenalty(bool suppress) => _suppressPenalty = suppress;

    public void ResetTracking() => _modals.LastShownEvents.Clear();

    /// <summary>
    /// This is a live view, not a copy. Enumerating it across a rebuild throws, as the dictionary
    /// changes underneath.
    /// </summary>
    public IReadOnlyList<RaceEvent> GetAllEvents() => _events.Values;

    /// <summary>
    /// Returns null for an empty uid, and also for a known race that is not launched or lacks
    /// assets. Only an unknown uid is logged. GetGameEvent, in contrast, returns races that are not
    /// launched too.
    /// </summary>
    public RaceEvent? GetRaceEvent(string? uid) =>
        !string.IsNullOrEmpty(uid) && Find(uid) is { } race && IsAvailable(race) ? race : null;

    public RaceEvent? GetHighestPriorityEvent(Predicate<RaceEvent> predicate) =>
        GameEventUtils.GetHighestPriorityEvent(race => IsAvailable(race) && predicate(race), _events.Values);

    public IGameEventWithResources? GetGameEvent(string uid) => Find(uid);

    public List<IGameEventWithResources> GetGameEventsWithResource(string resourceId) =>
        [.. _events.Values.Where(race => race.EventResourceId == resourceId)];

    /// <summary>
    /// Unlike RaceEvent.IsEventActive, this ignores the time left and the score goal, but it asks
    /// for a connection, a joined player and available assets.
    /// </summary>
    public bool IsRaceEventActive(string uid) =>
        ConnectivityStatusManager.ConnectivityReachable && GetRaceEvent(uid) is { Status: ResultRaceStatus.Active, Joined: true };

    public float GetHighestLevelSortOrder()
    {
        string? level = _accountManager.Profile.HighestPassedLevelId;
        return string.IsNullOrWhiteSpace(level) ? 0 : LevelHelper.GetLevelSortOrder(_config, level);
    }

    public void ProcessEventStates()
    {
        // A player who has passed no level has no races processed at all.
        if (_events.Count == 0
            || string.IsNullOrWhiteSpace(_accountManager.Profile.HighestPassedLevelId)
            || _lockManager.IsLocked(LockUid, LockItemType.DailyTour))
            return;

        float sortOrder = GetHighestLevelSortOrder();
        foreach (RaceEvent race in _events.Values)
            race.ProcessState(sortOrder);

        _prizes.PayUnansweredJoins();
    }

    public void FetchRemoteData()
    {
        foreach (RaceEvent race in _events.Values.Where(static race => race is { Status: ResultRaceStatus.Active, Joined: true }))
            race.TryFetchDataSilently();
    }

    /// <summary>
    /// Returns true once a modal has been requested, and false if the race may not be shown now.
    /// </summary>
    public bool TryToShowRace(
        RaceEvent raceEvent, ShowMode showMode, RaceInfoOpeningReason reason, int ownPreviousRaceRank = RaceEvent.NoRank)
    {
        // The caller may have kept the race from before a rebuild.
        if (_events.GetValueOrDefault(raceEvent.Uid) is not { } race)
            return false;

        // Brings the state up to date first, so that a race whose time has just run out is
        // released here and fails the checks below instead of being shown.
        race.ProcessState(GetHighestLevelSortOrder());
        if (!IsAvailable(race) || race.LeaveRaceInProgress || !race.NotExpiredByTimeYet || race.IsPrizeClaimed)
            return false;

        // The modal does not wait for the answer. It opens with the cached standings, and the
        // fetch may skip its request while those are fresh.
        if (race.Joined && ConnectivityStatusManager.ConnectivityReachable)
        {
            race.TryFetchRaceRemoteData();
            _modals.ShowRaceEventModal(race, showMode);
            return true;
        }

        // A joined race gets here only when offline, and is refused. For a plain RaceEvent that
        // ends at 12:00 with a close offset of 3600 seconds, the info modal stops at 11:00, while
        // a joined race with an expiration time of 7200 seconds can be shown until 14:00.
        if (race.Joined || !race.WithinTimeSpan)
            return false;

        _modals.ShowInfoModal(reason, race, showMode, ownPreviousRaceRank);
        return true;
    }

    public void ShowRaceInfo(RaceEvent raceEvent, Action? onHide) => _modals.ShowTutorial(raceEvent, onHide);

    public void ClaimRewardFor(RaceEvent raceEvent) => _prizes.Claim(raceEvent);

    /// <summary>
    /// The closeAction is passed on only for a joined Collect race. For other kinds, or when the
    /// join failed, it is not called.
    /// </summary>
    public void CollectEventInitialSetup(bool isJoined, RaceEvent raceEvent, Action? closeAction)
    {
        if (raceEvent.RaceEventType != RaceEventType.Collect)
            return;

        if (isJoined)
            _prizes.PayJoinReward(raceEvent, closeAction);
        else
            _prizes.GiveUpJoin(raceEvent);
    }

    public Task PrepareJoinAsync(RaceEvent race) =>
        race.RaceEventType == RaceEventType.Collect ? _prizes.NoteJoinAsync(race) : Task.CompletedTask;

    public void HandleLoss(RaceEvent raceEvent) => raceEvent.HandleLoss();

    public void EnterLevelFlow()
    {
        if (_screensManager.IsOnMap)
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());
    }

    /// <summary>
    /// An unknown uid is ignored without a log entry. The score has to be added before the submit,
    /// which sends what the race holds by then.
    /// </summary>
    public void IncrementScores(string uid, int score)
    {
        RaceEvent? race = _events.GetValueOrDefault(uid);
        race?.AddScore(score, append: false);
        race?.SubmitScore();
    }

    public void DebugSetScore(string uid, int score)
    {
        RaceEvent? race = _events.GetValueOrDefault(uid);
        race?.DebugSetScore(score);
        race?.SubmitScore();
    }

    public void DebugReleaseEvent(string uid)
    {
        RaceEvent? race = _events.GetValueOrDefault(uid);
        race?.LeaveRace(_ =>
        {
            // The result of the leave is ignored, so the race is released even if the backend
            // refused. A null State means it was released while the request ran, and a second
            // release would raise its event and log its analytics again.
            if (race.State is not null)
                race.Release();
        });
    }

    /// <summary>
    /// The query runs when it is enumerated, not when this returns. Read it before
    /// ClearLastDeltaScores, or nothing is left to report. Offline it yields nothing.
    /// </summary>
    public IEnumerable<(string EventUid, string StageUid, int Score)> GetLastDeltaScoreTuples() => _events.Values
        .Where(race => race.LastAddedScoreDeltaToShow > 0 && IsRaceEventActive(race.Uid))
        .Select(static race => (race.Uid, race.GetRaceStageUid(), race.LastAddedScoreDeltaToShow));

    public void ClearLastDeltaScores()
    {
        foreach (RaceEvent race in _events.Values)
            race.ClearLastAddedScoreDeltaToShow();
    }

    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureNotifiableEvents(Func<RaceEvent, DateTime> timeSelector)
    {
        DateTime now = _timeManager.GetCurrentDateTime();
        foreach (RaceEvent race in _events.Values)
        {
            if (timeSelector(race) is var time && time >= now)
                yield return (race, time);
        }
    }

    /// <summary>
    /// A race that is still locked gets DateTime.MinValue, which lies before now, so the filter in
    /// GetFutureNotifiableEvents drops it.
    /// </summary>
    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts() =>
        GetFutureNotifiableEvents(race =>
            race.IsUnlockedAt(GetHighestLevelSortOrder()) ? race.GetNextStartTime() : DateTime.MinValue);

    /// <summary>
    /// Races need not be launched to count here, but one without a BundlesLoadLevelUid is skipped.
    /// Returns null, not an empty list, when there is nothing to load.
    /// </summary>
    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        List<BackgroundDownloadData> bundles =
        [
            .. _events.Values
                .Where(race => race.BundlesLoadLevelUid is { Length: > 0 } level && _locationManager.GetLevelStage(level) >= 1)
                .SelectMany(race => _resourceManager.GetBundleNamesForEvent(race.EventResourceId, locationUid: null))
                .Where(static name => name.Length > 0)
                .Select(static name => new BackgroundDownloadData(name, BackgroundDownloadPriority.Normal)),
        ];
        return bundles.Count > 0 ? bundles : null;
    }

    private RaceEvent? Find(string uid)
    {
        if (!_events.TryGetValue(uid, out RaceEvent? race))
            QzvDebug.LogError(LogCat.Events, $"Event {uid} was not found");

        return race;
    }

    /// <summary>
    /// A launched race without its assets stays hidden from lookups, yet its state is still
    /// processed and its standings are still fetched.
    /// </summary>
    private bool IsAvailable(RaceEvent race) => race.IsLaunched && _resourceManager.AllAssetsAvailable(race.Uid);

    private void BuildRaces()
    {
        // Copied because ClearEvents empties the dictionary, and the new races still need the old
        // standings. If a table is missing, the method stops with no races, and those standings
        // are gone for the next rebuild too.
        var oldRaces = new Dictionary<string, RaceEvent>(_events);
        ClearEvents();
        if (ReadTable<RaceGameEventConfig>() is not { } rows || ReadTable<RaceStageConfig>() is not { } stageRows)
            return;

        // Races do not take turns: each one with a relative schedule begins with the timeline.
        _clock.Configure<RaceGameEventConfig>(_config.TryGetDefaultFromDictionary<GameEventMetaConfig>(), []);
        // Must come before the races are created, since their constructors read their saved state
        // from this proxy.
        _playerManager.Player?.RaceEventStateProxy.ReleaseGarbageGameEventStates(rows);
        foreach (RaceGameEventConfig row in rows.Values)
        {
            RaceEvent race = _events[row.Uid] = CreateRace(row, stageRows.Values);
            if (oldRaces.TryGetValue(race.Uid, out RaceEvent? oldRace))
                race.MigrateData(oldRace);
        }

        _resourceManager.SetupEvents(this, _events.Values);
        // Listeners are told only after all races and their resources are set up, so a listener
        // that looks up another race finds the new one.
        foreach (RaceEvent race in _events.Values)
            race.HandleRemoteDataUpdate();
    }

    private RaceEvent CreateRace(RaceGameEventConfig row, IEnumerable<RaceStageConfig> stageRows)
    {
        // The order decides which stage is raced, as a race picks the stage at NumberOfRacesPlayed
        // modulo the stage count. With three stages and four wins, 4 % 3 = 1 gives the second one.
        // Stages with equal SortOrder keep their table order.
        IEnumerable<RaceStage> stages = stageRows
            .Where(stage => stage.RaceEventUid == row.Uid)
            .OrderBy(static stage => stage.SortOrder)
            .Select(static stage => new RaceStage(stage));
        return row.RaceEventType.TryParseToEnum<RaceEventType>() == RaceEventType.Collect
            ? new DiscoRushEvent(row, stages, _clock, this, _context, _suppressPenalty)
            : new RaceEvent(row, stages, _clock, this, _context, _suppressPenalty);
    }

    private IDictionary<string, TRow>? ReadTable<TRow>()
    {
        IDictionary<string, TRow>? rows = _config.Get<TRow>();
        if (rows is null)
            QzvDebug.LogError(LogCat.General, $"{typeof(TRow).Name} is missing");

        return rows;
    }

    /// <summary>
    /// Each race is cleared before it is dropped, because its repeating live-ops routine would
    /// otherwise go on running for an object that is no longer in use.
    /// </summary>
    private void ClearEvents()
    {
        foreach (RaceEvent race in _events.Values)
            race.Clear();

        _events.Clear();
    }

    private void Subscribe()
    {
        // Makes a second Setup harmless: removing a handler that is not attached does nothing,
        // while adding one twice would run it twice.
        Unsubscribe();
        Config.Config.OnConfigUpdated += OnConfigUpdated;
        _accountManager.ProfileUpdated += OnPlayerProfileUpdated;
        _accountManager.RemoteRaceEventsDataUpdated += RemoteRaceEventsDataUpdatedHandler;
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _backgroundDownloader.RegisterProvider(this);
    }

    /// <summary>
    /// Must mirror Subscribe. The configuration and connectivity events are static and would keep a
    /// released manager alive and reacting.
    /// </summary>
    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        _accountManager.ProfileUpdated -= OnPlayerProfileUpdated;
        _accountManager.RemoteRaceEventsDataUpdated -= RemoteRaceEventsDataUpdatedHandler;
        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        _backgroundDownloader.UnregisterProvider(this);
    }

    private void OnConfigUpdated(IConfig config, IReadOnlySet<Type>? changedTables)
    {
        // A null set counts as a change to everything: the comparison is then null != false, which
        // is true. A set without these tables gives false and leaves the races alone.
        if (changedTables?.Overlaps(s_requiredConfigs) != false)
            BuildRaces();
    }

    private void OnPlayerProfileUpdated(IPlayer player) => BuildRaces();

    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller) => ProcessEventStates();

    /// <summary>A level is left alone: it ends with a change of screen.</summary>
    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        if (!_screensManager.IsOnMap)
            return;

        // States go first, so that a race released in this pass is not fetched.
        ProcessEventStates();
        FetchRemoteData();
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        if (isReachable)
            FetchRemoteData();

        SetPeriodicFetchState(isReachable);
    }

    private void RemoteRaceEventsDataUpdatedHandler(BCUserRaceData[]? records)
    {
        // Races that are due launch before the records are applied, because UpdateRemoteData
        // ignores a race that is not launched.
        ProcessEventStates();
        if (records is not { Length: > 0 })
            return;

        foreach (BCUserRaceData record in records)
        {
            if (record.uid is null)
                QzvDebug.LogError(LogCat.General, "raceDto has null Uid");
            else
                _events.GetValueOrDefault(record.uid)?.UpdateRemoteData(record);
        }

        // The records may have changed a race's status or membership. A plain race reported as
        // Closed and not joined, for example, is released in this second pass.
        ProcessEventStates();
    }
}
