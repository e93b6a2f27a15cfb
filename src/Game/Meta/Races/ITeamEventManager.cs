namespace Tilewind.Meta.Races;

/// <summary>Runs the events that teams play together.</summary>
public interface ITeamEventManager
{
    IReadOnlyList<TeamEvent> Events { get; }

    /// <summary>Forgets what this machine keeps of them.</summary>
    void ResetTeamEvents();

    void TryToShowEvent(TeamEvent teamEvent, bool shouldProcess);
}
