namespace Tilewind.Meta.Races;

/// <summary>Keeps no team events on this machine.</summary>
public sealed partial class TeamEventManager : ITeamEventManager
{
    public void ResetTeamEvents()
    {
        // There are none to forget.
    }
}
