/*
 * Answers, for one row, whether an offer may start, must stop or may pop up, and when it ends. The
 * constructor reads names, actions and analytics once; Setup must follow before the level checks
 * or any loading, as it supplies the level uids and the assets manager. Time checks join the
 * schedule's current window with the activation time that the promotion manager remembers. The
 * four template slots are loaded and unloaded as a group, and the ShouldShow properties follow
 * their state.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Time;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Promotions;

/// <summary>One row of <see cref="UnifiedPromotionConfig"/>: when the offer runs, what it does, and its four templates.</summary>
/// <remarks>Whether it is active, and since when, is the state of the <see cref="PromotionManager"/>.</remarks>
public sealed class Promotion
{
    private const string ShowPromotionActionName = "show_promotion";

    private readonly UnifiedPromotionConfigT _promotionConfig;
    private readonly PromotionSchedule _schedule;
    private readonly PromotionTemplateSlot _hudPrefab;
    private readonly PromotionTemplateSlot _modalPrefab;
    private readonly PromotionTemplateSlot _bannerPrefab;
    private readonly PromotionTemplateSlot _iapPrefab;
    private readonly PromotionTemplateSlot[] _slots;
    private readonly List<Task<SceneObject?>> _preloadTasks = [];
    private readonly HashSet<ScreenType> _activeScreens = [];
    private readonly HashSet<ModalsType> _activeModals = [];
    /// <summary>
    /// Set by Setup; PreloadBundlesAsync and UnloadAssets pass it to the slots.
    /// </summary>
    private IAssetsManager _assetsManager = null!;
    private string? _startLevelUid;
    private string? _endLevelUid;

    /// <exception cref="ArgumentOutOfRangeException">The row's start or end is no calendar date.</exception>
    public Promotion(UnifiedPromotionConfigT row)
    {
        // Assigned first, because Uid reads it and is used below for the slots, the default action
        // and the analytics item.
        _promotionConfig = row;
        _schedule = new PromotionSchedule(row);
        _slots =
        [
            _modalPrefab = new PromotionTemplateSlot(Uid, "Modal", row.ModalPrefab),
            _hudPrefab = new PromotionTemplateSlot(Uid, "Hud", row.HudPrefab),
            _bannerPrefab = new PromotionTemplateSlot(Uid, "Banner", row.BannerPrefab),
            _iapPrefab = new PromotionTemplateSlot(Uid, "Iap", row.IapPrefab),
        ];
        ReadScreens(row.ActiveScreens);
        AutoShowPriority = ReadPriority(row.AutoshowPriority);

        // A row without actions but with a modal gets one action that shows this promotion; with
        // neither, the list is empty.
        AutoShowActions = ReadActions(row.AutoshowActions) ?? (string.IsNullOrEmpty(row.ModalPrefab)
            ? []
            : [new PromotionAction(ShowPromotionActionName, new Dictionary<string, string> { ["promotion_uid"] = Uid })]);
        // The HUD and the banner borrow the list above when they have none, so AutoShowActions
        // must be set before them.
        HudActions = ReadActions(row.HudActions) ?? AutoShowActions;
        BannerActions = ReadActions(row.BannerActions) ?? AutoShowActions;

        // Holds the family, then the item: "offers, pack" gives "offers" and "pack", while
        // "offers" alone leaves the item to the uid. Only a missing part gets its default; an
        // empty one, as in ",pack", stays empty.
        string[] analytics = string.IsNullOrEmpty(row.Analytics) ? [] : row.Analytics.Split(',', StringSplitOptions.TrimEntries);
        AnalyticsFamily = analytics.ElementAtOrDefault(0) ?? DauInteractions.AutoPopups.Promotions;
        AnalyticsItem = analytics.ElementAtOrDefault(1) ?? Uid;
    }

    public string Uid => _promotionConfig.Uid ?? "";

    /// <summary>Promotions of one category compete. Without one the promotion never starts.</summary>
    public string? Category => _promotionConfig.CategoryParams?.Category;

    /// <summary>The start priority. Lower values start first.</summary>
    public int Priority => _promotionConfig.CategoryParams?.Priority ?? int.MaxValue;

    public bool AllowMultipleWithinCategory => _promotionConfig.CategoryParams?.AllowMultiple ?? false;

    /// <summary>The name of the badge that the promotion lights; null or empty for none.</summary>
    public string? Notification => _promotionConfig.Notification;

    /// <summary>Seconds from the first start to the end; 0 for no such limit.</summary>
    public float Duration => _promotionConfig.Duration;

    public bool IsCycled => _schedule.IsCycled;

    public bool IsExpirable => _promotionConfig.EndTime is not null || HasDuration || IsCycled;

    public PromotionAutoShowPriority AutoShowPriority { get; }

    public string AnalyticsFamily { get; }

    public string AnalyticsItem { get; }

    public string AnalyticsFamilyClose => AnalyticsFamily + "_close";

    public string AnalyticsFamilyClicks => AnalyticsFamily + "_clicks";

    public IReadOnlyList<PromotionAction> AutoShowActions { get; }

    public IReadOnlyList<PromotionAction> HudActions { get; }

    public IReadOnlyList<PromotionAction> BannerActions { get; }

    /// <summary>
    /// The screens on which the promotion and its button are shown. A composite value does not match its members.
    /// </summary>
    public IReadOnlySet<ScreenType> ActiveScreens => _activeScreens;

    /// <summary>The modals whose appearance makes it show itself.</summary>
    public IReadOnlySet<ModalsType> ActiveModals => _activeModals;

    /// <summary>Kept here by the <see cref="BannerManager"/>, from the first carousel that shows the promotion.</summary>
    public Banner? Banner { get; set; }

    public bool IsModalNullOrReady => !_modalPrefab.ShouldPreload;

    /// <summary>
    /// The button also waits for the modal slot, since its default action opens that modal.
    /// </summary>
    public bool ShouldShowHudIcon => _hudPrefab.IsLoaded && IsModalNullOrReady;

    public bool ShouldShowBanner => _bannerPrefab.IsLoaded;

    public bool ShouldShowIap => _iapPrefab.IsLoaded;

    internal UnifiedPromotionConfigT Row => _promotionConfig;

    /// <summary>
    /// Zero and negative durations both count as no limit.
    /// </summary>
    private bool HasDuration => Duration > float.Epsilon;

    public void Setup(IAssetsManager assetsManager)
    {
        _assetsManager = assetsManager;
        // The list holds the start level, then the end level. A missing entry becomes null, which
        // sets no limit.
        _startLevelUid = _promotionConfig.StartLevelCondition?.ElementAtOrDefault(0);
        _endLevelUid = _promotionConfig.StartLevelCondition?.ElementAtOrDefault(1);
    }

    /// <summary>Returns whether level, date and weekday allow a start. The conditions are asked separately.</summary>
    public bool CanBeActivated(ILocationManager locationManager, TimeManager timeManager, PromotionManager promotionManager)
    {
        double now = timeManager.CurrentTimeStamp();
        // IsWon is false for an empty uid. That suits the end level, where empty means no end, but
        // would block the start, so only the start level needs its own test for empty.
        return (string.IsNullOrEmpty(_startLevelUid) || IsWon(locationManager, _startLevelUid))
            && !IsWon(locationManager, _endLevelUid)
            && now >= _schedule.Start
            && (!IsCycled || now >= _schedule.GetCurrentWindow(now).Start)
            && !IsExpired(timeManager, promotionManager);
    }

    /// <summary>
    /// An empty start condition allows the start and an empty end condition does not prevent it, so
    /// a row with neither passes.
    /// </summary>
    public bool CanBeActivatedByPredicates(LuaManager luaManager) =>
        Evaluate(luaManager, _promotionConfig.StartCondition, ifEmpty: true)
        && !Evaluate(luaManager, _promotionConfig.EndCondition, ifEmpty: false);

    /// <summary>
    /// One reason is enough. The script condition comes last, so it is evaluated only when time and
    /// level leave the promotion running.
    /// </summary>
    public bool ShouldBeDeactivated(
        ILocationManager locationManager, LuaManager luaManager, TimeManager timeManager, PromotionManager promotionManager) =>
        IsExpired(timeManager, promotionManager)
        || StartedInEarlierCycle(timeManager, promotionManager)
        || IsWon(locationManager, _endLevelUid)
        || Evaluate(luaManager, _promotionConfig.EndCondition, ifEmpty: false);

    /// <summary>
    /// Without an autoshow condition the answer is false, so a promotion has to ask for its popup
    /// explicitly.
    /// </summary>
    public bool CanAutoShow(LuaManager luaManager) =>
        IsModalNullOrReady && Evaluate(luaManager, _promotionConfig.AutoshowCondition, ifEmpty: false);

    /// <summary>Returns the end in Unix seconds; <see cref="double.MaxValue"/> unless <see cref="IsExpirable"/>.</summary>
    public double GetExpirationTime(TimeManager timeManager, PromotionManager promotionManager)
    {
        if (!IsExpirable)
            return double.MaxValue;

        // The earliest limit wins. With a window that ends at 5000, a schedule that ends at 9000,
        // an activation at 4000 and a duration of 600, the first step gives 5000 and the second
        // 4600. Before the first activation the duration has no starting point, so the result is
        // 5000.
        double end = Math.Min(_schedule.GetCurrentWindow(timeManager.CurrentTimeStamp()).End, _schedule.End);
        return HasDuration && promotionManager.WasActive(Uid)
            ? Math.Min(end, promotionManager.GetPromotionActivationTime(Uid) + Duration)
            : end;
    }

    /// <summary>Returns when the promotion begins and ends next, in Unix seconds.</summary>
    public IEnumerable<double> GetNextDates(TimeManager timeManager, PromotionManager promotionManager) =>
        [_schedule.GetCurrentWindow(timeManager.CurrentTimeStamp()).Start, GetExpirationTime(timeManager, promotionManager)];

    public bool IsTimestampInCurrentCycle(double timestamp, TimeManager timeManager)
    {
        // Without cycles there is no current one, so no timestamp belongs to it.
        if (!IsCycled)
            return false;

        (double start, double end) = _schedule.GetCurrentWindow(timeManager.CurrentTimeStamp());
        // Both borders count as inside the cycle.
        return start <= timestamp && timestamp <= end;
    }

    /// <summary>Runs the statements of the row's activation call.</summary>
    public void ExecuteResetCall(LuaManager luaManager)
    {
        if (string.IsNullOrEmpty(_promotionConfig.ActivationCall))
            return;

        // Statements run in the order written: "a(); b()" evaluates "a()" and then "b()".
        foreach (string statement in _promotionConfig.ActivationCall.Split(';', StringSplitOptions.TrimEntries))
            luaManager.Evaluate(statement);
    }

    /// <summary>Starts loading the templates that are missing. The list is used again by the next call.</summary>
    public IReadOnlyList<Task<SceneObject?>> PreloadBundlesAsync()
    {
        _preloadTasks.Clear();
        foreach (PromotionTemplateSlot slot in _slots)
        {
            if (slot.ShouldPreload)
                _preloadTasks.Add(slot.LoadAsync(_assetsManager));
        }

        // An empty list means that no slot had anything to load.
        return _preloadTasks;
    }

    public SceneObject? GetHudPrefab() => _hudPrefab.Get();

    public SceneObject? GetModalPrefab() => _modalPrefab.Get();

    public SceneObject? GetBannerPrefab() => _bannerPrefab.Get();

    public SceneObject? GetIapPrefab() => _iapPrefab.Get();

    /// <summary>
    /// The mode is set on the template's view, so it is known only once the modal has loaded. Until
    /// then, or if the template has no PromotionView, the answer is Delayed.
    /// </summary>
    public ShowMode GetShowMode() =>
        (_modalPrefab.IsLoaded ? GetModalPrefab()!.Get<PromotionView>()?.ShowMode : null) ?? ShowMode.Delayed;

    public void UnloadAssets() => Array.ForEach(_slots, slot => slot.Unload(_assetsManager));

    /// <summary>
    /// A level counts as won from stage 1 on.
    /// </summary>
    private static bool IsWon(ILocationManager locationManager, string? levelUid) =>
        !string.IsNullOrEmpty(levelUid) && locationManager.GetLevelStage(levelUid) >= 1;

    /// <summary>
    /// The caller chooses what an empty condition means, as it permits a start but must not cause
    /// an end.
    /// </summary>
    private static bool Evaluate(LuaManager luaManager, string? condition, bool ifEmpty) =>
        string.IsNullOrEmpty(condition) ? ifEmpty : luaManager.CachedEvaluateExpression(condition);

    private static PromotionAutoShowPriority ReadPriority(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return PromotionAutoShowPriority.Low;

        // On failure TryParse leaves the enum's zero value, so an unknown name is logged and then
        // treated as Low, like an empty one.
        if (!Enum.TryParse(name, ignoreCase: true, out PromotionAutoShowPriority priority))
            LogUnknownName(name);

        return priority;
    }

    /// <summary>Returns null for a list without entries.</summary>
    private static List<PromotionAction>? ReadActions(List<ActionItemT>? items) => items is not { Count: > 0 }
        ? null
        : items.ConvertAll(static item => new PromotionAction(
            item.Action ?? "",
            item.Params is { Count: > 0 } pairs ? pairs.ToLastWins(static pair => (pair.Key ?? "", pair.Value ?? "")) : null));

    private static void LogUnknownName(string name) => QzvDebug.LogError(LogCat.Promotions, "Couldn't parse: " + name);

    private void ReadScreens(List<string>? names)
    {
        // The default screen applies only to an empty list. If all names in a list are unknown,
        // both sets stay empty.
        foreach (string name in names is { Count: > 0 } ? names : [nameof(ScreenType.EpisodeScreen)])
        {
            // Screens are tried first, so a name that exists in both enums counts only as a
            // screen.
            if (Enum.TryParse(name, ignoreCase: true, out ScreenType screen))
                _activeScreens.Add(screen);
            else if (Enum.TryParse(name, ignoreCase: true, out ModalsType modal))
                _activeModals.Add(modal);
            else
                LogUnknownName(name);
        }
    }

    /// <summary>
    /// The end itself still belongs to the promotion: with an end at 4600 it has not expired at
    /// 4600, but has just after.
    /// </summary>
    private bool IsExpired(TimeManager timeManager, PromotionManager promotionManager) =>
        timeManager.CurrentTimeStamp() > GetExpirationTime(timeManager, promotionManager);

    /// <summary>
    /// IsExpired cannot notice this case, because the expiration time follows the current window. A
    /// promotion without a duration that started at 7500, in a window up to 7900, is not expired at
    /// 8100 if the next window runs from 8000 to 8900. Its activation lies before 8000, though, so
    /// it is stopped here.
    /// </summary>
    private bool StartedInEarlierCycle(TimeManager timeManager, PromotionManager promotionManager) =>
        IsCycled
        && promotionManager.WasActive(Uid)
        && promotionManager.GetPromotionActivationTime(Uid) < _schedule.GetCurrentWindow(timeManager.CurrentTimeStamp()).Start;
}
