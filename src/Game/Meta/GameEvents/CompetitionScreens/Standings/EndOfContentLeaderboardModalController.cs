namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The leaderboard of the event that follows the last level.</summary>
public sealed class EndOfContentLeaderboardModalController : SideMapLeaderboardModalController;
