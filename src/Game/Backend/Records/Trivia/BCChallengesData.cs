/*
 * Wraps the challenge array that BCListChallengesResponse carries as its data.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Trivia;

public sealed class BCChallengesData
{
    [JsonPropertyName("challenges")]
    public BCChallengeData[]? Challenges { get; set; }
}
