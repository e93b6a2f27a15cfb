using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Leaderboards.Filters;

/// <summary>Puts the player in front of the first rows of a leaderboard. It changes the list that it was given.</summary>
public sealed class BeforeM3LeaderboardResultFilter(IContext context) : LeaderboardResultFilterBase(context)
{
    private List<LeaderboardItem> _unfilteredLeaderboardResult = [];

    public override void Setup(List<LeaderboardItem> leaderboard, IReadOnlySet<string> friends) =>
        _unfilteredLeaderboardResult = leaderboard;

    public override List<LeaderboardItem> GetLeaderboardItems(int ownScore)
    {
        List<LeaderboardItem> rows = _unfilteredLeaderboardResult;
        if (TakePlayer(rows) is not { } player)
            return rows;

        if (rows.Count > FilteredCount)
            rows.RemoveRange(FilteredCount, rows.Count - FilteredCount);

        rows.Insert(0, player);
        return rows;
    }
}
