using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Trivia;

/// <summary>The player's whole challenge state, delivered by a sign-in and by a profile update.</summary>
public sealed class BCTriviaChallenge
{
    [JsonPropertyName("favorites")]
    public BCEntities Favorites { get; set; }

    [JsonPropertyName("activeSuggestions")]
    public BCEntities ActiveSuggestions { get; set; }

    /// <summary>Running and finished ones.</summary>
    [JsonPropertyName("challenges")]
    public BCChallengeData[]? Challenges { get; set; }

    [JsonPropertyName("bots")]
    public BCPlayerProfileData[]? Bots { get; set; }

    /// <summary>Challenges played, by the opponent's id.</summary>
    [JsonPropertyName("challengesByPlayer")]
    public Dictionary<string, int>? ChallengesCountByPlayer { get; set; }
}
