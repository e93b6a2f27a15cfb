namespace Tilewind.Meta.Races;

/// <summary>Keeps no team events on this machine.</summary>
public sealed class TeamEventManager : ITeamEventManager
{
    public IReadOnlyList<TeamEvent> Events => [];

    public void ResetTeamEvents()
    {
        // There are none to forget.
    }

    public void TryToShowEvent(TeamEvent teamEvent, bool shouldProcess)
    {
    }

    public IEnumerable<(string EventUid, int Score)> GetLastDeltaScoreTuples() => [];

    public void ClearLastDeltaScores()
    {
        // No event has gained anything.
    }

    public TeamEvent? GetHighestPriorityEvent() => null;
}
