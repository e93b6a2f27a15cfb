namespace Tilewind.Backend.Records.Entities;

/// <summary>The kinds of entity that the backend keeps for a player. They are sent by name.</summary>
public enum BCEntityTypes
{
    Gift = 0,
    Steal = 1,
    TriviaChallengeFavorite = 2,
    TriviaChallengeActiveSuggestion = 3,
}
