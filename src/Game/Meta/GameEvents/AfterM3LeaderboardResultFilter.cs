using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents;

/// <summary>Chooses the leaderboard entries that are shown after a won level.</summary>
public sealed class AfterM3LeaderboardResultFilter
{
    public AfterM3LeaderboardResultFilter(IContext context)
    {
    }

    public int FilteredCount => 10;
}
