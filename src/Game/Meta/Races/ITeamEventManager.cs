namespace Tilewind.Meta.Races;

/// <summary>Runs the events that teams play together.</summary>
public interface ITeamEventManager
{
    IReadOnlyList<TeamEvent> Events { get; }

    /// <summary>Forgets what this machine keeps of them.</summary>
    void ResetTeamEvents();

    void TryToShowEvent(TeamEvent teamEvent, bool shouldProcess);

    /// <summary>What each event has gained and has not shown.</summary>
    IEnumerable<(string EventUid, int Score)> GetLastDeltaScoreTuples();

    void ClearLastDeltaScores();

    /// <summary>Null while no team event runs.</summary>
    TeamEvent? GetHighestPriorityEvent();
}
