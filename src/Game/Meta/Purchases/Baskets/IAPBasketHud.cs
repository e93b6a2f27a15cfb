/*
 * Shows a side button for one basket while its reward is claimable and the player is on a suitable
 * screen. Setup supplies the basket, and every decision goes through GetState, which refreshes the
 * basket first so that a day change is noticed. Pressing the button claims through
 * IAPBasketManager, whose BasketClaimed event then leads back to a visibility check.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>The side button of a bought basket. It shows while the day's reward waits, and claims it.</summary>
public sealed class IAPBasketHud : GenericHudComponent
{
    [Authored]
    internal SceneObject _collectButtonHolder = null!;

    [Authored]
    internal AsyncLoadableImage _basketImage = null!;

    private IAPBasketManager _iapBasketManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IAPBasket? _iapBasket;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus? Notifier => null;

    protected override bool ShouldShowTimer { get; set; }

    protected override bool ShouldShowDebugButton => false;

    /// <summary>
    /// The "or" belongs to the screen pattern, so ReadyToClaim is required on both screens.
    /// </summary>
    protected override bool ShouldBeShown =>
        GetState() == BasketState.ReadyToClaim && GetCurrentScreenType() is ScreenType.EpisodeScreen or ScreenType.SideMapScreen;

    protected override InterruptionData InterruptionButtonAction => new() { Action = ButtonAction };

    public void Setup(IAPBasket basket)
    {
        _iapBasket = basket;
        RefreshVisibility();
    }

    protected override void OnInit(IContext context)
    {
        _iapBasketManager = context.Resolve<IAPBasketManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
    }

    protected override void OnShow()
    {
        BasketState state = GetState();
        ShouldShowTimer = state == BasketState.Claimed;
        _collectButtonHolder.SetActive(state == BasketState.ReadyToClaim);
        // Needs a basket, so Setup must have run before this is called.
        _basketImage.Show(_iapBasket!.SkinName);
    }

    protected override void OnHide()
    {
    }

    protected override TimeSpan GetRemainingTime(string? argument) => TimeSpan.FromSeconds(_iapBasket?.GetRemainingTime() ?? 0);

    protected override void ButtonAction()
    {
        // The state is derived again on the press, so a button whose reward has lapsed since it
        // was drawn opens the store instead of claiming.
        if (GetState() != BasketState.ReadyToClaim)
        {
            _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!
                .Show(StoreCategory.Featured, ShowMode.Delayed);
            return;
        }

        PurchasePath.Start("hud");
        _iapBasketManager.ClaimBasket(_iapBasket!, onClose: null);
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        _iapBasketManager.BasketClaimed += OnBasketClaimed;
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        _iapBasketManager.BasketClaimed -= OnBasketClaimed;
    }

    /// <summary>
    /// Before Setup there is no basket, which counts as NotPurchased and keeps the button hidden.
    /// </summary>
    private BasketState GetState()
    {
        _iapBasket?.RefreshState();
        return _iapBasket?.State ?? BasketState.NotPurchased;
    }

    private void OnBasketClaimed(IAPBasket basket)
    {
        // The event is raised for any basket. The comparison is by reference, so Setup needs the
        // very instance that the manager holds.
        if (basket == _iapBasket)
            RefreshVisibility();
    }
}
