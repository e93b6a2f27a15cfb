namespace Tilewind.Formats.Tables.Values;

/// <summary>How the platform's store sells a product.</summary>
public enum IapProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
