/*
 * Holds one store product in a form that the local database can keep, with its type as an integer
 * beside an enumeration view. New records are built from the store service's StoreProduct, whose
 * constructor passes its values on to the one that takes them singly. Stored ones are created
 * empty by RecordCodec and filled through the setters, so a stored property needs a setter.
 */
using Engine.Devices;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Player.Database.Records;

/// <summary>A store product as the store service last described it. <see cref="ID"/> is the primary key.</summary>
public sealed class ProductDataModel
{
    /// <summary>
    /// RecordCodec creates the record through this constructor when it decodes one.
    /// </summary>
    public ProductDataModel()
    {
    }

    public ProductDataModel(
        string? localizedPriceString,
        string? localizedTitle,
        string? localizedDescription,
        string? isoCurrencyCode,
        decimal localizedPrice,
        string id,
        string? storeSpecificId,
        IapProductType type,
        bool enabled)
    {
        LocalizedPriceString = localizedPriceString;
        LocalizedTitle = localizedTitle;
        LocalizedDescription = localizedDescription;
        IsoCurrencyCode = isoCurrencyCode;
        LocalizedPrice = localizedPrice;
        ID = id;
        StoreSpecificId = storeSpecificId;
        Type = type;
        Enabled = enabled;
    }

    /// <summary>
    /// The kind is cast by number without a check, so both enumerations must number their members
    /// alike.
    /// </summary>
    public ProductDataModel(StoreProduct product)
        : this(
            product.PriceText,
            product.Title,
            product.Description,
            product.CurrencyCode,
            product.Price,
            product.Id,
            product.StoreId,
            (IapProductType)product.Kind,
            product.IsEnabled)
    {
    }

    public string? LocalizedPriceString { get; set; }

    public string? LocalizedTitle { get; set; }

    public string? LocalizedDescription { get; set; }

    public string? IsoCurrencyCode { get; set; }

    public decimal LocalizedPrice { get; set; }

    public string? ID { get; set; }

    public string? StoreSpecificId { get; set; }

    /// <summary>
    /// This is the stored half of Type: StoredProperty leaves out enumerations, so the number
    /// itself has to be a property.
    /// </summary>
    public int TypeInt { get; set; }

    public IapProductType Type
    {
        get => (IapProductType)TypeInt;
        set => TypeInt = (int)value;
    }

    public bool Enabled { get; set; }
}
