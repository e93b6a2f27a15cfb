using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Leaderboards.Filters;

/// <summary>Chooses the rows that a level's screens show beside the player.</summary>
public interface ILeaderboardResultFilter
{
    void Setup(List<LeaderboardItem> leaderboard, IReadOnlySet<string> friends);

    List<LeaderboardItem> GetLeaderboardItems(int ownScore);
}
