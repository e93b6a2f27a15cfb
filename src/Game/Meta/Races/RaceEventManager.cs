using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Races;

/// <summary>Knows that no race is on.</summary>
public sealed class RaceEventManager : IRaceEventManager
{
    public IReadOnlyList<RaceEvent> GetAllEvents() => [];

    public RaceEvent? GetHighestPriorityEvent() => null;

    public RaceEvent? GetRaceEvent(string? uid) => null;

    public IEnumerable<(string EventUid, string StageUid, int Score)> GetLastDeltaScoreTuples() => [];

    public void ClearLastDeltaScores()
    {
        // No race has gained anything.
    }

    public void TryToShowRace(RaceEvent raceEvent, ShowMode showMode, RaceInfoOpeningReason reason, int previousRank)
    {
    }
}
