using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Boosters;
using Tilewind.Meta.PrizeWheel.GiftCards;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>
/// The bonus spin after a purchase. Its close action continues the purchase flow, and runs once however it ends. A spin that
/// was not made is offered again on another day, and after a restart.
/// </summary>
public sealed class StoreGachaController : BaseModalsController<IStoreGachaViewPresenter>
{
    private GachaManager _gachaManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private Prize? _prize;
    private Action? _closeAction;
    private string _iapUid = "";

    /// <summary>The claim modal has taken over, or will after the gift card.</summary>
    private bool _claimModalShown;

    public void SetupIapUid(string iapUid) => _iapUid = iapUid;

    public void SetupOnCloseAction(Action? closeAction) => _closeAction = closeAction;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _gachaManager = context.Resolve<GachaManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    protected override void OnShow()
    {
        UnsubscribeFromView();
        View!.PrizeDrawn += GrantPrize;
        View.PrizeToClaimRolled += ShowClaimModal;
        (_prize, _claimModalShown) = (null, false);
        _gachaManager.NoteBonusSpinOffered();
        base.OnShow();
    }

    protected override void OnHide()
    {
        UnsubscribeFromView();
        base.OnHide();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        if (!_claimModalShown)
            ClaimPrize();
    }

    private void UnsubscribeFromView()
    {
        View?.PrizeDrawn -= GrantPrize;
        View?.PrizeToClaimRolled -= ShowClaimModal;
    }

    private void GrantPrize(Prize prize)
    {
        _prize = prize;
        _gachaManager.GrantPrize(prize, CurrencyFlow.Wheel.IAP, _iapUid, TransactionTag.GachaSpin);
    }

    private void ShowClaimModal(Prize prize)
    {
        _claimModalShown = true;
        if (prize.IsGiftCard)
            ShowGiftCard(prize);
        else
            ShowGachaClaimModalWithPrize(prize);

        Hide();
    }

    private void ShowGiftCard(Prize prize)
    {
        BuddyGiftCardController.Log(DauInteractions.BuddyGiftCard.Rolled);
        var card = ModalsBuilder.CreateModalView<BuddyGiftCardController>(ModalsType.BuddyGiftCard)!;
        card.SetupInSendMode(prize, () => ShowGachaClaimModalWithPrize(prize.WithoutGiftCard()));
        card.ShowModal();
    }

    private void ShowGachaClaimModalWithPrize(Prize prize)
    {
        var claim = ModalsBuilder.CreateModalView<GachaClaimModalController>(ModalsType.GachaClaim)!;
        claim.SetupAndShow(prize, GachaType.FreeSpin, onClose: ClaimPrize, onDropped: ClaimPrize);
    }

    /// <summary>Flies the prize, if one was drawn, and hands control back to the purchase flow.</summary>
    private void ClaimPrize()
    {
        (Prize? prize, Action? closeAction) = (_prize, _closeAction);
        (_prize, _closeAction) = (null, null);
        _gachaManager.ClaimPrize(prize, CurrencyFlow.Wheel.IAP, _iapUid, TransactionTag.GachaSpin);
        if (prize is { Type: GachaPrizeType.Booster })
        {
            BoosterBoughtEvent message = _eventDispatcher.GetMessage<BoosterBoughtEvent>();
            message.Set(prize.TypeData);
            message.isEnalbedAutoActivateBoosterMode = false;
            _eventDispatcher.TriggerEventNextFrame(message);
        }

        closeAction?.Invoke();
    }
}
