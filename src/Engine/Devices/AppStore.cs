using Engine.Loop;

namespace Engine.Devices;

/// <summary>Sells products on this machine only: no money moves, everything else goes as in a real store.</summary>
public sealed class AppStore
{
    private const double AnswerSeconds = 0.5;

    private static readonly ProcessValue<AppStore> s_current = ProcessValue<AppStore>.MadeBy(static () => new AppStore());

    private readonly Dictionary<string, StoreProduct> _products = [];
    private IStoreListener? _listener;

    public static AppStore Current => s_current.Value;

    public bool IsInitialized { get; private set; }

    /// <summary>Lets purchases fail, for tests of that road.</summary>
    public PurchaseFailure? FailsWith { get; set; }

    /// <summary>Purchases that the game has not confirmed.</summary>
    public List<StoreProduct> Pending { get; } = [];

    /// <summary>Offers a product from the next <see cref="Initialize"/> on.</summary>
    public void Add(StoreProduct product) => _products[product.Id] = product;

    public void Initialize(IStoreListener listener)
    {
        _listener = listener;
        Later(0, () =>
        {
            IsInitialized = true;
            listener.OnInitialized([.. _products.Values]);
        });
    }

    /// <summary>Sells the product; the listener hears how it went.</summary>
    public void Purchase(string id)
    {
        if (_listener is not { } listener || !IsInitialized)
            throw new InvalidOperationException("The store is not initialised");

        if (!_products.TryGetValue(id, out StoreProduct? product))
        {
            var unknown = new StoreProduct(id, id) { IsEnabled = false };
            Later(0, () => listener.OnPurchaseFailed(unknown, PurchaseFailure.ProductUnavailable));
            return;
        }

        Later(AnswerSeconds, () => Answer(listener, product));
    }

    public void Confirm(StoreProduct product) => Pending.RemoveAll(sold => sold.TransactionId == product.TransactionId);

    private void Answer(IStoreListener listener, StoreProduct product)
    {
        if (FailsWith is { } reason)
        {
            listener.OnPurchaseFailed(product, reason);
            return;
        }

        StoreProduct sold = product with { TransactionId = Guid.NewGuid().ToString() };
        Pending.Add(sold);
        listener.OnPurchased(sold);
    }

    private void Later(double seconds, Action answer)
    {
        Run().Forget();

        async Task Run()
        {
            await Frames.Delay(seconds, Frames.BeyondScene, unscaled: true);
            answer();
        }
    }
}
