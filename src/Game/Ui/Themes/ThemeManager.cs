/*
 * Answers which object, transition or colour adjustment a placement gets from the themes.
 * Initialize resolves the services and starts the first load; Setup brings the lock and event
 * managers later, and the code copes with their absence until then. SetupThemeConfigAsync fills
 * _themeDefinitions from the config, while lookups go to the theme of an event first and otherwise
 * through FirstUnlocked. Lookups read the lock state from Preferences, which SaveLockStatusLocally
 * refreshes on Setup and after a won level. OnThemeUnlocked tells listeners to look again.
 */
using System.Numerics;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Core.Time;
using Tilewind.Levels.Play;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Themes;

/// <summary>
/// Holds the themes whose time it is and that the player has unlocked. The theme of an event comes before all others.
/// </summary>
public sealed class ThemeManager(BundlesBackgroundDownloaderManager bundlesBackgroundDownloaderManager) : IThemeManager
{
    public const string ThemeDefinitionName = "_theme_definition";

    /// <summary>
    /// An update that touches neither of these types leaves the loaded themes as they are.
    /// </summary>
    private static readonly IReadOnlySet<Type> s_requiredConfigs =
        new HashSet<Type> { typeof(ThemeConfig), typeof(ThemeMetaConfig) };

    /// <summary>
    /// Lookups take the first match, so the order of this list is the priority of the themes. It is
    /// filled in the order of the config rows.
    /// </summary>
    private readonly List<ThemeDefinition> _themeDefinitions = [];
    private IBundleManager _bundleManager = null!;
    private IAssetsManager _assetsManager = null!;
    private TimeManager _timeManager = null!;
    private IBundleInfoProvider _bundleInfoProvider = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    /// <summary>
    /// Null until Setup; SaveLockStatusLocally does nothing before that.
    /// </summary>
    private ILockManager? _lockManager;
    private IGameEventManager? _gameEventManager;

    private IDictionary<string, ThemeConfig> _themeConfig = new Dictionary<string, ThemeConfig>();
    private ThemeMetaConfig _themeMetaConfig;
    private int _totalRelativeDuration;
    /// <summary>
    /// The number of the latest rebuild, by which an older one that resumes after a load sees that
    /// it is out of date.
    /// </summary>
    private int _rebuilds;

    /// <summary>
    /// Starts with an empty handler so that it can be raised without a null check. It is also
    /// raised for each definition loaded, whether or not the player has unlocked it.
    /// </summary>
    public event Action OnThemeUnlocked = static () => { };

    public int TotalRelativeDuration => _totalRelativeDuration;

    public void Initialize(IContext context)
    {
        _bundleManager = context.Resolve<IBundleManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _timeManager = context.Resolve<TimeManager>();
        _bundleInfoProvider = context.Resolve<IBundleInfoProvider>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removed before it is added, so that a repeated Initialize leaves one listener.
        _eventDispatcher.RemoveListener<LevelFinishedEvent>(OnLevelFinished);
        _eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        // Comes after the services are resolved, because the method runs on this call up to its
        // first await and already uses the clock and the bundles. Null forces the full load.
        SetupThemeConfigAsync(context.Resolve<IConfig>(), null).Forget();
        Subscribe();
    }

    /// <summary>
    /// Needs Initialize first, since saving the lock states builds keys from the account profile.
    /// </summary>
    public void Setup(ILockManager lockManager, IGameEventManager gameEventManager)
    {
        _lockManager = lockManager;
        _gameEventManager = gameEventManager;
        SaveLockStatusLocally();
    }

    public void Restart() => Unsubscribe();

    public T? GetThemedObject<T>(
        ThemePlacementId placementId, string additionalFilter = "", string? eventUid = null, bool forceEventTheme = false)
        where T : class
    {
        // The answer of an event theme is final: if it has nothing for the place, the result is
        // null and the other themes aren't asked.
        if (GetEventTheme(eventUid, forceEventTheme) is { } eventTheme)
            return eventTheme.GetThemedObject<T>(placementId, additionalFilter);

        return FirstUnlocked(theme => theme.GetThemedObject<T>(placementId, additionalFilter));
    }

    /// <summary>
    /// Event themes are not asked here, only the scheduled ones.
    /// </summary>
    public SceneObject? GetThemedTransition(string name) => FirstUnlocked(theme => theme.GetTransitionPrefab(name));

