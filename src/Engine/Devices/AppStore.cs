using System.Text.Json;
using Engine.Loop;
using Engine.Storage;

namespace Engine.Devices;

/// <summary>Sells products on this machine only: no money moves, everything else goes as in a real store.</summary>
/// <remarks>A paid purchase is delivered again at every initialisation, until the game confirms it.</remarks>
public sealed class AppStore
{
    private const double AnswerSeconds = 0.5;

    private static readonly ProcessValue<AppStore> s_current = ProcessValue<AppStore>.MadeBy(static () => new AppStore());

    private readonly Dictionary<string, StoreProduct> _products = [];
    private IStoreListener? _listener;
    private string? _file;

    public static AppStore Current => s_current.Value;

    public bool IsInitialized { get; private set; }

    /// <summary>The failure with which purchases end, for tests; null lets them succeed.</summary>
    public PurchaseFailure? FailsWith { get; set; }

    /// <summary>Asks the customer, and answers null if they pay. Without it the store sells unasked.</summary>
    public Func<StoreProduct, Task<PurchaseFailure?>>? Checkout { get; set; }

    /// <summary>Names who is buying. Purchases keep it, so that the game can tell whose they are.</summary>
    public Func<string>? Customer { get; set; }

    /// <summary>Purchases that the game has not confirmed.</summary>
    public List<StoreProduct> Pending { get; } = [];

    /// <summary>Offers a product from the next <see cref="Initialize"/> on.</summary>
    public void Add(StoreProduct product) => _products[product.Id] = product;

    /// <summary>Reads the unconfirmed purchases from this file and keeps them there. A damaged file is set aside.</summary>
    public void KeepPendingIn(string file)
    {
        if (_file == file)
            return;

        _file = file;
        Pending.Clear();
        if (!File.Exists(file))
            return;

        try
        {
            List<StoreProduct?>? stored = JsonSerializer.Deserialize<List<StoreProduct?>>(File.ReadAllBytes(file));
            if (stored?.TrueForAll(static sold => sold is { Id: not null, StoreId: not null, TransactionId: not null }) != true)
                throw new JsonException("A purchase is incomplete");

            Pending.AddRange(stored.OfType<StoreProduct>());
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The store's file of purchases is damaged and is set aside: {failure.Message}");
            if (SafeFile.TryCopy(file, file + ".damaged"))
                TryStorePending();
        }
    }

    public void Initialize(IStoreListener listener)
    {
        _listener = listener;
        Later(0, () =>
        {
            IsInitialized = true;
            listener.OnInitialized([.. _products.Values]);
            foreach (StoreProduct sold in Pending.ToArray())
                listener.OnPurchased(sold);
        });
    }

    /// <summary>Starts a purchase. The listener receives the result.</summary>
    public void Purchase(string id)
    {
        if (_listener is not { } listener || !IsInitialized)
            throw new InvalidOperationException("The store is not initialised");

        if (_products.TryGetValue(id, out StoreProduct? product))
        {
            SellAsync(listener, product).Forget();
            return;
        }

        var unknown = new StoreProduct(id, id) { IsEnabled = false };
        Later(0, () => listener.OnPurchaseFailed(unknown, PurchaseFailure.ProductUnavailable));
    }

    public void Confirm(StoreProduct product)
    {
        if (Pending.RemoveAll(sold => sold.TransactionId == product.TransactionId) > 0)
            TryStorePending();
    }

    private static void Later(double seconds, Action answer)
    {
        Run().Forget();

        async Task Run()
        {
            await Frames.Delay(seconds, Frames.BeyondScene, unscaled: true);
            answer();
        }
    }

    private async Task SellAsync(IStoreListener listener, StoreProduct product)
    {
        PurchaseFailure? failure = FailsWith ?? (Checkout is null ? null : await Checkout(product));
        StoreProduct sold = product with { TransactionId = Guid.NewGuid().ToString(), Customer = Customer?.Invoke() };
        if (failure is null && !TryCharge(sold))
            failure = PurchaseFailure.PurchasingUnavailable;

        await Frames.Delay(AnswerSeconds, Frames.BeyondScene, unscaled: true);
        if (failure is { } reason)
            listener.OnPurchaseFailed(product, reason);
        else
            listener.OnPurchased(sold);
    }

    /// <summary>Records the purchase. Returns false, and charges nothing, if it cannot be written to disk.</summary>
    private bool TryCharge(StoreProduct sold)
    {
        Pending.Add(sold);
        if (TryStorePending())
            return true;

        Pending.Remove(sold);
        return false;
    }

    private bool TryStorePending()
    {
        try
        {
            if (_file is not null)
                SafeFile.Write(_file, JsonSerializer.SerializeToUtf8Bytes(Pending));

            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The store can't write its file of purchases: {failure.Message}");
            return false;
        }
    }
}
