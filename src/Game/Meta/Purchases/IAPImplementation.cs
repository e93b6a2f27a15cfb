using Engine.Devices;

namespace Tilewind.Meta.Purchases;

/// <summary>The adapter to the platform's store. Its events come on the main thread.</summary>
public interface IAPImplementation
{
    event Action<IReadOnlyList<StoreProduct>>? OnInitializedEvent;

    /// <summary>A purchase is paid. It is delivered again until <see cref="ConfirmPendingPurchase"/> is called.</summary>
    event Action<StoreProduct>? OnPurchaseProcessedEvent;

    event Action<StoreProduct, PurchaseFailure>? OnPurchaseFailedEvent;

    /// <summary>Raised with the reason and a message when the store cannot be initialised.</summary>
    event Action<string, string>? OnInitializeFailedEvent;

    /// <summary>Starts or restarts the store with every product added so far.</summary>
    void Initialize();

    bool IsInitialized();

    void Release();

    StarPurchaseState InitiatePurchase(string id);

    void RestoreTransactions(Action<bool> callback);

    void ConfirmPendingPurchase(StoreProduct product);

    void AddProduct(string productId, ProductData productData);
}
