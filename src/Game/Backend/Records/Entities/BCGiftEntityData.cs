/*
 * Gives a typed form to the Data node of a BCEntity that holds a gift.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Entities;

public struct BCGiftEntityData
{
    [JsonPropertyName("gift_type")]
    public string? GiftType { get; set; }

    [JsonPropertyName("amount")]
    public int Amount { get; set; }
}
