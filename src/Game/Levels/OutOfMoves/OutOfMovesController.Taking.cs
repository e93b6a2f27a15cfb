/*
 * Gives the player more moves for coins, for an owned item or as a prize from the wheel. All these
 * ways end in AddMoves, which only announces the moves with an event and leaves the level to
 * whoever listens. If the coins do not suffice, the store opens, and the offer returns when it
 * closes. A spin that wins no moves leads back to the offer as well.
 */
using FBConfig;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

// How the player comes to more moves.
public sealed partial class OutOfMovesController
{
    /// <summary>What an owned item gives, however many the offer has.</summary>
    private const int InventoryMovesAddCount = 5;

    private void TryToPurchaseMoves()
    {
        // An offer without a price cannot be bought, so the tap has no effect.
        if (_offerConfig.PriceFb is not { } price)
            return;

        Transaction transaction = new Transaction()
            .Spend(price.ToAmounts())
            .SetAnalyticsData("in_game_purchase", "plus_5_moves", _playerManager.CurrentLevel?.LevelUid ?? "")
            .AddTag(TransactionTag.OutOfMoves);
        // Read before the modal hides, so both analytics events below can name the page on which
        // the player tapped.
        string screen = View!.GetCurrentScreenInfoForDauAnalytics();
        if (!_walletManager.TransactionController.TryToMakeTransaction(transaction))
        {
            Analytics.LogEvent(new DauInteractionsEvent("oom", screen, "store", 0));
            ShowStore();
            return;
        }

        Analytics.LogEvent(new DauInteractionsEvent("oom", screen, "extra_moves_coins", 0));
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.OutOfMoves);
        // Only this way passes a price and isBought as true, which lets listeners tell purchases
        // from items and prizes.
        AddMoves(_movesOffered, _offerConfig.ExtraReward, price, isBought: true);
        _eventDispatcher.HideCoins(View.DelayBeforeWalletHide);
        HideModal();
        _skipBanner = true;
    }

    private void SpendFromInventory(string uid)
    {
        IInventory? inventory = _playerManager.PlayerInventory;
        // The item is checked before it is spent, and moves are given only if one was there. The
        // modal hides in either case.
        if (inventory?.HasItem(InventoryItems.ExtraMoves) == true)
        {
            inventory.SpendItem(InventoryItems.ExtraMoves, 1);
            AddMoves(InventoryMovesAddCount, _offerConfig.ExtraReward, price: default, isBought: false);
        }

        HideForPurchase();
    }

    private void AddMoves(int moves, string? extraReward, Price price, bool isBought)
    {
        MoreMovesAddedEvent message = _eventDispatcher.GetMessage<MoreMovesAddedEvent>();
        // An offer without an extra reward has null here; listeners get an empty string instead.
        message.Set(moves, extraReward ?? "", price, isBought);
        _eventDispatcher.TriggerEvent(message);
    }

    private void ShowStore()
    {
        // The player comes back to the offer.
        _currentContentMode = OutOfMovesViewContentMode.Gains;
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        // Brings this modal back after the store. Its fields keep the attempt, so it needs no new
        // setup.
        store.SetupOnCloseAction(() => ShowModal(ShowMode.Delayed), invokeOnPurchaseFlowFinish: true);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        HideForPurchase();
        _skipBanner = true;
    }

    private void HideForPurchase()
    {
        _eventDispatcher.HideCoins(0);
        HideModal();
    }

    private void ShowGacha()
    {
        // Makes way for the wheel first. CheckForPrizeType decides later whether the offer comes
        // back.
        HideForPurchase();
        var wheel = ModalsBuilder.CreateModalView<OutOfMovesGachaController>(ModalsType.OutOfMovesGacha)!;
        wheel.SetupOnClosePrizeReceivedAction(CheckForPrizeType);
        wheel.SetupLevel(_level!);
        wheel.ShowModal();
        _skipBanner = true;
    }

    private void CheckForPrizeType(Prize? prize)
    {
        // Matches both a null prize and one of another type, and offers the moves again.
        if (prize is not { Type: GachaPrizeType.Moves })
        {
            ShowModal(ShowMode.Delayed);
            return;
        }

        AddMoves(prize.Value, extraReward: "", price: default, isBought: false);
        // Sent in addition to the event from AddMoves: a prize of 3 adds 3 moves there and is
        // reported as a win of 3 here.
        MovesWonEvent message = _eventDispatcher.GetMessage<MovesWonEvent>();
        message.Set(prize.Value);
        _eventDispatcher.TriggerEvent(message);
    }
}
