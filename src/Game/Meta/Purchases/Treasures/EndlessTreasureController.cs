/*
 * Runs the modal in which a chain's items are taken in order. Setup must supply the uid and the
 * chain before the modal is shown; OnShow then listens for claims and draws the cards from the
 * next item on. A claim leads to TakeFree, which grants the reward itself, or to Buy, which leaves
 * the granting to the purchase flow. Afterwards the next item slides in, or the modal stays closed
 * if the chain is finished.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>Lets the player take the current item of a chain: plain amounts, a chest or a product.</summary>
public sealed class EndlessTreasureController : BaseModalsController<IEndlessTreasureViewPresenter>
{
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IPlayerManager _playerManager = null!;
    private EndlessTreasureManager _endlessTreasureManager = null!;
    private IapPurchaseProcessor _iapPurchaseProcessor = null!;
    private PromotionManager _promotionManager = null!;
    private IReadOnlyList<EndlessTreasure> _endlessTreasures = [];
    private string _endlessTreasureUid = "";
    /// <summary>
    /// Asks the next refresh to include the item just taken, so that the view can move it out.
    /// OnHide clears it, so it has to be set after hiding and before showing.
    /// </summary>
    private bool _switching;
    /// <summary>
    /// Blocks claims while the amounts of a free item are being animated. OnHide clears it too, so
    /// closing the modal early does not leave it blocked.
    /// </summary>
    private bool _onModalCurrencyAnimationInProgress;

    public void Setup(string treasureUid, IReadOnlyList<EndlessTreasure> chain) =>
        (_endlessTreasureUid, _endlessTreasures) = (treasureUid, chain);

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _endlessTreasureManager = context.Resolve<EndlessTreasureManager>();
        _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
        _promotionManager = context.Resolve<PromotionManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removing the handler first leaves a single subscription if the modal is shown
        // repeatedly; two would handle one click twice.
        View!.Claimed -= ClaimHandler;
        View.Claimed += ClaimHandler;
        RefreshTreasures(fullRefresh: true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        View?.Claimed -= ClaimHandler;
        _switching = _onModalCurrencyAnimationInProgress = false;
    }

    private RewardViewOverride? ChestOf(EndlessTreasure item) =>
        item.VisualType == VisualType.None ? null : View!.TreasureVisualConfig.GetViewOverride(item.VisualType);

    /// <summary>
    /// Picks the items to show by the number already taken. With 2 taken, the range starts at index
    /// 2, or at index 1 while switching, when it holds one item more. Near the end of the chain,
    /// Take simply returns fewer items.
    /// </summary>
    private void RefreshTreasures(bool fullRefresh)
    {
        int taken = _endlessTreasureManager.CountTaken(_endlessTreasureUid);
        // With nothing taken there is no earlier item to move out, and taken - 1 would be an
        // invalid start of the range.
        bool switching = _switching && taken > 0;
        Range shown = (switching ? taken - 1 : taken)..(taken + EndlessTreasureViewPresenter.NumberOfTreasuresAtATime);
        View!.Setup([.. _endlessTreasures.Take(shown)], switching, fullRefresh);
    }

    private void ClaimHandler(EndlessTreasure item)
    {
        if (_onModalCurrencyAnimationInProgress)
            return;

        // A new week has begun the chain again behind the modal.
        if (_endlessTreasureManager.GetCurrentEndlessTreasureItem(_endlessTreasureUid)?.Uid != item.Uid)
        {
            RefreshTreasures(fullRefresh: true);
            return;
        }

        if (item.Reward is { } reward)
            TakeFree(item, reward);
        else if (item.ProductData is { } product)
            Buy(item, product);
        else
            QzvDebug.LogError(LogCat.Iap, "Couldn't purchase product for endless treasure " + item.Uid);
    }

    private void TakeFree(EndlessTreasure item, Dictionary<string, int> reward)
    {
        // Progress moves first, so the CanBeShown checks below already count this item as taken.
        // The player is marked dirty only after both progress and wallet have changed.
        _endlessTreasureManager.RegisterAsPurchased(item);
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .SetAnalyticsData(CurrencyFlow.EndlessTreasure.Name, _endlessTreasureUid, item.Uid)
            .AddTag(TransactionTag.EndlessTreasure)
            .Earn(reward));
        _playerManager.MarkDirty(force: true);

        // The last item ends the offer, and its button must not open an empty chain.
        if (!_endlessTreasureManager.CanBeShown(_endlessTreasureUid))
            _promotionManager.Refresh();

        if (item.VisualType != VisualType.None)
        {
            // The reward modal takes over from here, and its callback brings this one back.
            OpenChest(item, reward);
            return;
        }

        // Set before the animation starts: if the callback ran at once, setting the flag
        // afterwards would leave claims blocked.
        _onModalCurrencyAnimationInProgress = _switching = true;
        View!.UpdateCurrencyInstances();
        _uiWalletManager.VisualizeAllTransactionsWithTag(
            TransactionTag.EndlessTreasure, animCallback: () => _onModalCurrencyAnimationInProgress = false);
        if (_endlessTreasureManager.CanBeShown(_endlessTreasureUid))
            RefreshTreasures(fullRefresh: false);
        else
            HideModal();
    }

    /// <summary>
    /// Only presents the reward, which TakeFree has already put into the wallet. When the reward
    /// modal is done, its callback animates the amounts and shows the next item.
    /// </summary>
    private void OpenChest(EndlessTreasure item, Dictionary<string, int> reward)
    {
        var viewModel = new CurrenciesRewardViewModel
        {
            RewardDict = reward,
            TitleText = EndlessTreasure.RewardTitle,
            SubtitleText = EndlessTreasure.RewardSubtitle,
            SubtitleTextActiveState = true,
            RewardViewOverride = ChestOf(item),
        };
        var modal = ModalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(viewModel, skipped =>
        {
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.EndlessTreasure, skipped);
            ShowNextItem();
        });
        modal.ShowModal(ShowMode.Delayed);
        HideModal();
    }

    /// <summary>
    /// Does not move the progress itself: EndlessTreasureManager does so when IapManager reports
    /// the product as granted. On failure the modal returns with the same item.
    /// </summary>
    private void Buy(EndlessTreasure item, ProductData product)
    {
        // The modal hides first, because a purchase that fails at once shows it again.
        HideModal();
        _iapPurchaseProcessor.Purchase(product.ID, new IapPurchaseParams
        {
            PurchaseSource = CurrencyFlow.EndlessTreasure.Name,
            TransactionTag = TransactionTag.EndlessTreasure,
            ShowGacha = false,
            ShowGenericRewardScreen = item.VisualType != VisualType.None,
            RewardViewOverride = ChestOf(item),
            FlowCompletedCallback = ShowNextItem,
            FlowFailedCallback = () =>
            {
                QzvDebug.LogWarning(LogCat.Iap, $"Couldn't purchase product {product.ID} for endless treasure {item.Uid}");
                ShowModal(ShowMode.Delayed);
            },
        });
    }

    private void ShowNextItem()
    {
        if (!_endlessTreasureManager.CanBeShown(_endlessTreasureUid))
            return;

        // The modal was hidden before this, which cleared the flag; OnShow's refresh needs it to
        // slide the taken item out.
        _switching = true;
        ShowModal(ShowMode.Delayed);
    }
}
