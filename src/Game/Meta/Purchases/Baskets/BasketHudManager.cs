/*
 * Matches the HUD's side buttons to the baskets that have been bought. Init resolves the managers
 * and subscribes to granted products; Refresh, called from outside or after a grant, updates the
 * baskets and then adds or removes buttons. _activeHudItems maps a basket to its button and so
 * prevents duplicates.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Keeps a side button for each basket that runs.</summary>
public sealed class BasketHudManager : CustomHudManager
{
    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal SceneObject _hudItemTemplate = null!;

    private readonly Dictionary<IAPBasket, IAPBasketHud> _activeHudItems = [];
    private IContext _context = null!;
    private IAPBasketManager? _iapBasketManager;
    private IapManager? _iapManager;

    public override void Init(IContext context)
    {
        _context = context;
        _iapBasketManager = context.Resolve<IAPBasketManager>();
        _iapManager = context.Resolve<IapManager>();
        // Removing first keeps a repeated Init from subscribing twice, and does nothing the first
        // time.
        _iapManager.ProductGranted -= OnProductGranted;
        _iapManager.ProductGranted += OnProductGranted;
    }

    public override void Refresh()
    {
        // Before Init there are no baskets to read.
        if (_iapBasketManager is null)
            return;

        // The loop decides by State, so the baskets are brought up to date first.
        _iapBasketManager.RefreshAll();
        foreach (IAPBasket basket in _iapBasketManager.GetBaskets())
        {
            // ReadyToClaim and Claimed both keep the button; only a return to NotPurchased removes
            // it.
            if (basket.State != BasketState.NotPurchased)
                EnsureButton(basket);
            else if (_activeHudItems.Remove(basket, out IAPBasketHud? button))
                button.SceneObject.Destroy();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise the event would keep calling Refresh on a destroyed HUD.
        _iapManager?.ProductGranted -= OnProductGranted;
        _activeHudItems.Clear();
    }

    private void EnsureButton(IAPBasket basket)
    {
        if (_activeHudItems.ContainsKey(basket))
            return;

        SceneObject item = Templates.Copy(_hudItemTemplate, _root, active: true);
        item.Name = "BasketHud: " + basket.Uid;
        IAPBasketHud button = _activeHudItems[basket] = item.Get<IAPBasketHud>()!;
        button.Init(_context);
        button.Setup(basket);
    }

    /// <summary>A basket can be bought while the HUD stays on the screen.</summary>
    private void OnProductGranted(IAPStoreMarketItemConfig product) => Refresh();
}
