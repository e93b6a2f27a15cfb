using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

/// <summary>The data of a gift entity.</summary>
public struct BCGiftEntityData
{
    [JsonPropertyName("gift_type")]
    public string? GiftType { get; set; }

    [JsonPropertyName("amount")]
    public int Amount { get; set; }
}
