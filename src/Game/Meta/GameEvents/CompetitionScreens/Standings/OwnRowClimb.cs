namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The move of the player's row since its leaderboard was last shown. Equal indexes mean that it stays.</summary>
/// <param name="FromIndex">Where its entry stands in the list when the introduction begins.</param>
/// <param name="ToIndex">Where it belongs.</param>
/// <param name="FromScore">Where the count of its score begins; -1 counts as 0.</param>
/// <param name="FromRank">Where the count of its rank begins, if it moves.</param>
public readonly record struct OwnRowClimb(int FromIndex, int ToIndex, int FromScore, int FromRank);
