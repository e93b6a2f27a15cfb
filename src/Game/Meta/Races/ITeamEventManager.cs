namespace Tilewind.Meta.Races;

/// <summary>Runs the events that teams play together.</summary>
public partial interface ITeamEventManager
{
    /// <summary>Forgets what this machine keeps of them.</summary>
    void ResetTeamEvents();
}
