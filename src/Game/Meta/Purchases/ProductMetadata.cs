namespace Tilewind.Meta.Purchases;

/// <summary>The texts and the price of a <see cref="Product"/>, in the player's language and currency.</summary>
public sealed record ProductMetadata(
    string LocalizedPriceString,
    string LocalizedTitle,
    string LocalizedDescription,
    string IsoCurrencyCode,
    decimal LocalizedPrice);
