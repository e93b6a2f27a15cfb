using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>What an event's leaderboard shows. Values are those of its creation; functions read the event when called.</summary>
public sealed class EventLeaderboardViewModel
{
    private CompetitionGameEvent? _gameEvent;

    private EventLeaderboardViewModel(CompetitionGameEvent gameEvent)
    {
        _gameEvent = gameEvent;
        (EventUid, EventName, EventDescription) = (gameEvent.Uid, gameEvent.NameText, gameEvent.DescriptionText);
        (League, ScoreToSubmit, IsEnded) = (gameEvent.Leaderboard.CurrentLeague, gameEvent.CurrentScore, gameEvent.IsEnded);
        TimeLeftGetter = gameEvent.Status.ShouldRunTimer() ? gameEvent.GetTimeLeft : GetZeroTime;
        Items = gameEvent.CachedOpponents;
    }

    public string EventUid { get; }

    public string EventName { get; }

    public string EventDescription { get; }

    public League League { get; }

    public int ScoreToSubmit { get; }

    public bool IsEnded { get; }

    public Func<string?, TimeSpan> TimeLeftGetter { get; private set; }

    /// <summary>The rows; null until they have been fetched.</summary>
    public List<EventLeaderboardItemBase>? Items { get; set; }

    public static EventLeaderboardViewModel CreateViewModel(CompetitionGameEvent gameEvent) => new(gameEvent);

    public static TimeSpan GetZeroTime(string? argument) => TimeSpan.Zero;

    public int GetSubmittedScore() => _gameEvent?.Leaderboard.GetSubmittedScore() ?? 0;

    public bool IsWon() => _gameEvent?.IsWon() ?? false;

    public int GetOwnPlace() => _gameEvent?.Leaderboard.GetOwnPlace() ?? 0;

    /// <summary>Returns the reward of a place, where the first has index 0; null if the place wins nothing.</summary>
    public Dictionary<string, int>? GetRewards(League league, int placeIndex) =>
        _gameEvent?.HasRewardForPlace(league, placeIndex) == true
            ? _gameEvent.GetOrderedRewardForPlace(league, placeIndex, out _)
            : null;

    /// <summary>Lets go of the event. The functions then answer 0, false or null.</summary>
    public void Destroy() => (_gameEvent, TimeLeftGetter) = (null, GetZeroTime);
}
