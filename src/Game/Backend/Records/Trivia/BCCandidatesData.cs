using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Trivia;

/// <summary>The players who can be challenged.</summary>
public sealed class BCCandidatesData
{
    [JsonPropertyName("candidates")]
    public BCPlayerProfileData[]? Candidates { get; set; }
}
