using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Trivia;

/// <summary>One trivia challenge between two players.</summary>
public sealed class BCChallengeData
{
    [JsonPropertyName("challengeId")]
    public string? ChallengeId { get; set; }

    /// <summary>The player who started it.</summary>
    [JsonPropertyName("ownerId")]
    public string? OwnerId { get; set; }

    /// <summary>0 while the challenge is open.</summary>
    [JsonPropertyName("status")]
    public int Status { get; set; }

    [JsonPropertyName("nudged")]
    public string? Nudged { get; set; }

    [JsonPropertyName("roundNumber")]
    public int RoundNumber { get; set; }

    [JsonPropertyName("nextTurnPlayer")]
    public string? NextTurnPlayer { get; set; }

    [JsonPropertyName("lastUpdatedTimestamp")]
    public long LastUpdatedTimestamp { get; set; }

    [JsonPropertyName("opponent")]
    public BCPlayerProfileData? Opponent { get; set; }

    [JsonPropertyName("createdAt")]
    public long CreatedAt { get; set; }

    /// <summary>The profile ids of the players who have claimed it.</summary>
    [JsonPropertyName("claims")]
    public string[]? Claims { get; set; }
}
