using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Boosters;
using Tilewind.Meta.PrizeWheel.GiftCards;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>
/// The bonus spin after a purchase. A spin that was not made is offered again on another day, and after a restart.
/// </summary>
/// <remarks>The claim modal may still present one spin's prize when the next spin shows, so each spin keeps its own.</remarks>
public sealed class StoreGachaController : QueuedModalsController<IStoreGachaViewPresenter, StoreGachaController.Spin>
{
    private GachaManager _gachaManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IModalsManager _modalsManager = null!;

    /// <param name="iapUid">The product that earned the spin; empty if it was bought earlier.</param>
    /// <param name="onClose">Continues the purchase flow. Runs once, however the spin ends.</param>
    /// <param name="showMode">Whether the wheel waits for other modals.</param>
    public void Show(string iapUid, Action? onClose, ShowMode showMode)
    {
        // The store that the purchase flow returns to must be dropped together with the wheel.
        if (_modalsManager.IsHidingAll)
            onClose?.Invoke();
        else
            Enqueue(new Spin(iapUid, onClose), showMode, playHaptic: true);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _gachaManager = context.Resolve<GachaManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _modalsManager = context.Resolve<IModalsManager>();
    }

    protected override void OnShow()
    {
        UnsubscribeFromView();
        View!.PrizeDrawn += GrantPrize;
        View.PrizeToClaimRolled += ShowClaimModal;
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
        if (Current!.IsPresented)
            return;

        // A wheel that closes in mid-spin still owes the player the question of a gift card.
        if (Current.Prize is { IsGiftCard: true } card)
            ShowGiftCard(Current, card);
        else
            ClaimPrize(Current);
    }

    protected override void OnDropped(Spin showing, ShowMode showMode) => EndDropped(() => showing.OnClose?.Invoke());

    private void UnsubscribeFromView()
    {
        View?.PrizeDrawn -= GrantPrize;
        View?.PrizeToClaimRolled -= ShowClaimModal;
    }

    private void GrantPrize(Prize prize)
    {
        Current!.Prize = prize;
        _gachaManager.GrantPrize(prize, CurrencyFlow.Wheel.IAP, Current.IapUid, TransactionTag.GachaSpin);
    }

    private void ShowClaimModal(Prize prize)
    {
        Spin spin = Current!;
        spin.IsPresented = true;
        if (prize.IsGiftCard)
            ShowGiftCard(spin, prize);
        else
            ShowPrize(spin, prize);

        Hide();
    }

    private void ShowGiftCard(Spin spin, Prize prize)
    {
        BuddyGiftCardController.Log(DauInteractions.BuddyGiftCard.Rolled);
        ModalsBuilder.CreateModalView<BuddyGiftCardController>(ModalsType.BuddyGiftCard)!
            .ShowToSend(prize, () => ShowPrize(spin, prize.WithoutGiftCard()), ShowMode.Immediate);
    }

    private void ShowPrize(Spin spin, Prize prize)
    {
        var claim = ModalsBuilder.CreateModalView<GachaClaimModalController>(ModalsType.GachaClaim)!;
        claim.SetupAndShow(prize, GachaType.FreeSpin, onClose: Claim, onDropped: () => EndDropped(Claim));

        void Claim() => ClaimPrize(spin);
    }

    /// <summary>Flies the prize, if one was drawn, and hands control back to the purchase flow.</summary>
    private void ClaimPrize(Spin spin)
    {
        _gachaManager.ClaimPrize(spin.Prize, CurrencyFlow.Wheel.IAP, spin.IapUid, TransactionTag.GachaSpin);
        if (spin.Prize is { Type: GachaPrizeType.Booster } booster)
        {
            BoosterBoughtEvent message = _eventDispatcher.GetMessage<BoosterBoughtEvent>();
            message.Set(booster.TypeData);
            message.isEnalbedAutoActivateBoosterMode = false;
            _eventDispatcher.TriggerEventNextFrame(message);
        }

        spin.OnClose?.Invoke();
    }

    /// <summary>Ends a spin that a link or a tab has dropped, without the store that the purchase flow returns to.</summary>
    private void EndDropped(Action end)
    {
        // Without its view, it was not the player who left, and the flow goes on.
        if (!IsReady())
        {
            end();
            return;
        }

        List<IController> opened = [];
        _modalsManager.ModalPushed += Note;
        end();

        // What they open when they close is dropped too.
        for (int index = 0; index < opened.Count; index++)
            Close(opened[index]);

        _modalsManager.ModalPushed -= Note;

        void Note(IController modal)
        {
            // The link may have opened the same modal, and that one stays.
            if (!_modalsManager.IsShowingModal(modal.GetType(), includingQueue: true))
                opened.Add(modal);
        }

        void Close(IController modal)
        {
            if (_modalsManager.CurrentActiveModal != modal)
            {
                _modalsManager.HideModal(modal);
                return;
            }

            // With nothing else open, it shows already, and would be seen fading.
            modal.Hide();
            (modal.GetView as ModalsViewPresenter)?.FinishAnimation();
        }
    }

    public sealed class Spin(string iapUid, Action? onClose)
    {
        internal string IapUid { get; } = iapUid;

        internal Action? OnClose { get; } = onClose;

        /// <summary>The prize that was drawn and booked; null before the draw.</summary>
        internal Prize? Prize { get; set; }

        /// <summary>True once the claim modal has taken over, or will after the gift card.</summary>
        internal bool IsPresented { get; set; }
    }
}
