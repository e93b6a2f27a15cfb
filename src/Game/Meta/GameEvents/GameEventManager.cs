/*
 * Owns the timed events and rebuilds them from the config tables when these or the profile change.
 * InitializeByContext resolves the services and must precede Setup, which reads the tables and
 * then subscribes. Screen changes, ticks, passing dates and backend records lead to
 * ProcessEventStates, which hands each record to its event and then lets the events advance their
 * own states. Lookups leave out events that are excluded or lack their art. Showing and paying are
 * delegated to GameEventModals and GameEventClaims, which call back into the manager, and a
 * periodic fetch refreshes active competitions.
 */
using Engine.Devices;
using Engine.Storage;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Events;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents;

/// <summary>Builds the timed events from their rows and moves them through time.</summary>
/// <remarks>
/// The events are processed at every screen change and sign-in, and on the maps whenever a date passes or a tick finds one that is
/// due. Nothing is processed before the player has passed a level. <see cref="GameEventModals"/> shows the events, and
/// <see cref="GameEventClaims"/> pays them.
/// </remarks>
public sealed class GameEventManager
    : IGameEventManager,
        IContextInitializable,
        IContextReleasable,
        IGlobalGameEventDataProvider,
        IGlobalGameEventChangesNotifier,
        IGameEventProvider,
        IBundlePredownloadProvider,
        IGameEventScores
{
    /// <summary>The row that holds settings of the weekly tournament. It is no event.</summary>
    private const string WeeklyLeaderboardUid = "weeklyleaderboard";
    private const string GameEventOverrideKey = "GameEventOverride";
    private const double TickIntervalSeconds = 1;

    private static readonly ProcessValue<IGameEventScores?> s_scores = new(null, endsWithScene: true);

    /// <summary>
    /// A config update rebuilds the events only if it touches one of these tables.
    /// </summary>
    private static readonly IReadOnlySet<Type> s_requiredConfigs =
        new HashSet<Type> { typeof(GameEventConfig), typeof(GameEventMetaConfig), typeof(SweepStakesGameEventConfig) };

    /// <summary>
    /// Holds the same events as the list, keyed by uid for direct lookup. Change both together,
    /// through AddEvent and ClearEvents, or lookups by uid and passes over the list will disagree.
    /// </summary>
    private readonly Dictionary<string, GameEventBase> _eventsDict = [];
    private readonly List<GameEventBase> _eventsList = [];
    private readonly List<SweepstakesVideoConfig> _sweepstakesVideoConfigs = [];
    private IContext _context = null!;
    private IConfig _config = null!;
    private IAccountManager _accountManager = null!;
    private IPlayerManager _playerManager = null!;
    private IScreensManager _screensManager = null!;
    private ILocationManager _locationManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private TimeManager _timeManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private BundlesBackgroundDownloaderManager _backgroundDownloader = null!;
    private EventClock _clock = null!;
    private PeriodicFetch _periodicFetch = null!;
    private GameEventModals _modals = null!;
    private GameEventClaims _claims = null!;
    /// <summary>
    /// The inventory now listened to. It is remembered because a profile update can bring another
    /// one, and the handler has to be removed from the old.
    /// </summary>
    private IInventory? _inventory;
    /// <summary>
    /// Has no row behind it until ReadConfig has run, or if the table is empty. Readers therefore
    /// test IsNull first and fall back to 0 or false.
    /// </summary>
    private GameEventMetaConfig _metaConfig;
    private double _lastTimeTicked;
    private bool _isAppPaused;

    public event Action<GameEventBase>? OnGameEventClaimedAfterAccomplish;

    public event Action<GameEventBase>? OnGameEventExpired;

    public event Action<GameEventBase>? OnGameEventLaunched;

    public int TimeBeforeEventEndNotification => _metaConfig.IsNull() ? 0 : _metaConfig.TimeBeforeEventEndNotification;

    public bool IsInDebugMode => !_metaConfig.IsNull() && _metaConfig.GameEventDebugMode;

    public IReadOnlySet<GameEventBase> LastShownEvents => _modals.LastShownEvents;

    public SweepStakesGameEventConfig SweepStakesGameEventConfig { get; private set; }

    /// <summary>
    /// Read from the player on each access, so it follows a change of player. A player must exist
    /// by then.
    /// </summary>
    public GameEventStateProxy GameEventStateProxy => _playerManager.Player!.GameEventStateProxy;

    public Profile OwnProfile => _accountManager.Profile;

    public ISocialManager SocialManager { get; private set; } = null!;

    public int TotalRelativeDuration => _clock.TotalRelativeDuration;

    /// <summary>The videos of earlier sweepstakes winners.</summary>
    internal IReadOnlyList<SweepstakesVideoConfig> SweepstakesVideoConfigs => _sweepstakesVideoConfigs;

    internal bool IsOnMap => _screensManager.IsOnMap;

    /// <summary>Sets who answers the static <see cref="IsValidScore"/>.</summary>
    public static void SetScores(IGameEventScores? scores) => s_scores.Value = scores;

    /// <summary><see cref="IGameEventManager.IsValidScore"/> for code that has no services, such as the inventory.</summary>
    public static bool IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        // Before InitializeByContext and after ReleaseByContext nobody answers; the call is then
        // logged and the score refused.
        if (s_scores.Value is { } scores)
            return scores.IsValidScore(scoreId, out gameEvent);

        QzvDebug.LogError(LogCat.General, "GameEventManager isn't initialized yet");
        gameEvent = null;
        return false;
    }

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _config = context.Resolve<IConfig>();
        _accountManager = context.Resolve<IAccountManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _backgroundDownloader = context.Resolve<BundlesBackgroundDownloaderManager>();
        SocialManager = context.Resolve<ISocialManager>();
        _clock = new EventClock(_timeManager);
        _periodicFetch = new PeriodicFetch(FetchRemoteData);
        _modals = new GameEventModals(this, context);
        // Created after the modals, because the claims take them as an argument and lead through
        // their dialogs and leaderboard.
        _claims = new GameEventClaims(this, _modals, context);
        SetScores(this);
        context.Resolve<IModalsManager>().AddToInterruptionTracking(this);
    }

    /// <summary>Builds the events and starts to follow the game. Call it once all services of the running game exist.</summary>
    public void Setup()
    {
        // The events are built before any handler can ask for them. Unsubscribing first means that
        // a second Setup does not attach the handlers twice.
        ReadConfig();
        Unsubscribe();
        Subscribe();
        SetPeriodicFetchState();
    }

    public void ReleaseByContext(IContext context)
    {
        ClearEvents();
        _resourceManager.Clear();
        Unsubscribe();
        _periodicFetch.Dispose();
        SetScores(null);
    }

    /// <summary>Once a second on the maps, processes the events if any of them is due. An idle tick allocates nothing.</summary>
    public void Tick()
    {
        // The interval has to be exceeded, not just reached: after a tick at 10.0 the next one
        // passes shortly after 11.0. Off the maps the stamp stays as it was, so the first tick
        // back on a map usually checks at once.
        if (!IsOnMap || FrameTime.Now - _lastTimeTicked <= TickIntervalSeconds)
            return;

        _lastTimeTicked = FrameTime.Now;
        ProcessIfAnyIsDue();
    }

    /// <summary>
    /// Runs the full pass without asking whether an event is due: states first, then the request
    /// for remote data, which so sees the new states. Resetting the stamp spares the next tick a
    /// check right after this one.
    /// </summary>
    public void Process()
    {
        if (_eventsList.Count == 0)
            return;

        ProcessEventStates();
        _eventsList.ForEach(static gameEvent => gameEvent.UpdateRemoteDataIfNeeded());
        _lastTimeTicked = FrameTime.Now;
    }

    /// <summary>
    /// The states move on first, so the packs are looked for when events that become due have
    /// already been processed.
    /// </summary>
    public Task ProcessBeforeRetryAsync()
    {
        ProcessBeforeLevel();
        return _resourceManager.LoadMissingPacksAsync();
    }

    /// <summary>From here on a win must count for the new periods.</summary>
    private void ProcessBeforeLevel()
    {
        // A result that nobody has claimed holds up the next period.
        foreach (GameEventBase gameEvent in _eventsList)
        {
            // Settle pays the reward and advances this one event. The loop walks the live list, so
            // nothing that Settle sets off may add or remove events, or the enumeration throws.
            if (gameEvent is CompetitionGameEvent { IsOverdue: true } competition)
                _claims.Settle(competition);
        }

        Process();
    }

    /// <summary>
    /// The filter runs while the result is enumerated, over the live list. Copy the result before
    /// doing anything that may rebuild the events, since a list changed during enumeration throws.
    /// </summary>
    public IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate) => _eventsList.Where(predicate.Invoke);

    public GameEventBase? FindGameEventByUid(string? uid) => uid is null ? null : _eventsDict.GetValueOrDefault(uid);

    /// <summary>
    /// The caller's predicate is only part of the test: IsGameEventValid also drops excluded events
    /// and, unless skipResourceCheck is set, those whose art is not available. A null result thus
    /// does not prove that no event matches the predicate.
    /// </summary>
    public GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false) =>
        GameEventUtils.GetHighestPriorityEvent(
            gameEvent => predicate(gameEvent) && IsGameEventValid(gameEvent, skipResourceCheck), _eventsList);

    public GameEventBase? GetHighestPriorityEventByStatus(GameEventStatus status) =>
        GetHighestPriorityEvent(gameEvent => gameEvent.Status == status);

    /// <summary>
    /// Makes GetAvailableSideMapEvent prefer this event while it is active or ended. Null matches
    /// no event, and the next preference applies.
    /// </summary>
    public string? EnteredSideMapUid { get; set; }

    public GameEventBase? GetCurrentSideMapEvent()
    {
        // During a transition the target counts, so a side map being entered already has its event
        // and one being left no longer does.
        ScreenType screen = _screensManager.IsTransitionInProgress
            ? _screensManager.GetTransitionTargetScreenType()
            : _screensManager.GetCurrentScreenType();
        return (screen & ScreenType.SideMap) == 0 ? null : GetAvailableSideMapEvent();
    }

    /// <summary>
    /// Tries three preferences in turn: the map that was entered, then an end-of-content event,
    /// then whichever side map has the highest priority. Each try accepts only active or ended
    /// events, so an entered map that has been released gives way to the next.
    /// </summary>
    public GameEventBase? GetAvailableSideMapEvent() =>
        FindSideMap(gameEvent => gameEvent.Uid == EnteredSideMapUid)
        ?? FindSideMap(static gameEvent => gameEvent is EndOfContentGameEvent)
        ?? FindSideMap(static _ => true);

    /// <summary>
    /// The home screen is compared for equality, not by flags, so a combined screen type matches no
    /// event even though IsMap lets it through.
    /// </summary>
    public bool IsActiveSideMap(ScreenType screenType) =>
        IsMap(screenType)
        && ConnectivityStatusManager.ConnectivityReachable
        && GetHighestPriorityEvent(gameEvent =>
            gameEvent is SideMapGameEvent { Status: GameEventStatus.Active, IntroductionAlreadyShown: true } map
            && map.HomeScreen == screenType) is not null;

    /// <summary>
    /// Returns null for a level that is not in the progression table. For other levels the counters
    /// are built from the active events and the level's current stage; they may be empty, which is
    /// why CanLabelsBeGatheredAtLevel asks for HasAny as well.
    /// </summary>
    public GameEventMatch3LabelCounters? GetMatch3DataFor(string levelUid)
    {
        if (_config.Get<ProgressionLevelConfig>()?.ContainsKey(levelUid) != true)
            return null;

        var levelState = new LevelState { SourceUid = levelUid, Stage = _locationManager.GetLevelStage(levelUid) };
        return GameEventMatch3LabelCounters.Build(
            levelState, GetEvents(static gameEvent => gameEvent.Status == GameEventStatus.Active));
    }

    public bool CanLabelsBeGatheredAtLevel(string levelUid) => GetMatch3DataFor(levelUid) is { HasAny: true };

    /// <summary>
    /// An iterator: the current time is read when enumeration begins, not at the call. A time equal
    /// to now still counts as future.
    /// </summary>
    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureNotifiableEvents(
        Func<GameEventBase, DateTime> timeSelector)
    {
        DateTime now = _timeManager.GetCurrentDateTime();
        foreach (GameEventBase gameEvent in _eventsList)
        {
            if (timeSelector(gameEvent) is var time && time >= now)
                yield return (gameEvent, time);
        }
    }

    public bool AnyFetchingData() =>
        _eventsList.Exists(static gameEvent => gameEvent is CompetitionGameEvent { IsUpdatingDataNow: true });

    public void IncrementScores(string eventUid, int score) => Require(eventUid)?.AddScore(score, append: false);

    public void ClaimRewardsFor(GameEventBase gameEvent) => _claims.Claim(gameEvent);

    public void ShowEvent(string eventUid, ShowMode showMode) => _modals.ShowEvent(eventUid, showMode);

    public void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode) =>
        _modals.Competitions.ShowLeaderboard(gameEvent, showMode);

    public void ShowCompletionModal(CompetitionGameEvent gameEvent, ShowMode showMode) =>
        ShowLeaderboardModal(gameEvent, showMode);

    public void ShowInformationModal(CompetitionGameEvent gameEvent, Action<bool>? onClose) =>
        _modals.Competitions.ShowInformation(gameEvent, onClose);

    public Task ShowSweepstakesGameEvent(SweepstakesGameEvent gameEvent, ShowMode showMode) =>
        _modals.Milestones.ShowSweepstakesAsync(gameEvent, showMode);

    public void ShowSweepstakesMilestoneRewardModal(SweepstakesGameEvent gameEvent, Transform rewardItem, Action? onHide) =>
        _modals.Milestones.ShowSweepstakesReward(gameEvent, rewardItem, onHide);

    public void GoToNextGameEventLevel() => _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());

    public bool ShouldShowStartAnnouncement() =>
        _modals.GetGameEventToAutoShow() is { ShouldStartAnnouncementBeAutoShown: true } gameEvent && HasArt(gameEvent);

    /// <summary>
    /// Unlike the start announcement, this one and the end announcement need a connection.
    /// </summary>
    public bool ShouldShowQualificationAnnouncement() => ConnectivityStatusManager.ConnectivityReachable
        && _modals.GetGameEventToAutoShow() is { ShouldQualificationAnnouncementBeAutoShown: true } gameEvent
        && HasArt(gameEvent);

    public bool ShouldShowEndAnnouncement() => ConnectivityStatusManager.ConnectivityReachable
        && _modals.GetGameEventToAutoShow() is { ShouldEndAnnouncementBeAutoShown: true } gameEvent
        && HasArt(gameEvent);

    public bool TryAutoShowGameEvent() => _modals.TryAutoShow();

    public void ResetTracking() => _modals.LastShownEvents.Clear();

    /// <summary>
    /// Returns -1 if the uid is unknown or belongs to an event that is no competition, which keeps
    /// "nothing shown" apart from a score of 0.
    /// </summary>
    public int GetLastScoreShown(string eventUid) => FindCompetition(eventUid)?.GetLastScoreShownInCurrentLeague() ?? -1;

    public void SetLastScoreShown(string eventUid, int score) =>
        FindCompetition(eventUid)?.SetLastScoreShownInCurrentLeague(score);

    public void SetLastRankShown(string? eventUid, int rank) => FindCompetition(eventUid)?.SetLastRankShownInCurrentLeague(rank);

    public int GetLastScoreSeenFor(string? eventUid, string viewerUid) =>
        FindGameEventByUid(eventUid)?.GetLastScoreSeenFor(viewerUid) ?? -1;

    public void SetLastScoreSeenFor(string? eventUid, string viewerUid, int score) =>
        FindGameEventByUid(eventUid)?.SetLastScoreSeenFor(viewerUid, score);

    public string GetOverrideGameEvent() => Preferences.GetString(GameEventOverrideKey);

    public void SetOverrideGameEvent(string eventUid) => Preferences.Set(GameEventOverrideKey, eventUid);

    public void DebugSetScore(string eventUid, int score) => Require(eventUid)?.DebugSetScore(score);

    public void DebugReleaseEvent(string eventUid) => Require(eventUid)?.DebugForceRelease();

    public GameEventMetaConfig GetMetaConfig() => _metaConfig;

    public DateTime GetCurrentUtcDateTime() => _clock.GetCurrentUtcDateTime();

    public int GetTotalPrecedingDuration(int relativeSortIndex) => _clock.GetTotalPrecedingDuration(relativeSortIndex);

    public DateTime GetRelativeTimelineStart() => _clock.GetRelativeTimelineStart();

    public (int Hour, int Minute) GetUtcHourAndMinuteToStart() => _clock.GetUtcHourAndMinuteToStart();

    public IGameEventWithResources? GetGameEvent(string uid) => FindGameEventByUid(uid);

    public List<IGameEventWithResources> GetGameEventsWithResource(string resourceId) =>
        [.. GetEvents(gameEvent => gameEvent.EventResourceId == resourceId)];

    /// <summary>
    /// Offers the bundles of events whose trigger level has reached stage 1; at stage 0 an event is
    /// left out, as is one without resources or without such a level. The result is null, not an
    /// empty list, if nothing is to be loaded.
    /// </summary>
    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        List<BackgroundDownloadData> bundles =
        [
            .. GetEvents(gameEvent => gameEvent is { HasNoResources: false, BundlesLoadLevelUid: { Length: > 0 } level }
                    && _locationManager.GetLevelStage(level) >= 1)
                .SelectMany(gameEvent => _resourceManager.GetBundleNamesForEvent(
                    gameEvent.EventResourceId, (gameEvent as SideMapGameEvent)?.LocationUid))
                .Where(static name => name.Length > 0)
                .Select(static name => new BackgroundDownloadData(name, BackgroundDownloadPriority.Normal)),
        ];
        return bundles.Count > 0 ? bundles : null;
    }

    /// <summary>
    /// Explicit, because the static IsValidScore already has this name and signature. Both
    /// interfaces lead to the same TryRouteScore.
    /// </summary>
    bool IGameEventManager.IsValidScore(string scoreId, out GameEventBase? gameEvent) => TryRouteScore(scoreId, out gameEvent);

    bool IGameEventScores.IsValidScore(string scoreId, out GameEventBase? gameEvent) => TryRouteScore(scoreId, out gameEvent);

    void IGlobalGameEventChangesNotifier.OnAccomplishClaim(GameEventBase gameEvent) =>
        OnGameEventClaimedAfterAccomplish?.Invoke(gameEvent);

    /// <summary>
    /// Listeners hear of a launch at once if the art is there. Otherwise the event is raised from
    /// the callback of the pack reload, whatever result that reports, so they can be called much
    /// later and on another screen.
    /// </summary>
    void IGlobalGameEventChangesNotifier.OnLaunch(GameEventBase gameEvent)
    {
        if (HasArt(gameEvent))
        {
            OnGameEventLaunched?.Invoke(gameEvent);
            return;
        }

        _resourceManager.TryReloadPackAsync(
            gameEvent.EventResourceId, _screensManager.GetCurrentScreenType(), _ => OnGameEventLaunched?.Invoke(gameEvent))
            .Forget();
    }

    void IGlobalGameEventChangesNotifier.OnRelease(GameEventBase gameEvent)
    {
        RaiseExpired(gameEvent);
        _playerManager.MarkDirty(force: false);
        // Passes the uid and not the event, because a rebuild during the delay can replace the
        // object.
        RefreshAfterReleaseAsync(gameEvent.Uid).Forget();
    }

    internal void AddEvent(GameEventBase gameEvent)
    {
        // Throws on a duplicate uid before the list is touched, so the two collections stay in
        // step.
        _eventsDict.Add(gameEvent.Uid, gameEvent);
        _eventsList.Add(gameEvent);
    }

    internal void ProcessIfAnyIsDue()
    {
        DateTime now = GetCurrentUtcDateTime();
        // One due event is enough, since the pass processes the whole list. Returning right after
        // it also means that the enumeration does not go on over a list that the pass may have
        // changed.
        foreach (GameEventBase gameEvent in _eventsList)
        {
            // Taken before the pass, because processing may move the event on and the answer would
            // then no longer tell that it had run out.
            bool isExpired = gameEvent.ExpiredByTimeLeft(now);
            if (!isExpired && !gameEvent.ShouldBeReleased && !gameEvent.ShouldProcessForLaunch)
                continue;

            ProcessEventStates();
            if (isExpired)
                RaiseExpired(gameEvent);

            return;
        }
    }

    internal void RaiseExpired(GameEventBase gameEvent) => OnGameEventExpired?.Invoke(gameEvent);

    /// <summary>
    /// Works with the records the account manager received last; it does not fetch new ones.
    /// </summary>
    internal void ProcessEventStates() => ProcessEventStates(_accountManager.LastGameEventData);

    private GameEventBase? FindSideMap(Predicate<GameEventBase> isWanted) => GetHighestPriorityEvent(gameEvent =>
        gameEvent is SideMapGameEvent { Status: GameEventStatus.Active or GameEventStatus.Ended } && isWanted(gameEvent));

    private static bool IsMap(ScreenType screenType) => (screenType & (ScreenType.EpisodeScreen | ScreenType.SideMapScreen)) != 0;

    private void Subscribe()
    {
        Config.Config.OnConfigUpdated += OnConfigUpdated;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _accountManager.RemoteEventsDataUpdated += FollowRecords;
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        _screensManager.OnScreenChanged += OnScreenChanged;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _context.Resolve<IUpdateDispatcher>().OnUpdate += Tick;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        AppEvents.Paused.Add(OnApplicationPause);
        FollowInventory(_playerManager.PlayerInventory);
        _backgroundDownloader.RegisterProvider(this);
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _accountManager.RemoteEventsDataUpdated -= FollowRecords;
        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        _screensManager.OnScreenChanged -= OnScreenChanged;
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        // Teardown goes on even if no update dispatcher is registered any more. Setup also comes
        // through here, before it subscribes.
        _context.Resolve<IUpdateDispatcher?>(allowNull: true)?.OnUpdate -= Tick;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        AppEvents.Paused.Remove(OnApplicationPause);
        FollowInventory(null);
        _backgroundDownloader.UnregisterProvider(this);
    }

    /// <summary>
    /// Detaches from the old inventory before attaching to the new, so following the same one twice
    /// does not count its items twice. Null just stops following.
    /// </summary>
    private void FollowInventory(IInventory? inventory)
    {
        _inventory?.OnAddedItemToInventoryEvent -= OnAddedItemToInventory;
        _inventory = inventory;
        _inventory?.OnAddedItemToInventoryEvent += OnAddedItemToInventory;
    }

    private void OnConfigUpdated(IConfig config, IReadOnlySet<Type> updatedConfigs)
    {
        if (updatedConfigs.Overlaps(s_requiredConfigs))
            ReadConfig();
    }

    private void OnProfileUpdated(IPlayer player)
    {
        // The inventory belongs to the player that came with the profile, so the handler moves
        // over before the events are rebuilt.
        FollowInventory(player.Inventory);
        RebuildEvents();
    }

    private void OnScreenChangingStarted(ScreenType screenType, IScreensController? controller)
    {
        // The transition's target decides, not the screenType argument. On the way into a level
        // overdue results are settled first; elsewhere they stay for the player to claim.
        if ((_screensManager.GetTransitionTargetScreenType() & ScreenType.Levels) != 0)
            ProcessBeforeLevel();
        else
            Process();
    }

    /// <summary>A level is left alone: it ends with a change of screen.</summary>
    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        if (!IsOnMap)
            return;

        // The first pass may end an event, and the second release it.
        ProcessIfAnyIsDue();
        Process();
    }

    /// <summary>During a level, a new sign-in or new tables must not end an event for which the level still collects.</summary>
    private void FollowRecords(BCUserGameEventData[]? records)
    {
        if ((_screensManager.GetCurrentScreenType() & ScreenType.Levels) != 0)
            TakeRecords(records);
        else
            ProcessEventStates(records);
    }

    private void OnScreenChanged(ScreenType screenType, IScreensController? controller, IViewPresenter? view) =>
        SetPeriodicFetchState();

    private void OnConnectivityChanged(bool isReachable)
    {
        // Fetches at once on reconnecting, without waiting for the next periodic fetch.
        if (isReachable)
            FetchRemoteData();

        SetPeriodicFetchState();
    }

    private void OnApplicationPause(bool isPaused)
    {
        _isAppPaused = isPaused;
        SetPeriodicFetchState();
    }

    private void OnAddedItemToInventory(string uid, int amount)
    {
        if (amount <= 0 || !InventoryItems.IsGameEventScore(uid))
            return;

        GameEventGameplayType type = InventoryItems.GetGameplayTypeByScoreUid(uid);
        // Score items are converted: adding 5 gives the active event of that type 5 points and
        // then spends the 5 items. If no such event is found, the items stay in the inventory
        // unspent.
        if (GetHighestPriorityEvent(found => found.Status == GameEventStatus.Active && found.GameplayType == type) is { } target)
        {
            target.AddScore(amount, append: false);
            _inventory!.SpendItem(uid, amount);
        }
    }

    private bool TryRouteScore(string scoreId, out GameEventBase? gameEvent)
    {
        GameEventGameplayType type = InventoryItems.GetGameplayTypeByScoreUid(scoreId);
        gameEvent = GetHighestPriorityEvent(found => found.GameplayType == type && found.AcceptsScore);
        // True does not guarantee an event: a score id of type None is accepted with no event to
        // take it, so callers have to test the out parameter too.
        return type == GameEventGameplayType.None || gameEvent is not null;
    }

    private void ReadConfig()
    {
        _metaConfig = _config.TryGetDefaultFromDictionary<GameEventMetaConfig>();
        ReadSweepstakesConfig();
        // Comes last, because the rebuild configures the clock from the meta row read above.
        RebuildEvents();
    }

    private void ReadSweepstakesConfig()
    {
        SweepStakesGameEventConfig row = _config.TryGetDefaultFromDictionary<SweepStakesGameEventConfig>();
        SweepStakesGameEventConfig = row;
        _sweepstakesVideoConfigs.Clear();
        // IsNull is tested before the length, because a row without data has none to read. A video
        // that is missing from its table is logged and skipped, so the list can be shorter than
        // the row's ids.
        for (int i = 0; !row.IsNull() && i < row.WinnersVideoIdsLength; i++)
        {
            string id = row.WinnersVideoIds(i) ?? "";
            if (_config.Get<SweepstakesVideoConfig>() is { } videos && videos.TryGetValue(id, out SweepstakesVideoConfig video))
                _sweepstakesVideoConfigs.Add(video);
            else
                QzvDebug.LogError(LogCat.Config, $"No video found with {id} in SweepstakesVideoConfig");
        }
    }

    private void RebuildEvents()
    {
        // A copy, since ClearEvents empties the dictionary while the old events are still needed
        // to hand over their data.
        Dictionary<string, GameEventBase> previousEvents = new(_eventsDict);
        ClearEvents();
        // Without the table the manager is left with no events at all, because the old ones have
        // already been cleared.
        if (_config.Get<GameEventConfig>() is not { } rows)
        {
            QzvDebug.LogError(LogCat.General, "GameEventConfig is missing");
            return;
        }

        GameEventStateProxy.ReleaseGarbageGameEventStates(rows);
        foreach (GameEventConfig row in rows.Values)
        {
            if (row.Uid == WeeklyLeaderboardUid || GameEventFactory.Create(row, _context, this) is not { } gameEvent)
                continue;

            AddEvent(gameEvent);
            if (previousEvents.TryGetValue(gameEvent.Uid, out GameEventBase? previous))
            {
                // The data has to move before the reset, or the new event would take over an
                // emptied one. Events whose row is gone get neither step.
                gameEvent.MigrateData(previous);
                previous.Reset();
            }
        }

        // Needs the complete set of rows, because relative schedules are laid out from all of
        // them. The records follow last, since they may process states that ask this clock for the
        // time.
        _clock.Configure(_metaConfig, _eventsList.Select(static gameEvent => gameEvent.EventConfig));
        _resourceManager.SetupGameEvents(this, _eventsList).Forget();
        FollowRecords(_accountManager.LastGameEventData);
    }

    private void ClearEvents()
    {
        // Done before the lists are emptied, because afterwards nothing here could reach the old
        // events to stop their snapshots.
        _eventsList.ForEach(static gameEvent => gameEvent.StopAnalyticsSnapshots());
        _eventsList.Clear();
        _eventsDict.Clear();
    }

    private void ProcessEventStates(BCUserGameEventData[]? remoteData)
    {
        if (string.IsNullOrWhiteSpace(OwnProfile.HighestPassedLevelId))
            return;

        // The records go in first, so that each event decides on its next state with the newest
        // remote data. The check above returns before either step.
        TakeRecords(remoteData);
        _eventsList.ForEach(static gameEvent => gameEvent.TryProcessState());
    }

    private void TakeRecords(BCUserGameEventData[]? records)
    {
        // Null records count as none. A record without an event id is logged, and one for an event
        // that is not loaded is dropped silently.
        foreach (BCUserGameEventData? record in records ?? [])
        {
            if (record?.EventId is null)
                QzvDebug.LogError(LogCat.General, "gameDto has null Uid");
            else
                FindGameEventByUid(record.EventId)?.UpdateRemoteData(record);
        }
    }

    /// <summary>Fetches the periods of a released event, which may launch it again.</summary>
    private async Task RefreshAfterReleaseAsync(string uid)
    {
        // The wait comes from the meta row in milliseconds, so 1500 means one and a half seconds;
        // without a row it is zero.
        await Frames.Delay(TimeSpan.FromMilliseconds(_metaConfig.IsNull() ? 0 : _metaConfig.MsecsUntilBraincloudDataUpdate));
        _accountManager.UpdateLastGameEventDataFor(
            uid,
            record =>
            {
                // Looks the event up anew each time, since it may have been replaced or removed
                // during the wait; a missing one is skipped. The second callback has no record to
                // hand over and only advances the state.
                FindGameEventByUid(uid)?.UpdateRemoteData(record);
                FindGameEventByUid(uid)?.TryProcessState();
            },
            () => FindGameEventByUid(uid)?.TryProcessState());
    }

    /// <summary>
    /// Combines pause, connection and screen afresh on each call, so every handler that learns of a
    /// change in one of them has to call it.
    /// </summary>
    private void SetPeriodicFetchState() =>
        _periodicFetch.SetRunning(!_isAppPaused && ConnectivityStatusManager.ConnectivityReachable && IsOnMap);

    private void FetchRemoteData()
    {
        foreach (GameEventBase gameEvent in _eventsList)
        {
            // Competitions in other statuses and other kinds of events are left out of this fetch.
            if (gameEvent is CompetitionGameEvent { Status: GameEventStatus.Active } competition)
                competition.TryFetchDataSilently(force: true);
        }
    }

    private bool IsGameEventValid(GameEventBase gameEvent, bool skipResourceCheck) =>
        !gameEvent.ExcludeFromLookup && (skipResourceCheck || HasArt(gameEvent));

    /// <summary>
    /// An event declared to have no resources counts as complete without asking the resource
    /// manager.
    /// </summary>
    private bool HasArt(GameEventBase gameEvent) =>
        gameEvent.HasNoResources || _resourceManager.AllAssetsAvailable(gameEvent.Uid);

    private CompetitionGameEvent? FindCompetition(string? eventUid) => FindGameEventByUid(eventUid) as CompetitionGameEvent;

    /// <summary>
    /// Turns an unknown uid into a logged error and null, so callers use a null-conditional call
    /// and then do nothing.
    /// </summary>
    private GameEventBase? Require(string eventUid)
    {
        GameEventBase? gameEvent = FindGameEventByUid(eventUid);
        if (gameEvent is null)
            QzvDebug.LogError(LogCat.General, $"Game event {eventUid} is not found");

        return gameEvent;
    }
}
