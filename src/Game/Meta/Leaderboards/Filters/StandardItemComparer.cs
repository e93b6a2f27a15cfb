using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Leaderboards.Filters;

/// <summary>Orders rows by score, highest first, and equal scores by their previous rank.</summary>
public sealed class StandardItemComparer : IComparer<LeaderboardItem>
{
    public int Compare(LeaderboardItem? x, LeaderboardItem? y) =>
        x?.Score != y?.Score ? Nullable.Compare(y?.Score, x?.Score) : Nullable.Compare(x?.Rank, y?.Rank);
}
