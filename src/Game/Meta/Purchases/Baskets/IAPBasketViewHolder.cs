/*
 * Links a store entry to the basket with the same uid. SetStoreItem keeps the uid, makes sure the
 * manager is resolved and then fills the card through Refresh. The store's close action arrives
 * separately and is handed to the card wrapped in a callback.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Makes a basket's card an entry of the store. The entry's uid is the basket's.</summary>
public sealed class IAPBasketViewHolder : ContextedUiBehaviour, IStoreItemView, IClosableStoreAction
{
    [Authored]
    internal IAPBasketView _iapBasketView = null!;

    private IAPBasketManager _iapBasketManager = null!;
    private Action? _closeStoreAction;
    private string _uid = "";

    /// <summary>Never raised: the card buys and claims by itself.</summary>
    public event Action<StoreItem?>? OnClick
    {
        add { }
        remove { }
    }

    public void SetStoreItem(StoreItem item)
    {
        _uid = item.Uid;
        LazyInit();
        Refresh();
    }

    public void SetupStoreCloseAction(Action closeStoreAction) => _closeStoreAction = closeStoreAction;

    protected override void InitWithContextInternal(IContext context) => _iapBasketManager = context.Resolve<IAPBasketManager>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The card may still hold the callback made in Refresh, which does nothing once this is
        // null.
        _closeStoreAction = null;
    }

    private void Refresh()
    {
        if (_uid.Length == 0)
            return;

        _iapBasketManager.RefreshAll();
        IReadOnlyList<IAPBasket> baskets = _iapBasketManager.GetBaskets();
        if (baskets.Count == 0)
        {
            QzvDebug.LogError(LogCat.Iap, "Baskets are missing");
            // With no baskets at all the entry is hidden, whereas an unknown uid is only logged
            // and leaves the card as it was.
            SceneObject.SetActive(false);
        }
        else if (baskets.FirstOrDefault(basket => basket.Uid == _uid) is { } shown)
        {
            // The lambda reads the field when it is called, so the close action may be set after
            // the item.
            _iapBasketView.Setup(shown, () => _closeStoreAction?.Invoke());
        }
        else
        {
            QzvDebug.LogError(LogCat.Iap, $"Couldn't find basket with uid: {_uid}, check BasketConfig");
        }
    }
}
