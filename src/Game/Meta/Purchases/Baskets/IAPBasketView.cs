/*
 * Draws one basket as a store card with three exclusive looks, one for each state. Setup fills in
 * the texts that stay the same, and Refresh switches the look; it runs again when the card is
 * enabled, when the countdown expires and before a tap is acted on. Both buttons share one
 * handler, which chooses between buying and claiming by the basket's state. The actual work is
 * left to IAPBasketManager, after which the card asks the store to close.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Time;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>A basket's card in the store: it offers the basket, its reward, or counts down to the next one.</summary>
public sealed class IAPBasketView : ContextedUiBehaviour
{
    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal UiText _totalCoinsText = null!;

    [Authored]
    internal UiText _priceText = null!;

    [Authored]
    internal BasketSummary _summary = null!;

    [Authored]
    internal UiButton _notPurchasedState = null!;

    [Authored]
    internal UiButton _readyToClaim = null!;

    [Authored]
    internal SceneObject _claimed = null!;

    [Authored]
    internal UITimerComponent _timer = null!;

    /// <summary>Shown while days are shortened for testing.</summary>
    [Authored]
    internal SceneObject? _debugHolder;

    private IAPBasketManager _iapBasketManager = null!;
    private IapManager _iapManager = null!;
    private TimeManager _timeManager = null!;
    private IAPBasket? _basket;
    private Action? _closeRequestCallback;

    /// <param name="closeRequestCallback">Closes the store, so that the basket's modal can show.</param>
    public void Setup(IAPBasket basket, Action? closeRequestCallback)
    {
        // Resolves the services that the lines below use, since Setup may come before the card was
        // initialised.
        LazyInit();
        (_basket, _closeRequestCallback) = (basket, closeRequestCallback);
        _title.SetTextId(basket.TitleLocId);
        _totalCoinsText.Text = basket.GetTotalCoins().ToString(CultureInfo.InvariantCulture);
        _summary.Show(basket, _iapManager.GetIapConfig(basket.MarketItemUid));
        // Without product data the price text keeps its earlier content and the rest of the card
        // is still filled.
        if (_iapManager.GetPurchasableItemByConfigId(basket.MarketItemUid) is { } product)
            _priceText.Text = product.LocalizedPriceString;
        else
            QzvDebug.LogError(LogCat.Iap, $"IAP Metadata of {basket.Uid} is missing or it was not loaded yet");

        Refresh();
    }

    public void Refresh()
    {
        // OnEnabled can call this before Setup has supplied a basket, and the timer can call it
        // late.
        if (Destroyed || _basket is not { } basket)
            return;

        basket.RefreshState();
        _notPurchasedState.SceneObject.SetActive(basket.State == BasketState.NotPurchased);
        _readyToClaim.SceneObject.SetActive(basket.State == BasketState.ReadyToClaim);
        _claimed.SetActive(basket.State == BasketState.Claimed);
        _debugHolder?.SetActive(IAPBasket.Debug);
        // Removed on each pass, so repeated refreshes never stack handlers and only a claimed card
        // listens to the timer.
        _timer.TimerExpired -= Refresh;
        if (basket.State != BasketState.Claimed)
            return;

        // The cast drops the fraction and the added second makes up for it: 59.4 seconds left
        // becomes 60. Expiring before midnight would make Refresh find the basket still claimed.
        _timer.SetupTime(_timeManager, (long)basket.GetRemainingTime() + 1);
        _timer.TimerExpired += Refresh;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _iapBasketManager = context.Resolve<IAPBasketManager>();
        _iapManager = context.Resolve<IapManager>();
        _timeManager = context.Resolve<TimeManager>();
        _notPurchasedState.ReplaceOnClick(ActionButtonHandler);
        _readyToClaim.ReplaceOnClick(ActionButtonHandler);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    private void ActionButtonHandler()
    {
        // Midnight may have passed since the card was shown.
        BasketState? shown = _basket?.State;
        Refresh();
        // The refresh has just redrawn the card with another state, so the tap was meant for
        // something no longer offered. It is dropped, and the player can tap the new button.
        if (_basket?.State != shown)
            return;

        switch (shown)
        {
            case BasketState.NotPurchased:
                PurchasePath.Append("store");
                _iapBasketManager.BuyBasket(_basket!, showStoreOnHide: true, ShowMode.Delayed);
                break;
            case BasketState.ReadyToClaim:
                _iapBasketManager.ClaimBasket(_basket!, onClose: null);
                break;
            // Covers a claimed basket and a card without one; neither closes the store.
            default:
                return;
        }

        // Runs after the modal was requested with a delayed show mode, so closing the store makes
        // room for it.
        _closeRequestCallback?.Invoke();
    }
}
