namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>How analytics file the transaction of a gift.</summary>
public readonly record struct GiftAnalyticsData(string Category, string Family, string Item);
