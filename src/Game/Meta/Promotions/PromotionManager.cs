using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Map;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Promotions;

/// <summary>Starts and ends the promotions, shows them, and answers the questions that conditions ask about them.</summary>
/// <remarks>
/// Which promotions are active is not saved: each <see cref="Refresh"/> derives it from the rows, the player and the clock. The
/// save holds when each last started afresh and how often it was displayed. A display is one run of a promotion's actions.
/// </remarks>
public sealed class PromotionManager : IContextInitializable, IContextReleasable, IInterruptionTracker
{
    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(UnifiedPromotionConfig), typeof(CountriesTiersConfig)];

    /// <summary>One that starts takes the place of the last one that ended. The order decides which shows first.</summary>
    private readonly Dictionary<string, Promotion> _activePromotions = [];

    private readonly HashSet<Promotion> _soundPromotions = [];

    /// <summary>Those whose mistake was logged. They are checked again, since their product may arrive later.</summary>
    private readonly HashSet<Promotion> _faultyPromotions = [];

    private readonly Dictionary<string, int> _promotionsShowedThisSession = [];
    private readonly HashSet<Promotion> _lastShownPromotions = [];
    private readonly List<Promotion> _cachedPromotionsList = [];
    private readonly List<Promotion> _cachedActivePromotionsWithIap = [];
    private readonly List<Task> _promotionsToPreloadTasks = [];
    private PromotionCatalogue? _catalogue;
    private CountryTiers _countryTiers = new([]);
    private PromotionChecker _checker = null!;
    private IConfig _config = null!;
    private IPlayerManager _playerManager = null!;
    private LuaManager _luaManager = null!;
    private TimeManager _timeManager = null!;
    private IScreensManager? _screensManager;
    private SimpleActionController _simpleActionController = null!;
    private ILocationManager _locationManager = null!;
    private IAssetsManager _assetsManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager? _modalsManager;
    private GameNotificationManager _notificationManager = null!;
    private IAccountManager? _accountManager;
    private IEventDispatcher? _eventDispatcher;
    private ICalendar _calendar = null!;
    private int _promotionsShowedTotalThisSession;

    /// <summary>Raised after the promotions were rebuilt, which replaces every <see cref="Promotion"/>.</summary>
    public event Action? PromotionsInitialized;

    public event Action? PromotionsRefreshed;

    public IReadOnlyDictionary<string, Promotion> ActivePromotions => _activePromotions;

    /// <summary>The promotion whose modal was opened last, also after it has closed.</summary>
    public Promotion? CurrentlyShownPromotion { get; private set; }

    /// <summary>The promotions displayed since the last <see cref="ResetTracking"/>.</summary>
    public IReadOnlySet<Promotion> LastShownPromotions => _lastShownPromotions;

    /// <summary>The saved list itself, to which the survey view adds.</summary>
    public List<string> AnsweredSurveys => Player.AnsweredSurveys;

    /// <summary>The saved list itself, to which the views add.</summary>
    public List<string> InteractedPromotions => Player.InteractedPromotions;

    private IPlayer Player => _playerManager.Player!;

    private PBPromotionData Saved => Player.PromotionData;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _playerManager = context.Resolve<IPlayerManager>();
        _luaManager = context.Resolve<LuaManager>();
        _timeManager = context.Resolve<TimeManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _simpleActionController = context.Resolve<SimpleActionController>();
        _locationManager = context.Resolve<ILocationManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _calendar = context.Resolve<ICalendar>();
        _calendar.AddDates(
            () => _catalogue?.Categories.SelectMany(static category => category)
                .SelectMany(promotion => promotion.GetNextDates(_timeManager, this)) ?? []);
        _checker = new PromotionChecker(uid => _config.Get<IAPStoreMarketItemConfig>()?.ContainsKey(uid) == true);
        _promotionsShowedTotalThisSession = 0;
        _promotionsShowedThisSession.Clear();

        SetupUnifiedPromotionConfig(_config, updatedConfigs: null);
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupUnifiedPromotionConfig;
        _screensManager.OnScreenChanged += OnScreenChanged;
        _modalsManager.ModalShownType += OnModalShown;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _eventDispatcher.AddListener<IapPurchasedEvent>(OnPurchased);
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _modalsManager.AddToInterruptionTracking(this);
    }

    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        foreach (Promotion promotion in _activePromotions.Values)
            promotion.UnloadAssets();

        _activePromotions.Clear();
        _catalogue = null;
    }

    public void ResetTracking() => _lastShownPromotions.Clear();

    /// <summary>Ends the promotions that must end, starts those that may start, and updates their badges.</summary>
    public void Refresh()
    {
        EndPromotions();
        foreach (List<Promotion> category in _catalogue?.Categories ?? [])
            StartPromotions(category);

        UnloadEnded();
        RefreshNotifiers();
        _calendar.LookAgain();
        PromotionsRefreshed?.Invoke();
    }

    /// <summary>The loads of what active promotions show, on any screen. The list is used again by the next call.</summary>
    public IReadOnlyList<Task> GetPromotionsToPreloadLoad(string screenBeingLoaded, ScreenType screenType)
    {
        _promotionsToPreloadTasks.Clear();
        foreach (Promotion promotion in _activePromotions.Values)
            _promotionsToPreloadTasks.AddRange(promotion.PreloadBundlesAsync());

        return _promotionsToPreloadTasks;
    }

    public bool ShouldAutoShow(ScreenType screenType, PromotionAutoShowPriority autoShowPriority) =>
        FindAutoShown(screenType, autoShowPriority) is not null;

    /// <summary>Displays the first promotion that wants to show itself, if there is one.</summary>
    public void AutoShow(ScreenType screenType, PromotionAutoShowPriority autoShowPriority) =>
        InvokeAutoShowActions(FindAutoShown(screenType, autoShowPriority));

    public void InvokeHudActions(Promotion promotion)
    {
        PurchasePath.Start("hud");
        NoteDisplay(promotion, DauInteractions.TapOnHud.Name, IsPromotionNotShownThisSession(promotion.Uid) ? 1 : 0);
        ExecuteActions(promotion, promotion.HudActions).Forget();
    }

    public Task InvokeBannerActions(Promotion promotion, BannerPlacement placement)
    {
        PurchasePath.Start("banner");
        PurchasePath.Append(DauInteractions.TapOnBanner.GetAnalyticsName(placement));
        NoteDisplay(promotion, DauInteractions.TapOnBanner.Name, notifierStatus: 0);
        return ExecuteActions(promotion, promotion.BannerActions);
    }

    /// <summary>Opens a promotion's modal without counting a display.</summary>
    /// <param name="promotionUid">Names the promotion.</param>
    /// <param name="showInactive">True also opens a promotion that is not active.</param>
    /// <param name="onComplete">Runs once: when the modal hides, or at once if there is nothing to show.</param>
    public async Task ShowPromotionModal(string promotionUid, bool showInactive, Action? onComplete)
    {
        Promotion? promotion = _activePromotions.GetValueOrDefault(promotionUid)
            ?? (showInactive ? _catalogue?.Find(promotionUid) : null);
        if (promotion is null)
        {
            onComplete?.Invoke();
            return;
        }

        if (!promotion.IsModalNullOrReady)
            await Task.WhenAll(promotion.PreloadBundlesAsync());

        var modal = _modalsBuilder.CreateModalView<GenericPromoController>(ModalsType.GenericPromo)!;
        modal.Setup(promotion, onComplete);
        modal.ShowModal(promotion.GetShowMode());
        CurrentlyShownPromotion = promotion;
    }

    public bool IsActive(string promotionUid) => _activePromotions.ContainsKey(promotionUid);

    public bool WasActive(string promotionUid) =>
        GetPromotionActivationTime(promotionUid) is > double.Epsilon and < double.MaxValue;

    public bool WasActiveInCurrentCycle(string promotionUid) =>
        _catalogue?.Find(promotionUid)?.IsTimestampInCurrentCycle(GetPromotionActivationTime(promotionUid), _timeManager) == true;

    public bool WasActiveWithNameStartingFrom(string promotionUidPrefix) =>
        Saved.PromotionsActivationTime!.Keys.Any(uid => uid.StartsWith(promotionUidPrefix, StringComparison.Ordinal));

    /// <summary>Returns the Unix seconds of the last fresh start; <see cref="double.MaxValue"/> if never.</summary>
    public double GetPromotionActivationTime(string promotionUid) =>
        Saved.PromotionsActivationTime!.GetValueOrDefault(promotionUid, double.MaxValue);

    public int PromotionShowedCountThisSession(string promotionUid) =>
        _promotionsShowedThisSession.GetValueOrDefault(promotionUid);

    public bool IsPromotionNotShownThisSession(string promotionUid) => PromotionShowedCountThisSession(promotionUid) < 1;

    public int PromotionShowedCountTotal(string promotionUid) => Saved.PromotionsDisplayCount!.GetValueOrDefault(promotionUid);

    public int TotalPromotionsShowedCountThisSession() => _promotionsShowedTotalThisSession;

    /// <summary>Returns -1 for a promotion that was never displayed.</summary>
    public int GetNumberOfSessionsSinceLastShown(string promotionUid) =>
        Saved.PromotionsLastShownSessionNumber!.TryGetValue(promotionUid, out int session)
            ? Player.GetNumberOfSessions() - session
            : -1;

    /// <summary>Returns seconds. A promotion that was never displayed counts from the start of Unix time.</summary>
    public int TimeSinceLastShown(string promotionUid)
    {
        double seconds = Math.Round(_timeManager.CurrentTimeStamp() - Player.GetLastInteractionTimestamp(promotionUid));
        return seconds is >= int.MinValue and <= int.MaxValue ? (int)seconds : int.MaxValue;
    }

    /// <summary>Returns the seconds since any promotion was displayed; the largest integer if none ever was.</summary>
    public int TimeSinceAnyShown() => TimeSinceShown(static _ => true);

    /// <summary><see cref="TimeSinceAnyShown"/> for the promotions of one category.</summary>
    public int TimeSinceCategoryShown(string category) => TimeSinceShown(promotion => promotion.Category == category);

    public bool IsSurveyAnswered(string surveyUid) => AnsweredSurveys.Contains(surveyUid);

    public bool IsPromotionInteracted(string promotionInteractionParameter) =>
        InteractedPromotions.Contains(promotionInteractionParameter);

    public bool IsCountryTier(string tier) =>
        string.Equals(_countryTiers.GetCountryTier(CountryTiers.GetCountryCode()), tier, StringComparison.OrdinalIgnoreCase);

    /// <summary>Looks from the promotion's start to the end of its duration, so it needs a row that has one.</summary>
    public bool HasPurchasedWithinPromotion(string iapUid, string promotionUid) => WasPurchased(iapUid, promotionUid) == true;

    /// <summary>Is false, like its opposite, for a promotion that is unknown or has never started.</summary>
    public bool HasNotPurchasedWithinPromotion(string iapUid, string promotionUid) => WasPurchased(iapUid, promotionUid) == false;

    public bool HasIapPromotions() => _activePromotions.Values.Any(static promotion => promotion.ShouldShowIap);

    /// <summary>The promotions that have a tile for the store. The list is used again by the next call.</summary>
    public IReadOnlyList<Promotion> GetActivePromotionsWithIap()
    {
        _cachedActivePromotionsWithIap.Clear();
        _cachedActivePromotionsWithIap.AddRange(_activePromotions.Values.Where(static promotion => promotion.ShouldShowIap));
        return _cachedActivePromotionsWithIap;
    }

    /// <summary>Replaces all promotions. Those that may still run start again, with their saved activation times.</summary>
    internal void Rebuild(IReadOnlyCollection<UnifiedPromotionConfigT> rows)
    {
        _activePromotions.Clear();
        _soundPromotions.Clear();
        _faultyPromotions.Clear();
        _catalogue = new PromotionCatalogue(rows, _assetsManager);
        Refresh();
        PromotionsInitialized?.Invoke();
    }

    private static void NoteDisplay(Promotion promotion, string category, int notifierStatus)
    {
        PurchasePath.Append(promotion.AnalyticsItem);
        Analytics.LogEvent(
            new DauInteractionsEvent(category, promotion.AnalyticsFamily, promotion.AnalyticsItem, notifierStatus));
    }

    private void SetupUnifiedPromotionConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        IDictionary<string, CountriesTiersConfig>? tiers = config.Get<CountriesTiersConfig>();
        if (tiers is null)
            QzvDebug.LogError(LogCat.Config, "Missing CountriesTiersConfig (not pushed to server?).");

        _countryTiers = new CountryTiers([.. tiers?.Values.Select(static row => row.UnPack()) ?? []]);
        if (config.Get<UnifiedPromotionConfig>() is { } rows)
            Rebuild([.. rows.Values.Select(static row => row.UnPack())]);
        else
            EngineLog.Error("UnifiedPromotionConfig is missing");
    }

    private int TimeSinceShown(Func<Promotion, bool> predicate) => (_catalogue?.Categories ?? [])
        .SelectMany(static category => category)
        .Where(predicate)
        .Select(promotion => TimeSinceLastShown(promotion.Uid))
        .Where(static seconds => seconds >= 0)
        .DefaultIfEmpty(int.MaxValue)
        .Min();

    private void EndPromotions()
    {
        foreach (Promotion promotion in _activePromotions.Values)
        {
            if (promotion.ShouldBeDeactivated(_locationManager, _luaManager, _timeManager, this))
                _cachedPromotionsList.Add(promotion);
        }

        foreach (Promotion ended in _cachedPromotionsList)
        {
            _activePromotions.Remove(ended.Uid);
            NotifierOf(ended)?.ResetNotifier();
        }
    }

    /// <summary>Keeps the templates of a promotion whose next cycle began in the same refresh, as after a long sleep.</summary>
    private void UnloadEnded()
    {
        foreach (Promotion ended in _cachedPromotionsList)
        {
            if (!IsActive(ended.Uid))
                ended.UnloadAssets();
        }

        _cachedPromotionsList.Clear();
    }

    /// <summary>Starts the first exclusive promotion that can start, or else all the others that can.</summary>
    private void StartPromotions(List<Promotion> category)
    {
        if (category.Exists(promotion => !promotion.AllowMultipleWithinCategory && IsActive(promotion.Uid)))
            return;

        foreach (Promotion promotion in category)
        {
            if (TryStart(promotion) && !promotion.AllowMultipleWithinCategory)
                return;
        }
    }

    private bool TryStart(Promotion promotion)
    {
        if (IsActive(promotion.Uid) || !promotion.CanBeActivated(_locationManager, _timeManager, this) || !IsSound(promotion))
            return false;

        // The call comes before the conditions, so that it can undo what ended the promotion in its last cycle.
        bool isFresh = !(promotion.IsCycled ? WasActiveInCurrentCycle(promotion.Uid) : WasActive(promotion.Uid));
        if (isFresh)
            promotion.ExecuteResetCall(_luaManager);

        if (!promotion.CanBeActivatedByPredicates(_luaManager))
            return false;

        _activePromotions[promotion.Uid] = promotion;
        if (isFresh)
            SetPromotionActivationTime(promotion.Uid, _timeManager.CurrentTimeStamp());

        return true;
    }

    private bool IsSound(Promotion promotion)
    {
        if (_soundPromotions.Contains(promotion))
            return true;

        if (_checker.FindMistake(promotion.Row) is not { } mistake)
            return _soundPromotions.Add(promotion);

        if (_faultyPromotions.Add(promotion))
            QzvDebug.LogError(LogCat.Promotions, $"Promotion {promotion.Uid} is left out: {mistake}");

        return false;
    }

    private void SetPromotionActivationTime(string promotionUid, double timestamp)
    {
        Saved.PromotionsActivationTime![promotionUid] = timestamp;
        _playerManager.MarkDirty(force: false);
    }

    private void RefreshNotifiers()
    {
        foreach (Promotion promotion in _activePromotions.Values)
        {
            if (NotifierOf(promotion) is not { } notifier)
                continue;

            if (promotion.CanAutoShow(_luaManager))
                notifier.SetNotifier(1, BaseNotifier.NoReward);
            else
                notifier.ResetNotifier();
        }
    }

    private BaseNotifier? NotifierOf(Promotion promotion) =>
        _notificationManager.IsInitialized && promotion.Notification is { Length: > 0 } name
            ? _notificationManager.GetNamedNotifier(name)
            : null;

    private Promotion? FindAutoShown(ScreenType screenType, PromotionAutoShowPriority priority) =>
        FindAutoShown(promotion => promotion.AutoShowPriority == priority && promotion.ActiveScreens.Contains(screenType));

    private Promotion? FindAutoShown(Func<Promotion, bool> fits) => ConnectivityStatusManager.ConnectivityReachable
        ? _activePromotions.Values.FirstOrDefault(promotion => fits(promotion) && promotion.CanAutoShow(_luaManager))
        : null;

    private void InvokeAutoShowActions(Promotion? promotion)
    {
        if (promotion is null)
            return;

        PurchasePath.Start("auto_popup");
        NoteDisplay(promotion, DauInteractions.AutoPopups.Name, notifierStatus: 0);
        DauInteractions.TapOnAutoPopups.AwaitLogs(promotion.AnalyticsFamilyClicks, promotion.AnalyticsFamilyClose);
        ExecuteActions(promotion, promotion.AutoShowActions).Forget();
    }

    private async Task ExecuteActions(Promotion promotion, IReadOnlyList<PromotionAction> actions)
    {
        _lastShownPromotions.Add(promotion);
        MarkPromotionAsShown(promotion.Uid);
        Player.UpdateLastInteractionTimestamp(promotion.Uid, _timeManager.CurrentTimeStamp());
        _playerManager.MarkDirty(force: false);
        foreach (PromotionAction action in actions)
            await _simpleActionController.ExecuteActionAsync(action.ActionUid, action.ActionParams);

        Refresh();
    }

    private void MarkPromotionAsShown(string promotionUid)
    {
        if (promotionUid.Length == 0)
            return;

        _promotionsShowedTotalThisSession++;
        _promotionsShowedThisSession[promotionUid] = PromotionShowedCountThisSession(promotionUid) + 1;
        Saved.PromotionsDisplayCount![promotionUid] = PromotionShowedCountTotal(promotionUid) + 1;
        Saved.PromotionsLastShownSessionNumber![promotionUid] = Player.GetNumberOfSessions();
    }

    /// <summary>Returns null for a promotion that is unknown or has never started.</summary>
    private bool? WasPurchased(string iapUid, string promotionUid)
    {
        if (_catalogue?.Find(promotionUid) is not { } promotion || !WasActive(promotionUid))
            return null;

        double start = GetPromotionActivationTime(promotionUid);
        return Player.PlayerDO.IAPHistory!.Exists(
            record => record.Uid == iapUid && record.Timestamp >= start && record.Timestamp <= start + promotion.Duration);
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupUnifiedPromotionConfig;
        _screensManager?.OnScreenChanged -= OnScreenChanged;
        _modalsManager?.ModalShownType -= OnModalShown;
        _accountManager?.ProfileUpdated -= OnProfileUpdated;
        _eventDispatcher?.RemoveListener<IapPurchasedEvent>(OnPurchased);
        _eventDispatcher?.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        if (screen == ScreenType.EpisodeScreen)
            Refresh();
    }

    private void OnModalShown(ModalsType modal) =>
        InvokeAutoShowActions(FindAutoShown(promotion => promotion.ActiveModals.Contains(modal)));

    /// <summary>An offer that a purchase ends must not stay on the map to be bought again.</summary>
    private void OnPurchased(IapPurchasedEvent message) => Refresh();

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => Refresh();

    /// <summary>Rebuilds the promotions, because the active ones were derived from the replaced player.</summary>
    private void OnProfileUpdated(IPlayer player) => SetupUnifiedPromotionConfig(_config, updatedConfigs: null);
}
