using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>The wheel of a level that has run out of moves. It comes back after every prize but moves, which end it.</summary>
public sealed class OutOfMovesGachaController : BaseModalsController<IOutOfMovesGachaViewPresenter>
{
    private GachaManager _gachaManager = null!;
    private Action<Prize?>? _closePrizeReceivedAction;
    private ILevel? _level;

    /// <summary>The prize of the last spin of this showing.</summary>
    private Prize? _prize;

    /// <summary>The prize that was granted, until it flies or the claim modal takes it.</summary>
    private Prize? _unclaimedPrize;

    private string _analyticsFamily = "";

    private string LevelUid => _level?.LevelUid ?? "";

    /// <summary>Runs once: with the moves that were won, or with a blank or null when the player closes the wheel.</summary>
    public void SetupOnClosePrizeReceivedAction(Action<Prize?>? closePrizeReceivedAction) =>
        _closePrizeReceivedAction = closePrizeReceivedAction;

    public void SetupLevel(ILevel level) => _level = level;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _gachaManager = context.Resolve<GachaManager>();
    }

    protected override void OnShow()
    {
        PurchasePath.Start("out_of_moves_gacha");
        UnsubscribeFromView();
        View!.PrizeDrawn += GrantPrize;
        View.PrizeToClaimRolled += ShowClaimModal;
        View.IAPStoreRequested += ShowStore;
        _prize = null;
        View.Setup(LevelUid);
        base.OnShow();
    }

    protected override void OnHide()
    {
        UnsubscribeFromView();
        base.OnHide();

        // A change of screen can close the wheel in mid-spin.
        Claim(TakeUnclaimedPrize());
    }

    protected override void OnCloseButtonClicked()
    {
        base.OnCloseButtonClicked();
        HandOver(_prize);
    }

    private void UnsubscribeFromView()
    {
        View?.PrizeDrawn -= GrantPrize;
        View?.PrizeToClaimRolled -= ShowClaimModal;
        View?.IAPStoreRequested -= ShowStore;
    }

    private void GrantPrize(Prize prize, bool paid)
    {
        _prize = _unclaimedPrize = prize.WithoutGiftCard();
        _analyticsFamily = paid ? CurrencyFlow.Wheel.OOM_Paid : CurrencyFlow.Wheel.OOM_Free;
        _gachaManager.GrantPrize(_prize, _analyticsFamily, LevelUid, TransactionTag.GachaSpin_OutOfMoves);
    }

    private Prize? TakeUnclaimedPrize()
    {
        (Prize? prize, _unclaimedPrize) = (_unclaimedPrize, null);
        return prize;
    }

    private void Claim(Prize? prize) =>
        _gachaManager.ClaimPrize(prize, _analyticsFamily, LevelUid, TransactionTag.GachaSpin_OutOfMoves);

    private void ShowClaimModal(Prize rolled)
    {
        Prize prize = TakeUnclaimedPrize() ?? rolled;
        if (prize.Type == GachaPrizeType.NoPrize)
        {
            Claim(prize);
            return;
        }

        Hide();
        var claim = ModalsBuilder.CreateModalView<GachaClaimModalController>(ModalsType.GachaClaim)!;
        claim.SetupAndShow(prize, GachaType.OutOfMoves, onClose: () => ClaimPrize(prize), onDropped: () => Claim(prize));
    }

    private void ClaimPrize(Prize prize)
    {
        Claim(prize);
        if (prize.Type == GachaPrizeType.Moves)
            HandOver(prize);
        else
            ShowModal();
    }

    private void HandOver(Prize? prize)
    {
        (Action<Prize?>? receiver, _closePrizeReceivedAction) = (_closePrizeReceivedAction, null);
        receiver?.Invoke(prize);
    }

    private void ShowStore()
    {
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(() => ShowModal(ShowMode.Delayed), invokeOnPurchaseFlowFinish: true);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        Hide();
    }
}
