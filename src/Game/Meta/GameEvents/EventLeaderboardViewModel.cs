using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents;

/// <summary>The rows of an event's leaderboard.</summary>
public sealed class EventLeaderboardViewModel
{
    /// <summary>The rows; null until they have loaded.</summary>
    public IReadOnlyList<EventLeaderboardItemBase>? Items { get; set; }

    public static EventLeaderboardViewModel CreateViewModel(CompetitionGameEvent gameEvent) =>
        new() { Items = gameEvent.CachedOpponents };
}
