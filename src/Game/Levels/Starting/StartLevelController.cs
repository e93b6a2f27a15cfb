/*
 * Runs the modal that offers a level, either for a first start or again after a loss.
 * SetupAsStartLevel or SetupAsRetryLevel must come before the modal is shown; OnShow then fills
 * the view, subscribes to view and booster events and preloads the level, and OnHide detaches the
 * handlers. Play ends in StartLevel or the retry callback. Offers of lives and boosters hide the
 * modal and bring it back through the action from MakeReturn or through ReturnFromOffer. IsRetry
 * selects the branch throughout, and _goButtonClicked stops further taps once Play was accepted.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Controls the modal shown before each level, including a retry.</summary>
public class StartLevelController : BaseModalsController<IStartLevelViewPresenter>
{
    internal const string BoosterAdPlacement = VideoAdManager.LevelBooster;
    internal const string AlternativeBoosterAdPlacement = VideoAdManager.LevelBoosterAlternative;

    private const string BoosterAdSource = Engagement.Ad.Booster;

    /// <summary>
    /// Streaks of 2, 4 and 6 qualify; 3 leaves a remainder of 1 and does not.
    /// </summary>
    private const int UseBoostModalShowAfterLosses = 2;

    /// <summary>
    /// This field and the next four are set together by SetupAsRetryLevel. A first start leaves old
    /// values in them, so read them only while IsRetry is true.
    /// </summary>
    private GoalViewHelper? _goalViewHelper;
    private GoalsSystem? _goalSystem;
    private ILevel? _level;
    private Action? _retryCallback;
    private Action? _exitCallback;
    private ILivesManager _livesManager = null!;
    private ILockManager _lockManager = null!;
    private IBoosterManager _boosterManager = null!;
    private ILocationManager _locationManager = null!;
    private IPlayerManager _playerManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private IEventDispatcher _eventDispatcher = null!;

    // The inventory whose events this controller listens to. Reloading the save replaces it.
    private IInventory? _inventory;

    /// <summary>Play was accepted since the modal was last shown.</summary>
    private bool _goButtonClicked;
    /// <summary>
    /// The last visibility this controller asked for, which need not be the present state of the
    /// widget, as other modals show it too.
    /// </summary>
    private bool _areLivesShown;

    /// <summary>
    /// Created at the first accepted tap on the ad button and reused afterwards.
    /// </summary>
    private StartLevelAdRewardController? _startLevelAdRewardController;

    /// <summary>
    /// Startup boosters from the level's config. Empty until SetupViewAsync runs, and when the
    /// config gives none.
    /// </summary>
    private IReadOnlyList<string> _boosterUids = [];

    /// <summary>The loss streak at which a booster was last suggested.</summary>
    private int _lastUseBoostLoseStreakShow;

    /// <summary>
    /// Cleared at the end of the first complete SetupViewAsync, so the first showing advises
    /// nothing, even after a lost level.
    /// </summary>
    private bool _isFirstUseBoostShowOnThisSession = true;

    /// <summary>Whether the level has been asked for since the last first start was set up.</summary>
    public bool IsStartLevelRequested { get; protected set; }

    /// <summary>False closes the modal at a tap on Play, which on a retry also leaves the level.</summary>
    protected virtual bool CanStillPlay => true;

    protected string LevelUid { get; set; } = "";

    protected bool IsRetry { get; set; }

    protected IConfig Config { get; private set; } = null!;

    protected LevelStarter LevelStarter { get; set; } = null!;

    /// <summary>How often the player has tried the stage that comes next.</summary>
    public static int GetTriesCount(LevelState levelState) =>
        levelState.TriesCount?.ElementAtOrDefault(levelState.Stage) ?? 0;

    /// <summary>Offers the level for the first time.</summary>
    public void SetupAsStartLevel(string levelUid)
    {
        LevelUid = levelUid;
        // SetupAsRetryLevel does not reset this, so the answer survives a loss and its retries.
        IsStartLevelRequested = false;
        IsRetry = false;
    }

    /// <summary>Offers a lost level again.</summary>
    /// <param name="retryCallback">Plays the level again.</param>
    /// <param name="exitCallback">Leaves the level.</param>
    public void SetupAsRetryLevel(
        GoalViewHelper goalViewHelper, GoalsSystem goalSystem, ILevel level, Action retryCallback, Action exitCallback)
    {
        LevelUid = level.Config.Uid;
        _goalViewHelper = goalViewHelper;
        _goalSystem = goalSystem;
        _level = level;
        _retryCallback = retryCallback;
        _exitCallback = exitCallback;
        IsRetry = true;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        // With the callbacks gone, a late close or retry passes over the null-conditional calls.
        _retryCallback = null;
        _exitCallback = null;
    }

    /// <summary>
    /// Callers allow for null: the view then gets no level data, no first start is reported, and
    /// the ad reward closes the modal instead.
    /// </summary>
    protected virtual LevelState? GetLevelState() => _locationManager.MainProgressionLocation.GetLevelState(LevelUid);

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        Config = context.Resolve<IConfig>();
        LevelStarter = context.Resolve<LevelStarter>();
        _livesManager = context.Resolve<ILivesManager>();
        _lockManager = context.Resolve<ILockManager>();
        _boosterManager = context.Resolve<IBoosterManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // The controller can be shown again, and a tap accepted last time must not block this one.
        _goButtonClicked = false;
        // Not awaited. A first start meets no await in SetupViewAsync, so its view is filled
        // before Subscribe; a retry may still be waiting for its goals while the lines below run.
        SetupViewAsync().Forget();
        Subscribe();
        LevelStarter.PreloadLevel(LevelUid);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        // Does nothing if the lives are already hidden, as after an offer was opened.
        SetVisibleLivesWidget(false);
    }

    protected override void OnCloseButtonClicked()
    {
        // Closing a retry gives the level up, so the exit callback runs before the modal closes.
        if (IsRetry)
            _exitCallback?.Invoke();

        base.OnCloseButtonClicked();
    }

    private void Subscribe()
    {
        // Keeps each handler attached once, even if the modal is shown twice without a hide
        // between.
        Unsubscribe();
        View!.PlayButtonClicked += PlayButtonHandler;
        View.BoosterAdButtonClicked += AdButtonHandler;
        View.PurchaseBoosterClicked += PurchaseBooster;
        _inventory = _playerManager.PlayerInventory!;
        _inventory.OnEquippedAutoBoosterEvent += OnBoosterChanged;
        _inventory.OnAddedBoosterToInventoryEvent += OnBoosterChanged;
        _boosterManager.InfiniteBoosterStateChangeEvent += OnBoosterChanged;
    }

    private void Unsubscribe()
    {
        // DisposeContext also leads here, possibly before there is a view or a context, hence the
        // null checks. Removing a handler that is not attached does nothing.
        if (View is not null)
        {
            View.PlayButtonClicked -= PlayButtonHandler;
            View.BoosterAdButtonClicked -= AdButtonHandler;
            View.PurchaseBoosterClicked -= PurchaseBooster;
        }

        if (_inventory is not null)
        {
            // The handlers must come off the stored inventory. After a reload the player manager
            // holds another one, and the old one would keep calling this controller.
            _inventory.OnEquippedAutoBoosterEvent -= OnBoosterChanged;
            _inventory.OnAddedBoosterToInventoryEvent -= OnBoosterChanged;
        }

        if (_boosterManager is not null)
            _boosterManager.InfiniteBoosterStateChangeEvent -= OnBoosterChanged;
    }

    private void OnBoosterChanged(string boosterUid) => RefreshBoosters();

    private void RefreshBoosters()
    {
        View!.RefreshBoosters();
        View.HighlightBooster("");
    }

    /// <summary>Shows or hides the lives above the modal. The panel of an event leaves no place for them.</summary>
    private void SetVisibleLivesWidget(bool visible)
    {
        // Only showing is refused here; a hide goes on to the next check. A missing view counts as
        // having no panel.
        if (visible && View?.IsBottomPanelEnabled() == true)
            return;

        // The next modal may show them already when this one hides.
        if (!visible && !_areLivesShown)
            return;

        _areLivesShown = visible;
        _eventDispatcher.SetCounterVisible(TopBarController.Widgets.Lives, visible);
    }

    /// <summary>Returns an available video placement for a booster, or null.</summary>
    internal static string? ChooseAdPlacement(VideoAdManager videoAds)
    {
        // Logging is left to the second check, so it is asked for only when the main placement is
        // unavailable.
        if (videoAds.IsAdAvailable(BoosterAdSource, BoosterAdPlacement, logAnalyticsEvent: false))
            return BoosterAdPlacement;

        return videoAds.IsAdAvailable(BoosterAdSource, AlternativeBoosterAdPlacement, logAnalyticsEvent: true)
            ? AlternativeBoosterAdPlacement
            : null;
    }

    private void AdButtonHandler()
    {
        if (_goButtonClicked)
            return;

        _startLevelAdRewardController ??=
            ModalsBuilder.CreateModalView<StartLevelAdRewardController>(ModalsType.StartLevelAdReward);
        // The lives go before the video starts. Without a placement they come straight back,
        // though only on a retry.
        SetVisibleLivesWidget(false);
        if (ChooseAdPlacement(_videoAdManager) is { } placement)
            _videoAdManager.TryToPlayVideoAd(BoosterAdSource, placement, ShowAdReward, ShowLivesAfterLoss);
        else
            ShowLivesAfterLoss();
    }

    private void ShowAdReward()
    {
        if (GetLevelState() is not { } levelState)
        {
            OnCloseButtonClicked();
            return;
        }

        // The reward modal gets PlayButtonHandler, so going on from there passes the same checks
        // as a tap on Play.
        _startLevelAdRewardController!.Setup((Stage)levelState.Stage, PlayButtonHandler);
        _startLevelAdRewardController.ShowModal(ShowMode.Immediate);
    }

    private void PurchaseBooster(string boosterUid)
    {
        // The offer would lead back to this modal, above the level that is loading.
        if (_goButtonClicked)
            return;

        Stage stage = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid).GetPaletteStage();
        SetVisibleLivesWidget(false);
        OutOfMovesBoosterOfferController offer =
            ModalsBuilder.CreateModalView<OutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        // Both callbacks lead back to this modal: a purchase equips the booster first, the other
        // goes straight to ReturnFromOffer.
        offer.SetupBooster(boosterUid, () => OnBoosterBought(boosterUid), ReturnFromOffer, stage, 0, "level_start");
        offer.ShowModal(ShowMode.Delayed);
        AudioProxy.PlaySound("EnablingPowerup");
        HideModal();
    }

    private void OnBoosterBought(string boosterUid)
    {
        _playerManager.PlayerInventory!.EquipAutoBooster(boosterUid);
        // OnHide detached the inventory handlers when the offer took over, so equipping alone
        // would not refresh the view.
        RefreshBoosters();
        ReturnFromOffer();
    }

    private void ReturnFromOffer()
    {
        // The setup fields are untouched, so ShowModal reopens the same level in the same mode.
        ShowLivesAfterLoss();
        ShowModal(ShowMode.Delayed);
    }

    private void ShowLivesAfterLoss()
    {
        if (IsRetry)
            SetVisibleLivesWidget(true);
    }

    /// <summary>Requests the level. The modal closes with the screen change.</summary>
    protected virtual void StartLevel()
    {
        IsStartLevelRequested = true;
        // A first start is a stage below 1 without tries; a null state does not match and reports
        // nothing. GetTriesCount reads the entry at Stage: with counts 3 and 1, Stage 1 gives 1,
        // and Stage 2, past the end, gives 0.
        if (GetLevelState() is { Stage: < 1 } levelState && GetTriesCount(levelState) == 0)
            ReportFirstStart();

        LevelStarter.StartLevel(LevelUid);
    }

    private void PlayButtonHandler()
    {
        // Comes before the checks, so even an ignored tap is heard.
        AudioProxy.PlaySound("LevelGOButtonTap");
        if (_goButtonClicked)
            return;

        if (!CanStillPlay)
        {
            OnCloseButtonClicked();
            return;
        }

        if (!_livesManager.CanPlayLevel)
        {
            OfferLives();
            return;
        }

        // Set only after the checks, so a tap that ended in the offer of lives can be followed by
        // another. From here taps on Play, the video and the purchase are ignored until OnShow
        // clears the flag.
        _goButtonClicked = true;
        if (IsRetry)
        {
            _retryCallback?.Invoke();
            HideModal();
        }
        else
        {
            StartLevel();
        }
    }

    private void ReportFirstStart()
    {
        ProgressionLevelConfig config = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid);
        FunnelEvent funnelEvent = FunnelEvent.FunnelEventWithLevel(config.Name ?? "", config.Uid);
        IPlayer player = _playerManager.Player!;
        // The step stored with the player keeps the event to one report per step name. It is added
        // after logging, and MarkDirty then flags the changed save.
        if (!funnelEvent.ShouldBeRecord || player.IsNuxStepCompleted(funnelEvent.NuxName))
            return;

        Analytics.LogEvent(funnelEvent);
        player.AddNuxStepCompleted(funnelEvent.NuxName);
        _playerManager.MarkDirty(force: false);
    }

    private void OfferLives()
    {
        SetVisibleLivesWidget(false);
        NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        // MakeReturn reads the current fields, so it has to run while this modal is still set up
        // for the level.
        offer.Setup(LevelUid, GetLevelState(), onSuccess: null, MakeReturn());
        offer.ShowModal(ShowMode.Immediate);
        HideModal();
    }

    /// <summary>
    /// Returns the action that reopens the modal in its current state. A retry always reopens; a first start only if the player
    /// has a life.
    /// </summary>
    private Action MakeReturn()
    {
        // The action runs later, when LevelUid may name another level, so it keeps its own copy.
        string levelUid = LevelUid;
        if (!IsRetry)
        {
            return () =>
            {
                // Checked when the action runs and not when it is made, so a life gained in the
                // offer counts.
                if (!_livesManager.CanPlayLevel)
                    return;

                SetupAsStartLevel(levelUid);
                ShowModal(ShowMode.Delayed);
            };
        }

        // Needs an earlier SetupAsRetryLevel. The copies keep the action working after
        // DisposeContext has cleared the callbacks or another setup has replaced the fields.
        var (goalViewHelper, goalSystem, level) = (_goalViewHelper!, _goalSystem!, _level!);
        var (retry, exit) = (_retryCallback!, _exitCallback!);
        return () =>
        {
            SetupAsRetryLevel(goalViewHelper, goalSystem, level, retry, exit);
            ShowModal(ShowMode.Delayed);
            SetVisibleLivesWidget(true);
        };
    }

    protected virtual async Task SetupViewAsync()
    {
        LevelState? levelState = GetLevelState();
        ProgressionLevelConfig config = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid);
        _boosterUids = config.TrueStartupBoosts() ?? [];
        if (IsRetry)
        {
            View!.SetupGoals(await _goalViewHelper!.GetGoalsViewDataAsync());

            // The player may have closed the modal meanwhile.
            if (!IsVisible())
                return;

            SetVisibleLivesWidget(true);
        }

        if (levelState is null)
            return;

        // The modal offers the level as such, whatever stage the player has reached in it.
        int stage = levelState.Stage;
        // The state object itself is changed, but only for the call below. With a Stage of 2 the
        // view reads Good, and the finally block puts 2 back even if SetupLevelData throws.
        levelState.Stage = (int)Stage.Good;
        try
        {
            View!.SetupLevelData(config, levelState, IsRetry);
        }
        finally
        {
            levelState.Stage = stage;
        }

        // Must come before the flag is cleared, because the method reads it.
        bool isAdvised = TryAutoShowBoostersHighlight(LevelUid, levelState.LossStreak);
        _isFirstUseBoostShowOnThisSession = false;
        View.SetupDeduri(isAdvised);
    }

    /// <summary>Highlights one of the boosters after every second loss in a row. Returns whether it did.</summary>
    protected bool TryAutoShowBoostersHighlight(string levelUid, int losesStreak)
    {
        IInventory inventory = _playerManager.PlayerInventory!;
        // Reset on every call, so an earlier suggestion does not outlast a call that advises
        // nothing.
        inventory.SuggestedBoosterUidThisSession = "";
        LastLevelPlayedData lastPlayed = PlayerProfileLocal.GetLastLevelPlayedData();
        // Each condition is a reason to stay quiet. After two losses in a row on this level,
        // streak 2 passes the remainder test and, unless 2 was the last streak advised, only the
        // boosters can stop it: one already equipped, or all locked. An empty list stops it too,
        // because All is true for no items, so the pick below has at least one uid. A streak of 0
        // equals the starting value of _lastUseBoostLoseStreakShow and is refused until that
        // changes.
        if (_isFirstUseBoostShowOnThisSession
            || !lastPlayed.Lose
            || lastPlayed.LevelUid != levelUid
            || losesStreak % UseBoostModalShowAfterLosses != 0
            || losesStreak == _lastUseBoostLoseStreakShow
            || _boosterUids.Any(inventory.IsEquippedAutoBooster)
            || _boosterUids.All(uid => _lockManager.IsLocked(uid, LockItemType.Booster)))
        {
            return false;
        }

        // Remembered so that reopening the modal at streak 2 does not advise again, while streak 4
        // may.
        _lastUseBoostLoseStreakShow = losesStreak;
        View!.HighlightBooster(_boosterUids[ShowRandom.Between(0, _boosterUids.Count)]);
        return true;
    }
}
