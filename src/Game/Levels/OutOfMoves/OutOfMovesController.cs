/*
 * Runs the modal that offers more moves once a level has none left. Setup, SetupLevel and
 * SetupBoard come before showing, with Setup ahead of SetupLevel, because it replaces the data
 * that receives the level's id. OnShow reads the offer, fills the view and connects its events,
 * whose handlers lead to a purchase, an owned item, the wheel or the board. The close button leads
 * over the warnings to the exit. New moves and giving up are announced as events for others to act
 * on. The page and _skipBanner outlive hiding, so the modal can return after a detour.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Offers more moves when a level has run out of them, and warns of what giving up costs.</summary>
public sealed class OutOfMovesController : BaseModalsController<IOutOfMovesViewPresenter>
{
    public const int DefaultMovesOffered = 5;

    private const string OfferUid = "turns_plus_5";

    /// <summary>The moves that an inventory item gives, regardless of the offer.</summary>
    private const int InventoryMovesAddCount = 5;

    /// <summary>
    /// An update that touches none of these types leaves the current offer alone.
    /// </summary>
    private static readonly IReadOnlySet<Type> s_requiredConfigs = new HashSet<Type> { typeof(OfferConfig) };

    /// <summary>
    /// Null until SetupLevel. The default number of moves applies until then, because the
    /// escalation depends on how often the level was played.
    /// </summary>
    private ILevel? _level;
    private LevelOutcome _currentOutcome;
    /// <summary>
    /// A struct, so this is a copy: the id that SetupLevel writes does not reach the caller's
    /// value. The stakes are still current, since they come from a function that is called on each
    /// read.
    /// </summary>
    private OutOfMovesContentData _cachedContentData = new();
    private UiRect _board = null!;
    private GoalResourcesPanel _goalResourcesPanel = null!;

    /// <summary>The player has seen the entrance already.</summary>
    private bool _skipBanner;

    private IEventDispatcher _eventDispatcher = null!;
    private IPlayerManager _playerManager = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IConfig _config = null!;
    private BannerManager _bannerManager = null!;
    private GachaManager _gachaManager = null!;
    private ILivesManager _livesManager = null!;

    /// <summary>
    /// Belongs to _offerConfig and is always set along with it in SetupOfferConfig, so that price
    /// and moves match.
    /// </summary>
    private int _movesOffered = DefaultMovesOffered;
    private OfferConfig _offerConfig;

    /// <summary>How often moves were bought in this attempt.</summary>
    private int _purchasePlus5Counter;

    private OutOfMovesViewContentMode _currentContentMode;

    /// <summary>The page to return to from the board.</summary>
    private OutOfMovesViewContentMode _cachedContentMode;

    public void Setup(OutOfMovesContentData outOfMovesContentData)
    {
        _cachedContentData = outOfMovesContentData;
        _skipBanner = outOfMovesContentData.SkipBanner;
        // Nothing in this class raises the count. The caller has to pass the new number for the
        // next offer to apply.
        _purchasePlus5Counter = outOfMovesContentData.PurchasePlus5Counter;
        _currentOutcome = outOfMovesContentData.CurrentOutcome;
        // A failed shuffle starts on a page for which NextWarning has no successor, so the first
        // tap on close already leaves.
        _currentContentMode = _currentOutcome == LevelOutcome.ShuffleFailed
            ? OutOfMovesViewContentMode.ShuffleLost
            : OutOfMovesViewContentMode.Gains;
    }

    public void SetupLevel(ILevel level)
    {
        _level = level;
        _cachedContentData.LevelUid = level.LevelUid;
    }

    /// <param name="board">The board that the player can look at.</param>
    /// <param name="goalResourcesPanel">Stays visible meanwhile.</param>
    public void SetupBoard(UiRect board, GoalResourcesPanel goalResourcesPanel)
    {
        _board = board;
        _goalResourcesPanel = goalResourcesPanel;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        // The event belongs to a type and not to an instance, so it would keep this controller
        // alive and go on calling it.
        Config.Config.OnConfigUpdated -= SetupOfferConfig;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _playerManager = context.Resolve<IPlayerManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _config = context.Resolve<IConfig>();
        _bannerManager = context.Resolve<BannerManager>();
        _gachaManager = context.Resolve<GachaManager>();
        _livesManager = context.Resolve<ILivesManager>();
        // A first reading, possibly without a level; OnShow repeats it when the level and the
        // count are known.
        SetupOfferConfig(_config, updatedConfigs: null);
        // Removing before adding keeps one subscription even if the context is initialized again.
        Config.Config.OnConfigUpdated -= SetupOfferConfig;
        Config.Config.OnConfigUpdated += SetupOfferConfig;
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("LevelFailPopupAppearing");

    protected override void OnShow()
    {
        PurchasePath.Start("out_of_moves");
        base.OnShow();
        // The level or the number of purchases may have changed since the last reading. Null makes
        // sure that the offer is read although the modal may count as visible by now.
        SetupOfferConfig(_config, updatedConfigs: null);
        View!.SetupOfferConfig(_offerConfig, DefaultMovesOffered, _movesOffered);
        View.UpdateContent(_currentContentMode, _cachedContentData, skipOutro: true);
        View.SetupSkipBanner(_skipBanner, _level!);
        View.SetupBoard(_board, _goalResourcesPanel);
        // Lets a purchase from the banner hide this modal and bring it back afterwards.
        _bannerManager.SetupIAPPurchaseCallback(HideForPurchase, _ => ShowModal(ShowMode.Delayed));
        // OnShow also runs on the return from the store or the wheel. Without this step, handlers
        // left from before would be attached twice, and one tap could buy twice.
        RemoveHandlers();
        View.TriedToPurchase += TryToPurchaseMoves;
        View.OpenedGacha += ShowGacha;
        View.TriedToUseInventory += SpendFromInventory;
        View.ShowAnimCompleted += OnShowAnimCompleted;
        View.ShowMatch3Board += OnShowMatch3Board;
        View.HideMatch3Board += OnHideMatch3Board;
        _livesManager.LifeCountChangeEvent += OnLifeCountChanged;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        // The roll is free once the remaining time has run down to 0 or below.
        View.SetupFreeMove(_gachaManager.GetTimeLeftUntilFreeRoll(GachaType.OutOfMoves) <= 0);
    }

    protected override void OnHide()
    {
        base.OnHide();
        RemoveHandlers();
    }

    /// <summary>
    /// Used before connecting and on hiding. What is added to an event in OnShow must be removed
    /// here too.
    /// </summary>
    private void RemoveHandlers()
    {
        _livesManager.LifeCountChangeEvent -= OnLifeCountChanged;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        // The listeners on services are removed even without a view; the rest has nothing to
        // detach from.
        if (View is null)
            return;

        View.TriedToPurchase -= TryToPurchaseMoves;
        View.OpenedGacha -= ShowGacha;
        View.TriedToUseInventory -= SpendFromInventory;
        View.ShowAnimCompleted -= OnShowAnimCompleted;
        View.ShowMatch3Board -= OnShowMatch3Board;
        View.HideMatch3Board -= OnHideMatch3Board;
    }

    /// <summary>
    /// The view can work out the stakes again from the data it has, so no new content is passed.
    /// </summary>
    private void OnLifeCountChanged(bool isHidden) => View!.RefreshLifeWarning();

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => View!.RefreshWarning();

    /// <summary>
    /// Null as updatedConfigs means a forced reading that skips both checks. A config update counts
    /// only if it includes OfferConfig and the modal is hidden.
    /// </summary>
    private void SetupOfferConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Keep the offers while the modal is open, because the player must pay the price that it shows.
        if (updatedConfigs is not null && (IsVisible() || !updatedConfigs.Overlaps(s_requiredConfigs)))
            return;

        // Must be set before the moves are worked out, because EscalatingMovesSetup reads its
        // table.
        _offerConfig = FindOffer(config);
        _movesOffered = _level is null ? DefaultMovesOffered : EscalatingMovesSetup(_level.GetNumPlayed());
    }

    /// <summary>Returns the offer for the next purchase in this attempt. The last offer repeats once all are used.</summary>
    private OfferConfig FindOffer(IConfig config)
    {
        OfferConfig offer = default;
        // After two purchases this tries "turns_plus_5_3" and then "turns_plus_5_2", and stops at
        // the first that exists. Before any purchase the loop does not run, and the plain id below
        // is used.
        for (int purchase = _purchasePlus5Counter + 1; purchase > 1 && offer.IsNull(); purchase--)
            offer = config.GetFromDictionary<OfferConfig>($"{OfferUid}_{purchase}");

        return offer.IsNull() ? config.GetFromDictionary<OfferConfig>(OfferUid) : offer;
    }

    /// <summary>
    /// Returns the moves configured for that number of attempts, falling back to the closest lower number, then the lowest.
    /// </summary>
    private int EscalatingMovesSetup(int numOfTimesPlayed)
    {
        if (_offerConfig.EscalatingMovesFbLength == 0)
            return DefaultMovesOffered;

        DictIntInt? best = null;
        for (int i = 0; i < _offerConfig.EscalatingMovesFbLength; i++)
        {
            // The order of the table does not matter. With keys 1, 3 and 6 and 4 attempts, 1 is
            // taken first, 3 replaces it as closer, and 6 is refused because it lies above 4. With
            // 0 attempts, 1 stays as the lowest.
            if (_offerConfig.EscalatingMovesFb(i) is { } entry && IsCloser(entry.Key, best?.Key, numOfTimesPlayed))
                best = entry;
        }

        return best?.Value ?? 0;
    }

    /// <summary>
    /// Decides whether a key should replace the best one so far. Keys up to the number played beat
    /// those above it; among the former the larger wins, among the latter the smaller. An equal key
    /// does not replace the earlier one.
    /// </summary>
    private static bool IsCloser(int key, int? best, int played)
    {
        if (best is not { } other)
            return true;

        if (key <= played)
            return other > played || key > other;

        return other > played && key < other;
    }

    protected override void OnCloseButtonClicked()
    {
        // Set even if only a warning follows, because the entrance has been seen by now and should
        // not play at the next showing.
        _skipBanner = true;
        if (NextWarning() is { } next)
        {
            SetContentMode(next, skipOutro: false);
            AudioProxy.PlaySound("GenericButtonTap");
            return;
        }

        base.OnCloseButtonClicked();
        // Prepares the offer anew, past the check for an open modal.
        SetupOfferConfig(_config, updatedConfigs: null);
        _eventDispatcher.HideCoins(0);
        // Reached only when no warning is left. The outcome is the one that Setup received, so
        // listeners know how the level ends.
        _eventDispatcher.TriggerEvent(new MoreMovesCancelledEvent { Outcome = _currentOutcome });
    }

    /// <summary>
    /// Goes from the offer to the second page, then to the third, and leaves out a page with
    /// nothing to name. The stakes are listed anew on each call, so a loss that no longer applies
    /// by then brings up no warning.
    /// </summary>
    private OutOfMovesViewContentMode? NextWarning()
    {
        if (_currentContentMode == OutOfMovesViewContentMode.Gains && _cachedContentData.OnSecondPage.Count > 0)
            return OutOfMovesViewContentMode.SecondModal;

        bool canShowThird = _currentContentMode is OutOfMovesViewContentMode.Gains or OutOfMovesViewContentMode.SecondModal;
        return canShowThird && _cachedContentData.OnThirdPage.Count > 0 ? OutOfMovesViewContentMode.ThirdModal : null;
    }

    private void OnShowAnimCompleted()
    {
        // The board may have been opened before the entrance finished, and the coins have to stay
        // hidden there.
        if (_currentContentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            return;

        _eventDispatcher.ShowCoins(0);
        _eventDispatcher.ShowCoins(1);
    }

    private void OnShowMatch3Board()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        // Has to happen before SetContentMode changes the current page, or the way back would lead
        // to the board again.
        _cachedContentMode = _currentContentMode;
        SetContentMode(OutOfMovesViewContentMode.ShowMatch3Board, skipOutro: false);
    }

    private void OnHideMatch3Board() => SetContentMode(_cachedContentMode, skipOutro: false);

    /// <summary>
    /// All changes of page in an open modal go through here, so that the recorded page, the coins
    /// and the view agree.
    /// </summary>
    private void SetContentMode(OutOfMovesViewContentMode mode, bool skipOutro)
    {
        _currentContentMode = mode;

        // The coins would cover the upper row of the board.
        if (mode == OutOfMovesViewContentMode.ShowMatch3Board)
            _eventDispatcher.HideCoins(0);
        else
            _eventDispatcher.ShowCoins(0);

        View!.UpdateContent(mode, _cachedContentData, skipOutro);
    }

    private void TryToPurchaseMoves()
    {
        if (_offerConfig.PriceFb is not { } price)
            return;

        Transaction transaction = new Transaction()
            .Spend(price.ToAmounts())
            .SetAnalyticsData(CurrencyFlow.IGP.Name, CurrencyFlow.IGP.Moves, _playerManager.CurrentLevel?.LevelUid ?? "")
            .AddTag(TransactionTag.OutOfMoves);
        // Taken while the page is still shown; the analytics event of either result uses it.
        string screen = View!.GetCurrentScreenInfoForDauAnalytics();
        // A refused transaction gives no moves and leads to the store instead.
        if (!_walletManager.TransactionController.TryToMakeTransaction(transaction))
        {
            Analytics.LogEvent(new DauInteractionsEvent(
                DauInteractions.OutOfMoves.CategoryName, screen, DauInteractions.OutOfMoves.Store, 0));
            ShowStore();
            return;
        }

        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.OutOfMoves.CategoryName, screen, DauInteractions.OutOfMoves.ExtraMovesCoins, 0));
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.OutOfMoves);
        // Uses the moves and the price from the same reading of the offer, which config updates do
        // not replace while the modal is visible.
        AddMoves(_movesOffered, _offerConfig.ExtraReward, price, isBought: true);
        _eventDispatcher.HideCoins(View.DelayBeforeWalletHide);
        HideModal();
        _skipBanner = true;
    }

    private void SpendFromInventory(string uid)
    {
        IInventory? inventory = _playerManager.PlayerInventory;
        // Moves are given only if an item is there to be spent. The modal hides either way, and
        // the price stays empty because no coins were paid.
        if (inventory?.HasItem(InventoryItems.ExtraMoves) == true)
        {
            inventory.SpendItem(InventoryItems.ExtraMoves, 1);
            AddMoves(InventoryMovesAddCount, _offerConfig.ExtraReward, price: default, isBought: false);
        }

        HideForPurchase();
    }

    /// <summary>
    /// Only sends an event; the listeners add the moves to the level. A missing extra reward is
    /// passed as an empty string.
    /// </summary>
    private void AddMoves(int moves, string? extraReward, Price price, bool isBought)
    {
        MoreMovesAddedEvent message = _eventDispatcher.GetMessage<MoreMovesAddedEvent>();
        message.Set(moves, extraReward ?? "", price, isBought);
        _eventDispatcher.TriggerEvent(message);
    }

    private void ShowStore()
    {
        // The player comes back to the offer.
        _currentContentMode = OutOfMovesViewContentMode.Gains;
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        // The store replaces this modal for a while, and its closing brings the offer back with
        // the attempt still in the fields.
        store.SetupOnCloseAction(() => ShowModal(ShowMode.Delayed), invokeOnPurchaseFlowFinish: true);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        HideForPurchase();
    }

    /// <summary>
    /// For detours and spent items: the coins go at once, unlike after a purchase, where they stay
    /// for the view's delay.
    /// </summary>
    private void HideForPurchase()
    {
        _eventDispatcher.HideCoins(0);
        HideModal();
        _skipBanner = true;
    }

    private void ShowGacha()
    {
        HideForPurchase();
        var wheel = ModalsBuilder.CreateModalView<OutOfMovesGachaController>(ModalsType.OutOfMovesGacha)!;
        // The callback is set before the wheel is shown, as it is the only way back from there to
        // this modal.
        wheel.SetupOnClosePrizeReceivedAction(CheckForPrizeType);
        wheel.SetupLevel(_level!);
        wheel.ShowModal();
    }

    private void CheckForPrizeType(Prize? prize)
    {
        // True for no prize as well as for one of another kind. The offer then returns, without
        // its entrance.
        if (prize is not { Type: GachaPrizeType.Moves })
        {
            ShowModal(ShowMode.Delayed);
            return;
        }

        // The modal is already hidden since ShowGacha and stays so. A prize of 3 gives 3 moves,
        // regardless of what the offer has, and is then reported a second time as won.
        AddMoves(prize.Value, extraReward: "", price: default, isBought: false);
        MovesWonEvent message = _eventDispatcher.GetMessage<MovesWonEvent>();
        message.Set(prize.Value);
        _eventDispatcher.TriggerEvent(message);
    }
}
