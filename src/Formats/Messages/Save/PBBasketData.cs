using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>Gifts that a purchase spreads over some days. Times are Unix seconds by basket uid.</summary>
[Message]
public partial class PBBasketData
{
    [Field(1)] public Dictionary<string, double>? LastPurchaseTimestamp { get; set; }
    [Field(2)] public Dictionary<string, double>? LastClaimTimestamp { get; set; }
}
