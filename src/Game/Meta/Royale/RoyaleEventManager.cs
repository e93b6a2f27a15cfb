/*
 * Builds the royale events from their config rows, keeps them by uid, and decides when their
 * states move on. InitializeByContext resolves the services and has to run before Setup, which
 * builds the events, subscribes and processes the states once. After that, screen changes and
 * passed dates lead to ProcessEventStates, while a config or player update rebuilds the events.
 * Showing and paying are handed to RoyaleModals, which works on the event objects kept here.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Map;
using Tilewind.Meta.Races;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale;

/// <summary>Owns one event for each row of <see cref="RoyaleGameEventConfig"/>. Royales need no backend and no timer.</summary>
/// <remarks>
/// The events are rebuilt when their tables change and when the player is replaced. Their states are processed at set-up, at each
/// screen change, and when a date passes on a map.
/// </remarks>
public sealed class RoyaleEventManager
    : IRoyaleEventManager,
        IInterruptionTracker,
        IGameEventProvider,
        IBundlePredownloadProvider,
        IContextInitializable,
        IContextReleasable
{
    private const string LockUid = "weeklystories";

    private static readonly Type[] s_requiredConfigs = [typeof(RoyaleGameEventConfig), typeof(GameEventMetaConfig)];

    /// <summary>
    /// Keyed by uid, in the order of the rows. A rebuild replaces the objects, so a RoyaleEvent
    /// held elsewhere goes stale; GetCurrent finds its successor.
    /// </summary>
    private readonly OrderedDictionary<string, RoyaleEvent> _events = [];
    private IContext _context = null!;
    private IConfig _config = null!;
    private IAccountManager _accountManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private ILockManager _lockManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensManager _screensManager = null!;
    private ILocationManager _locationManager = null!;
    private BundlesBackgroundDownloaderManager _backgroundDownloader = null!;
    private EventClock _clock = null!;
    private RoyaleModals _modals = null!;
    private RoyaleSpending _spending = null!;
    private bool _suppressPenalty;

    public IReadOnlySet<RoyaleEvent> LastShownEvents => _modals.LastShownEvents;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _config = context.Resolve<IConfig>();
        _accountManager = context.Resolve<IAccountManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _lockManager = context.Resolve<ILockManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager = context.Resolve<IScreensManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _backgroundDownloader = context.Resolve<BundlesBackgroundDownloaderManager>();
        _clock = new EventClock(context.Resolve<TimeManager>()) { TimelineStartsOnFullHour = true };
        _modals = new RoyaleModals(this, context);
        _spending = new RoyaleSpending(this, _eventDispatcher);
        context.Resolve<IModalsManager>().AddToInterruptionTracking(this);
        // Passed as a function because no events exist yet at this point, and because a rebuild
        // replaces them later.
        context.Resolve<ICalendar>().AddDates(
            () => _events.Values.Select(static royale => royale.GetClosingTime().ToUnixTimeSeconds()));
    }

    /// <summary>
    /// The events are built first, since ProcessEventStates returns at once when there are none.
    /// </summary>
    public void Setup()
    {
        BuildEvents();
        Subscribe();
        ProcessEventStates();
    }

    public void ReleaseByContext(IContext context)
    {
        ClearEvents();
        Unsubscribe();
    }

    /// <summary>
    /// Takes effect when events are next built. It has to be true while a level has a step parked,
    /// or a rebuild in mid-level would count that step as a lost round.
    /// </summary>
    public void SuppressStatePenalty(bool suppress) => _suppressPenalty = suppress;

    public void ResetTracking() => _modals.LastShownEvents.Clear();

    public IReadOnlyList<RoyaleEvent> GetAllEvents() => _events.Values;

    /// <summary>
    /// Gives null for an unknown uid, and also for an event that is not launched or whose assets
    /// are not all available.
    /// </summary>
    public RoyaleEvent? GetRoyaleEvent(string? uid) => Find(uid) is { } royale && IsAvailable(royale) ? royale : null;

    /// <summary>
    /// Returns the argument itself when its uid no longer has an event, so the result is never null
    /// but may be stale.
    /// </summary>
    public RoyaleEvent GetCurrent(RoyaleEvent royaleEvent) => _events.GetValueOrDefault(royaleEvent.Uid) ?? royaleEvent;

    public RoyaleEvent? GetHighestPriorityEvent() =>
        GameEventUtils.GetHighestPriorityEvent<RoyaleEvent>(IsAvailable, _events.Values);

    /// <summary>
    /// Leaves out the check of IsAvailable, so it also finds events that are not launched or still
    /// lack assets.
    /// </summary>
    public IGameEventWithResources? GetGameEvent(string uid) => Find(uid);

    /// <summary>
    /// The resource id is the uid without its digits, so "royale1" and "royale2" would share
    /// "royale" and both be returned.
    /// </summary>
    public List<IGameEventWithResources> GetGameEventsWithResource(string resourceId) =>
        [.. _events.Values.Where(royale => royale.EventResourceId == resourceId)];

    /// <summary>
    /// Until a level has been passed, and while the lock is closed, events are neither launched nor
    /// released. Nothing called from the loop may rebuild the events, because changing the
    /// collection would break the enumeration.
    /// </summary>
    public void ProcessEventStates()
    {
        if (_events.Count == 0
            || string.IsNullOrWhiteSpace(_accountManager.Profile.HighestPassedLevelId)
            || _lockManager.IsLocked(LockUid, LockItemType.DailyTour))
            return;

        foreach (RoyaleEvent royale in _events.Values)
            royale.ProcessState();
    }

    public bool ShowRoyaleEvent(RoyaleEvent royaleEvent, bool processFirst)
    {
        RoyaleEvent royale = GetCurrent(royaleEvent);
        if (processFirst)
            royale.ProcessState();

        return _modals.Show(royale);
    }

    public bool ShouldAutoShow(EventAutoshowCondition condition) =>
        _events.Values.Any(royale => _modals.ShouldAutoShow(royale, condition));

    public bool TryAutoShowEvent(EventAutoshowCondition condition, Action? closeAction)
    {
        // On this early return closeAction has not been called, so the caller has to carry on by
        // itself.
        if (!ShouldAutoShow(condition) || GetHighestPriorityEvent() is not { } royale)
            return false;

        return condition == EventAutoshowCondition.NonJoined
            ? _modals.TryAutoShowIntro(royale, closeAction)
            : _modals.TryAutoShowMainModal(royale, condition, closeAction);
    }

    public void ClaimRewardFor(RoyaleEvent royaleEvent) => _modals.PayShare(royaleEvent);

    public void EnterLevelFlow()
    {
        if (_screensManager.IsOnMap)
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());
    }

    /// <summary>
    /// Launching plays no part here, so assets can arrive before an event needs them to be
    /// available. Rows that name no level are left out, and null stands for an empty list.
    /// </summary>
    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        List<BackgroundDownloadData> bundles =
        [
            .. _events.Values
                .Where(royale => royale.BundlesLoadLevelUid is { Length: > 0 } level
                    && _locationManager.GetLevelStage(level) >= 1)
                .SelectMany(royale => _resourceManager.GetBundleNamesForEvent(royale.EventResourceId, locationUid: null))
                .Where(static name => name.Length > 0)
                .Select(static name => new BackgroundDownloadData(name, BackgroundDownloadPriority.Normal)),
        ];
        return bundles.Count > 0 ? bundles : null;
    }

    /// <summary>
    /// An empty uid gives null silently, while one without an event is also logged as an error.
    /// </summary>
    private RoyaleEvent? Find(string? uid)
    {
        if (string.IsNullOrEmpty(uid))
            return null;

        if (!_events.TryGetValue(uid, out RoyaleEvent? royale))
            QzvDebug.LogError(LogCat.Events, $"Event {uid} was not found");

        return royale;
    }

    private bool IsAvailable(RoyaleEvent royale) => royale.IsLaunched && _resourceManager.AllAssetsAvailable(royale.Uid);

    /// <summary>
    /// Progress outlives a rebuild because each new event reads its state from the player's save.
    /// Listeners and the registered time expiration belong to the old objects and are lost;
    /// ProcessState can register the expiration again.
    /// </summary>
    private void BuildEvents()
    {
        ClearEvents();
        if (_config.Get<RoyaleGameEventConfig>() is not { } rows)
        {
            QzvDebug.LogError(LogCat.General, "RoyaleGameEventConfig is missing");
            return;
        }

        // Royales do not take turns: each one with a relative schedule begins with the timeline.
        _clock.Configure<RoyaleGameEventConfig>(_config.TryGetDefaultFromDictionary<GameEventMetaConfig>(), []);
        // The constructor can already end a round: a parked step above 0 counts as a loss unless
        // the penalty is suppressed.
        foreach (RoyaleGameEventConfig row in rows.Values)
            _events[row.Uid] = new RoyaleEvent(row, _clock, _context, _suppressPenalty);

        _resourceManager.SetupEvents(this, _events.Values);
    }

    private void ClearEvents()
    {
        // Old events may still be held elsewhere, so their listeners are dropped before the
        // objects are let go.
        foreach (RoyaleEvent royale in _events.Values)
            royale.DropListeners();

        _events.Clear();
    }

    private void Subscribe()
    {
        // Removing the handlers first keeps a repeated Setup from adding them twice.
        Unsubscribe();
        Config.Config.OnConfigUpdated += OnConfigUpdated;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _spending.Subscribe();
        _backgroundDownloader.RegisterProvider(this);
    }

    private void Unsubscribe()
    {
        // This event is static, so a handler left on it would keep the manager alive and
        // rebuilding after its release.
        Config.Config.OnConfigUpdated -= OnConfigUpdated;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _spending.Unsubscribe();
        _backgroundDownloader.UnregisterProvider(this);
    }

    private void OnConfigUpdated(IConfig config, IReadOnlySet<Type>? changedTables)
    {
        // A null set makes the left side null, which differs from false, so it rebuilds just as a
        // match does. Only a set with neither table is passed over.
        if (changedTables?.Overlaps(s_requiredConfigs) != false)
            BuildEvents();
    }

    /// <summary>
    /// The old events hold state objects of the earlier player. The new ones are not processed
    /// here, but wait for the next screen change or date.
    /// </summary>
    private void OnProfileUpdated(IPlayer player) => BuildEvents();

    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller) => ProcessEventStates();

    /// <summary>A level is left alone: it ends with a change of screen.</summary>
    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        if (_screensManager.IsOnMap)
            ProcessEventStates();
    }
}
