/*
 * Handles the modal's offers. BuyLives pays from the wallet and turns to OpenStore if that fails,
 * and WatchAd gives a life once the video was watched. AskTeam, OpenStore and LeaveForPurchase
 * lead away from the modal: each first has MakeReturn pack up the level and the callbacks, then
 * hides the modal, and the packed action brings it back later.
 */
using System.Globalization;
using Tilewind.App.Audio;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

// The ways back to play: coins, a video, the team, and the store for more coins.
public sealed partial class NoMoreLivesController
{
    internal const string FreeLifePlacement = "free_life";

    /// <summary>Ends a purchase that began at a banner of this modal.</summary>
    private Action? _returnFromPurchase;

    private void BuyLives()
    {
        int maxLives = _livesManager.MaxLives;
        string item = maxLives.ToString(CultureInfo.InvariantCulture);
        Transaction purchase = new Transaction()
            .Spend(_offerPrice)
            .SetAnalyticsData("in_game_purchase", "lives", item)
            .AddTag(TransactionTag.NoMoreLives);
        // The attempt is also the check of the balance; no life is added unless it succeeds.
        if (!_walletManager.TransactionController.TryToMakeTransaction(purchase))
        {
            OpenStore();
            return;
        }

        AudioProxy.PlaySound("EnablingPowerup");
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.NoMoreLives);
        // Adds the full maximum, not just the missing lives: with a maximum of 5, Count is 5 even
        // if some are left.
        _livesManager.AddLife(new LivesData
        {
            Count = maxLives,
            IsIgnoreCap = true,
            Category = "in_game_purchase",
            Family = "lives",
            Item = item,
        });
    }

    private void WatchAd() =>
        _videoAdManager.TryToPlayVideoAd(FreeLifePlacement, FreeLifePlacement, OnAdWatched, () => View!.RefreshAd());

    private void OnAdWatched()
    {
        AudioProxy.PlaySound("EnablingPowerup");
        // Has to precede HideModal, because hiding runs the success callback only if the player
        // can play by then.
        _livesManager.AddLife(new LivesData { Category = "ads", Family = FreeLifePlacement, Item = "1" });
        View!.RefreshAd();
        HideModal();
    }

    private void AskTeam()
    {
        // Must come before HideModal, which would otherwise run the callbacks now instead of after
        // the return.
        Action comeBack = MakeReturn(ShowLater);
        _socialManager.ShowSocialModal(comeBack, fromTeamEvent: false);
        HideModal();
    }

    private void OpenStore()
    {
        Action comeBack = MakeReturn(ShowLater);
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(comeBack, false);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        HideModal();
    }

    private void LeaveForPurchase()
    {
        _returnFromPurchase = MakeReturn(ShowIfNeeded);
        HideModal();
    }

    private void EndPurchase()
    {
        Action? comeBack = _returnFromPurchase;
        // Cleared before the call, so a repeated end does nothing and the action is free to start
        // another purchase.
        _returnFromPurchase = null;
        comeBack?.Invoke();
    }

    private void ShowLater() => ShowModal(ShowMode.Delayed);

    private void ShowIfNeeded()
    {
        // If the purchase brought lives, the callbacks run at once and the modal isn't shown
        // again.
        if (_livesManager.CanPlayLevel)
            RunCallbacks();
        else
            ShowModal(ShowMode.Immediate);
    }

    /// <summary>Takes the callbacks along, so that they run when the modal hides after its return.</summary>
    private Action MakeReturn(Action show)
    {
        // Copied to locals, so a later Setup for another level can't alter what this return
        // restores.
        var (sourceLevelUid, levelState, onSuccess, onHide) = (_sourceLevelUid, _levelState, _onSuccess, _onHide);
        (_onSuccess, _onHide) = (null, null);
        return () =>
        {
            // Puts the callbacks back before show, since ShowIfNeeded may run them immediately.
            Setup(sourceLevelUid, levelState, onSuccess, onHide);
            show();
        };
    }
}
