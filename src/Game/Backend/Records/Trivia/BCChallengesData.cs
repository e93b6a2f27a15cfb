using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Trivia;

/// <summary>A list of challenges.</summary>
public sealed class BCChallengesData
{
    [JsonPropertyName("challenges")]
    public BCChallengeData[]? Challenges { get; set; }
}
