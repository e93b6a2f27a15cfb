namespace Tilewind.Meta.Purchases;

/// <summary>A product as the store service describes it.</summary>
public sealed record Product(ProductDefinition Definition, ProductMetadata Metadata);