    public Vector4 GetHSVAdjust(string? eventUid, bool forceEventTheme)
    {
        if (GetEventTheme(eventUid, forceEventTheme) is { } eventTheme)
            return eventTheme.getHSVAdjust();

        // A vector of length zero counts as no adjustment, so the search moves on to the next
        // unlocked theme. If none has one, the result is the zero vector.
        ThemeDefinition? theme = FirstUnlocked(static theme => theme.getHSVAdjust().Length() > 0 ? theme : null);
        return theme?.getHSVAdjust() ?? default;
    }

    /// <summary>
    /// Returns the lock state saved at the last theme check, so that a theme does not change in the middle of a screen.
    /// </summary>
    public bool IsLocked(string lockItemUid) => Preferences.GetInt(LockStatusKey(lockItemUid), 1) == 1;

    /// <summary>
    /// Holds the profile as well as the item, so that two players on one device don't share lock
    /// states.
    /// </summary>
    public string LockStatusKey(string lockItemUid) => $"ThemeLockStatus_{lockItemUid}_{_accountManager.Profile.Uid}";

    public ThemeDefinition? GetEventTheme(string? requiredEventUid, bool ignoreScreenRequirements)
    {
        // A given event decides alone; neither the screen nor the flag matters then.
        if (!string.IsNullOrEmpty(requiredEventUid))
            return GetEventThemeByUid(requiredEventUid);

        // The screen type is a set of flags, so any type that includes the SideMap bit passes.
        if (!ignoreScreenRequirements && (_screensBuilder.CurrentScreenType & ScreenType.SideMap) == 0)
            return null;

        // Off the side map there may be no current event, so the forced lookup asks for an
        // available one instead.
        GameEventBase? gameEvent = ignoreScreenRequirements
            ? _gameEventManager?.GetAvailableSideMapEvent()
            : _gameEventManager?.GetCurrentSideMapEvent();
        return gameEvent is null ? null : GetEventThemeByUid(gameEvent.Uid);
    }

    /// <summary>
    /// Null as well when the settings of the event are of another kind than EndGameEventSettings.
    /// </summary>
    public ThemeDefinition? GetEventThemeByUid(string eventUid) =>
        (_gameEventResourceManager.GetSettings(eventUid) as EndGameEventSettings)?.Theme;

