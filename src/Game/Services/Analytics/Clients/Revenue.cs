namespace Tilewind.Services.Analytics.Clients;

/// <summary>A purchase as the product-analytics service takes it. The price is in US dollars.</summary>
public readonly record struct Revenue(string? Product, int Quantity, double Price, string? Receipt, string? Signature);
