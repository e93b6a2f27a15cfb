using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Races;

/// <summary>Runs the races.</summary>
public interface IRaceEventManager
{
    IReadOnlyList<RaceEvent> GetAllEvents();

    /// <summary>The race to show first, of those that can be shown.</summary>
    RaceEvent? GetHighestPriorityEvent();

    RaceEvent? GetRaceEvent(string? uid);

    /// <summary>What each race has gained and has not shown.</summary>
    IEnumerable<(string EventUid, string StageUid, int Score)> GetLastDeltaScoreTuples();

    /// <summary>What the races have gained counts as shown.</summary>
    void ClearLastDeltaScores();

    void TryToShowRace(RaceEvent raceEvent, ShowMode showMode, RaceInfoOpeningReason reason, int previousRank);
}
