/*
 * Carries a store purchase in two forms: as properties for code that handles the purchase itself,
 * and as event parameters. The constructor copies its arguments, calls Initialize, and then lets
 * FillExtraData unpack the receipt. What that yields depends on the platform: Payload on iOS,
 * Signature and PurchaseDataJson otherwise. A receipt that cannot be parsed is logged, and the
 * event still exists without those values.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.Devices;
using Tilewind.App.Constants;
using Tilewind.Meta.Wallet;

namespace Tilewind.Services.Analytics.Events.Purchases;

/// <summary>A verified store purchase. It goes to <see cref="Analytics.LogIapCurrency"/>, not to <c>LogEvent</c>.</summary>
public sealed class IAPPurchaseEvent : BaseEvent
{
    /// <summary>
    /// The product must not be null, since its transaction id and receipt are read during
    /// construction.
    /// </summary>
    public IAPPurchaseEvent(
        StoreProduct product,
        double price,
        decimal localizePrice,
        string? productId,
        string? storeProductId,
        string? productFamily,
        int amount,
        string? isoCurrency,
        string? purchaseSource,
        int retries)
    {
        // Has to be set before Initialize and FillExtraData, because EventId and Receipt read
        // through it.
        Product = product;
        Price = price;
        LocalizePrice = localizePrice;
        ProductId = productId;
        StoreProductId = storeProductId;
        ProductFamily = productFamily;
        Amount = amount;
        IsoCurrency = isoCurrency;
        PurchaseSource = purchaseSource;
        // Read once and stored, so the property and the parameter hold the same path.
        PurchasePathString = PurchasePath.GetPath();
        Initialize(EventNames.Iap, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.EventId] = EventId,
            [CustomEventParameters.PurchaseValue] = price,
            [CustomEventParameters.LocalizedPrice] = localizePrice,
            [CustomEventParameters.ProductId] = productId,
            [CustomEventParameters.ProductFamily] = productFamily,
            [CustomEventParameters.CurrencyName] = isoCurrency,
            [CustomEventParameters.StoreProductId] = storeProductId,
            [CustomEventParameters.PurchaseSource] = purchaseSource,
            [CustomEventParameters.PurchasePath] = PurchasePathString,
            [CustomEventParameters.NumberOfRetry] = retries,
        });
        FillExtraData();
    }

    public StoreProduct Product { get; }

    /// <summary>In US dollars, from the store configuration.</summary>
    public double Price { get; }

    /// <summary>In the player's currency, <see cref="IsoCurrency"/>.</summary>
    public decimal LocalizePrice { get; }

    /// <summary>The id of the product in the configuration.</summary>
    public string? ProductId { get; }

    public string? StoreProductId { get; }

    public string? ProductFamily { get; }

    /// <summary>
    /// Available only as a property; the parameters do not include it.
    /// </summary>
    public int Amount { get; }

    public string? IsoCurrency { get; }

    public string? PurchaseSource { get; }

    public string PurchasePathString { get; }

    /// <summary>The store's transaction id.</summary>
    public string? EventId => Product.TransactionId;

    public string? Receipt => Product.Receipt;

    /// <summary>The payload of an iOS receipt.</summary>
    public string? Payload { get; set; }

    /// <summary>The signed part of an Android receipt.</summary>
    public string? PurchaseDataJson { get; set; }

    public string? Signature { get; set; }

    /// <summary>
    /// Gives null when the node is not an object, or when the member is missing or not a string, so
    /// callers need no checks of their own.
    /// </summary>
    private static string? ReadText(JsonNode? node, string member) =>
        node is JsonObject members && members[member] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    /// <summary>
    /// Fills the receipt properties, which stay null on each early return.
    /// </summary>
    private void FillExtraData()
    {
        if (string.IsNullOrEmpty(Receipt))
            return;

        try
        {
            // The receipt is a JSON object whose Payload member is itself a string. A missing or
            // empty one ends the work here.
            if (ReadText(JsonNode.Parse(Receipt), "Payload") is not { Length: > 0 } payload)
                return;

            if (AppDefinesConverter.EngineIos)
            {
                // On iOS the payload is kept as it is, without parsing.
                Payload = payload;
                return;
            }

            // Elsewhere the payload string is JSON again, as in {"json":"...","signature":"..."},
            // hence the second parse. Both members are read before either property is assigned.
            var purchase = JsonNode.Parse(payload);
            (Signature, PurchaseDataJson) = (ReadText(purchase, "signature"), ReadText(purchase, "json"));
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            // Malformed JSON raises JsonException, and duplicate member names can raise
            // ArgumentException. Both are only logged, so the constructor still completes.
            EngineLog.Exception(failure, this);
        }
    }
}
