using Engine.Devices;

namespace Tilewind.Meta.Store;

/// <summary>How a purchase ended.</summary>
/// <param name="TotalUsdPrice">The total price of all products that the player got.</param>
public sealed record IapPurchaseData(StoreProduct? Product, bool Success, double TotalUsdPrice);
