namespace Engine.Devices;

/// <summary>One product as the store offers it.</summary>
/// <param name="Id">The game's own name for it.</param>
/// <param name="StoreId">The store's name for it.</param>
public sealed record StoreProduct(string Id, string StoreId)
{
    public StoreProductKind Kind { get; init; }

    public bool IsEnabled { get; init; } = true;

    /// <summary>The price with its currency, formatted by the store.</summary>
    public string PriceText { get; init; } = "";

    public decimal Price { get; init; }

    public string CurrencyCode { get; init; } = "USD";

    public string Title { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>The id of the purchase that delivered this record, or null.</summary>
    public string? TransactionId { get; init; }

    /// <summary>Who has made that purchase, in the words of <see cref="AppStore.Customer"/>; null if unknown.</summary>
    public string? Customer { get; init; }

    /// <summary>The store's proof of that purchase, as JSON text.</summary>
    public string? Receipt { get; init; }
}
