/*
 * An immutable snapshot of a product's ids, texts and price, made from a store report, a cached
 * record or a config row. The store's report is first turned into a database record, so live and
 * cached products go through the same constructor and treat missing values alike. Equality looks
 * at the ID alone: two snapshots with one ID are equal even if their prices or titles differ.
 */
using System.Globalization;
using FBConfig;
using Engine.Devices;
using Tilewind.Formats.Tables.Values;
using Tilewind.Player.Database.Records;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Purchases;

/// <summary>A product as the game shows it. Two are equal if their <see cref="ID"/> is.</summary>
public sealed class ProductData
{
    public ProductData(StoreProduct product)
        : this(new ProductDataModel(product))
    {
    }

    public ProductData(ProductDataModel record)
    {
        // Texts missing from the record become empty strings, which keeps the non-nullable
        // properties free of null.
        LocalizedPriceString = record.LocalizedPriceString ?? "";
        LocalizedTitle = record.LocalizedTitle ?? "";
        LocalizedDescription = record.LocalizedDescription ?? "";
        IsoCurrencyCode = record.IsoCurrencyCode ?? "";
        LocalizedPrice = record.LocalizedPrice;
        ID = record.ID ?? "";
        StoreSpecificId = record.StoreSpecificId ?? "";
        Type = record.Type;
        Enabled = record.Enabled;
    }

    /// <summary>Describes a product that the store has not reported yet, with its price in US dollars.</summary>
    public ProductData(IAPStoreMarketItemConfig row, ILocalizationManager localization)
    {
        // The invariant culture keeps the decimal point in every device language: 4.99 gives
        // "$4.99", not "$4,99".
        LocalizedPriceString = "$" + row.PriceUsd.ToString(CultureInfo.InvariantCulture);
        LocalizedTitle = localization.getLocalizedText(row.Name ?? "");
        LocalizedDescription = localization.getLocalizedText(row.Description ?? "");
        IsoCurrencyCode = "USD";
        LocalizedPrice = (decimal)row.PriceUsd;
        ID = row.Uid;
        StoreSpecificId = row.GetPlatformId() ?? "";
        // The cast does not check the range, so the numbers in the config must match those of
        // IapProductType.
        Type = (IapProductType)row.ProductType;
        Enabled = true;
    }

    public string LocalizedPriceString { get; }

    public string LocalizedTitle { get; }

    public string LocalizedDescription { get; }

    public string IsoCurrencyCode { get; }

    public decimal LocalizedPrice { get; }

    /// <summary>The uid of the product's row.</summary>
    public string ID { get; }

    public string StoreSpecificId { get; }

    public IapProductType Type { get; }

    public bool Enabled { get; }

    public override bool Equals(object? obj) => obj is ProductData other && other.ID == ID;

    /// <summary>
    /// Hashes the same field that Equals compares, also ordinally, so equal products share a hash
    /// code.
    /// </summary>
    public override int GetHashCode() => ID.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"id:{ID} store:{StoreSpecificId} type:{Type} enabled:{Enabled} title:{LocalizedTitle} desc:{LocalizedDescription} "
        + $"currency:{IsoCurrencyCode} priceStr:{LocalizedPriceString} price:{LocalizedPrice}");
}