    /// <summary>
    /// A theme must be both unlocked and have a result; one that finds nothing passes the turn to
    /// the next in the list.
    /// </summary>
    private T? FirstUnlocked<T>(Func<ThemeDefinition, T?> find)
        where T : class
    {
        foreach (ThemeDefinition theme in _themeDefinitions)
        {
            if (!IsLocked(theme.LockItemUid) && find(theme) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>
    /// A lost level leaves the saved states alone.
    /// </summary>
    private void OnLevelFinished(LevelFinishedEvent message)
    {
        if (message.isWin)
            SaveLockStatusLocally();
    }

    private void SaveLockStatusLocally()
    {
        if (_lockManager is null)
            return;

        bool isAnyNew = false;
        foreach (ThemeDefinition theme in _themeDefinitions)
        {
            bool isLocked = _lockManager.IsLocked(theme.LockItemUid, LockItemType.Other);
            // Must run before the new state is written, as IsLocked reads the saved one. A theme
            // never saved counts as locked, so its first unlocked check is news too.
            isAnyNew |= IsLocked(theme.LockItemUid) && !isLocked;
            Preferences.Set(LockStatusKey(theme.LockItemUid), isLocked);
        }

        // Raised once after the loop, when every new state is saved, so that listeners don't look
        // things up halfway.
        if (isAnyNew)
            OnThemeUnlocked();
    }

    public void Subscribe()
    {
        // Makes repeated calls harmless: the handler and the provider are taken off before they
        // are put on again.
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupThemeConfig;
        bundlesBackgroundDownloaderManager.RegisterProvider(this);
    }

    public void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupThemeConfig;
        bundlesBackgroundDownloaderManager.UnregisterProvider(this);
    }

    /// <summary>
    /// The event doesn't wait for the load; definitions arrive one by one afterwards.
    /// </summary>
    public void SetupThemeConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs) =>
        SetupThemeConfigAsync(config, updatedConfigs).Forget();

    public DateTime GetCurrentUtcDateTime() => _timeManager.GetCurrentDateTime();

    /// <summary>
    /// Themes that share the index don't count, nor do themes that are not relative. With indexes
    /// 1, 2, 2 lasting 3, 4 and 6 days, index 2 gives 3.
    /// </summary>
    public int GetTotalPrecedingDuration(int relativeSortIndex) => _themeConfig.Values
        .Where(theme => IsRelative(theme) && theme.RelativeSortIndex < relativeSortIndex)
        .Sum(static theme => theme.DurationInDays);

    public DateTime GetRelativeTimelineStart()
    {
        (int hour, int minute) = GetUtcHourAndMinuteToStart();
        // Reads settings that only a rebuild fills in. An hour or minute out of range makes the
        // constructor throw a kind of ArgumentException too, which GetLastStart also catches.
        return _themeMetaConfig.RelativeTimelineStart is { } day
            ? new DateTime(day.Year, day.Month, day.Day, hour, minute, 0, DateTimeKind.Utc)
            : throw new ArgumentException("The themes have no RelativeTimelineStart");
    }

    public (int Hour, int Minute) GetUtcHourAndMinuteToStart() =>
        (_themeMetaConfig.UtcHourToStart, _themeMetaConfig.UtcMinuteToStart);

    public IReadOnlyList<BackgroundDownloadData>? GetBundlesToPredownload()
    {
        DateTime now = GetCurrentUtcDateTime();
        var wanted = new List<BackgroundDownloadData>();
        foreach ((string uid, ThemeConfig theme) in _themeConfig)
        {
            if (GetLastStart(theme) is not { } start)
                continue;

            // The span opens DownloadWindowInDays before the start and closes DurationInDays after
            // it, so a bundle stays wanted while its theme runs.
            bool isSoon = start.AddDays(-theme.DownloadWindowInDays) <= now && now <= start.AddDays(theme.DurationInDays);
            BundleInfo? bundle =
                isSoon ? _bundleInfoProvider.GetBundleFromAsset(uid + ThemeDefinitionName, logError: true) : null;
            if (bundle is { Bundlename.Length: > 0 })
                wanted.Add(new BackgroundDownloadData(bundle.Bundlename, BackgroundDownloadPriority.Low));
        }

        // Callers get null, not an empty list, when nothing is wanted.
        return wanted.Count > 0 ? wanted : null;
    }

    public bool ShouldBeEnabled(string name, ThemeConfig theme)
    {
        if (GetLastStart(theme) is not { } start)
            return false;

        DateTime now = GetCurrentUtcDateTime();
        // A theme that starts on the 1st and lasts 5 days is enabled after that moment and until
        // just before the same time on the 6th, provided that the bundles hold its asset.
        bool hasBegun = start < now && start.AddDays(-theme.DownloadWindowInDays) < now;
        return hasBegun && now < start.AddDays(theme.DurationInDays) && _bundleManager.ContainsAsset(name);
    }

    private static bool IsRelative(ThemeConfig theme) => SchedulableConfigUtils.TypeOf(theme) == SchedulingType.Relative;

    /// <summary>Null for a row whose times can't be worked out; it must not keep the others from showing.</summary>
    private DateTime? GetLastStart(ThemeConfig theme)
    {
        try
        {
            DateTime start = SchedulableConfigUtils.GetLastStartTime(theme, this);
            // Callers subtract days from the result, which would overflow at MinValue, so it
            // becomes null here.
            return start == DateTime.MinValue ? null : start;
        }
        catch (ArgumentException mistake)
        {
            EngineLog.Exception(mistake);
            return null;
        }
    }

    /// <summary>A later call takes over from one that still loads.</summary>
    private async Task SetupThemeConfigAsync(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs is not null && !updatedConfigs.Overlaps(s_requiredConfigs))
            return;

        // Taken before the first await, so that each run holds its own number to compare after a
        // load.
        int rebuild = ++_rebuilds;
        _themeDefinitions.Clear();
        // Both tables must be in place before the loop, because the start times in ShouldBeEnabled
        // are worked out with this manager.
        _themeMetaConfig = config.TryGetDefaultFromDictionary<ThemeMetaConfig>();
        _themeConfig = config.Get<ThemeConfig>() ?? new Dictionary<string, ThemeConfig>();
        _totalRelativeDuration = _themeConfig.Values.Where(IsRelative).Sum(static theme => theme.DurationInDays);
        foreach (ThemeConfig theme in _themeConfig.Values.ToArray())
        {
            string name = theme.Uid + ThemeDefinitionName;
            if (!ShouldBeEnabled(name, theme))
                continue;

            // Waiting for each load in turn keeps the definitions in config order, which the
            // lookups depend on.
            IAssetLoaded<ThemeDefinition>? asset = await _assetsManager.LoadAsync<ThemeDefinition>(name);
            if (rebuild != _rebuilds)
                return;

            ThemeDefinition definition =
                asset?.Get() ?? throw new InvalidOperationException("The theme can't be loaded: " + name);
            // Ties the definition to its row: the lock checks and the saved states go by this uid.
            definition.LockItemUid = theme.Uid;
            _themeDefinitions.Add(definition);
            OnThemeUnlocked();
        }
    }
}
