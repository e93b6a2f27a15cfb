namespace Tilewind.Meta.GameEvents;

/// <summary>The rows of an event's leaderboard.</summary>
public sealed class EventLeaderboardViewModel
{
    /// <summary>Null until they have been loaded.</summary>
    public IReadOnlyList<LeaderboardItem>? Items { get; set; }

    public static EventLeaderboardViewModel CreateViewModel(CompetitionGameEvent gameEvent) =>
        new() { Items = gameEvent.CachedOpponents };
}
