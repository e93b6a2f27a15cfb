/*
 * Adapts AppStore to the interface the game uses for purchases. Initialize configures the store
 * and registers this object as its listener, and the store's answers are passed on as events. A
 * purchase is refused until the store has reported that it is initialised. Its result comes
 * through the processed or failed event, not from InitiatePurchase, and a processed purchase
 * remains pending until ConfirmPendingPurchase is called.
 */
using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Platform;
using Tilewind.Meta.Purchases.Views;

namespace Tilewind.Meta.Purchases;

/// <summary>Connects the game to the <see cref="AppStore"/> of this machine.</summary>
public sealed class EngineIAPImplementation : IAPImplementation, IStoreListener
{
    public const string PendingPurchasesFile = "StorePurchases.json";

    private readonly AppStore _store = AppStore.Current;
    private bool _initialized;

    public event Action<IReadOnlyList<StoreProduct>>? OnInitializedEvent;

    public event Action<StoreProduct>? OnPurchaseProcessedEvent;

    public event Action<StoreProduct, PurchaseFailure>? OnPurchaseFailedEvent;

    public event Action<string, string>? OnInitializeFailedEvent;

    public void Initialize()
    {
        // The checkout, customer and pending file are set before Initialize, so that the store has
        // them once it starts reporting to this listener.
        _store.Checkout = StoreSheet.AskAsync;
        // A function, not a value, so the user id is read when the store asks for it.
        _store.Customer = static () => MultiDevice.Mark(MultiDevice.GetUserId());
        _store.KeepPendingIn(Path.Combine(GameFolders.Data, PendingPurchasesFile));
        _store.Initialize(this);
    }

    public bool IsInitialized() => _initialized;

    public void Release()
    {
        // The store outlives the game's services and holds nothing that needs releasing.
    }

    public StarPurchaseState InitiatePurchase(string id)
    {
        if (!_initialized)
        {
            EngineLog.Error($"[{nameof(EngineIAPImplementation)}] InitiatePurchase() - "
                + $"Attempted to purchase '{id}' but IAP not initialized!");
            return StarPurchaseState.NotInitialized;
        }

        _store.Purchase(id);
        // Success means only that the request was handed to the store, not that the player paid.
        return StarPurchaseState.Success;
    }

    /// <summary>This store restores nothing on request: unconfirmed purchases come with each initialisation.</summary>
    public void RestoreTransactions(Action<bool> callback) => callback(false);

    public void ConfirmPendingPurchase(StoreProduct product) => _store.Confirm(product);

    /// <summary>
    /// The kind is cast by number, so the two enums must keep matching values.
    /// </summary>
    public void AddProduct(string productId, ProductData productData) =>
        _store.Add(new StoreProduct(productId, productData.StoreSpecificId)
        {
            Kind = (StoreProductKind)productData.Type,
            PriceText = productData.LocalizedPriceString,
            Price = productData.LocalizedPrice,
            CurrencyCode = productData.IsoCurrencyCode,
            Title = productData.LocalizedTitle,
            Description = productData.LocalizedDescription,
        });

    void IStoreListener.OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        // Set before the event, so that a handler can start a purchase straight away.
        _initialized = true;
        OnInitializedEvent?.Invoke(products);
    }

    void IStoreListener.OnInitializeFailed(string reason, string message) => OnInitializeFailedEvent?.Invoke(reason, message);

    void IStoreListener.OnPurchased(StoreProduct product) => OnPurchaseProcessedEvent?.Invoke(product);

    void IStoreListener.OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) =>
        OnPurchaseFailedEvent?.Invoke(product, reason);
}
