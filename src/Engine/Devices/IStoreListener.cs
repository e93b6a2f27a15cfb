namespace Engine.Devices;

/// <summary>Hears what the store has to say. All calls come on the main thread.</summary>
public interface IStoreListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(string reason, string message);

    /// <summary>The product is paid for; the game grants it and confirms.</summary>
    void OnPurchased(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason);
}
