/*
 * Holds display texts that travel beside the AdminGifts totals in both the sign-in data and the
 * save-upload result; each text may be null.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>The texts shown with an operator's rewards.</summary>
public sealed class BCAdminGiftData
{
    [JsonPropertyName("title")]
    public string? Title { get; set; }

    [JsonPropertyName("message")]
    public string? Message { get; set; }

    [JsonPropertyName("rewardTitle")]
    public string? RewardTitle { get; set; }
}
