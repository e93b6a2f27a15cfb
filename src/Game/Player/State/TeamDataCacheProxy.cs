using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.State;

/// <summary>Remembers the team that the player was in before.</summary>
public sealed class TeamDataCacheProxy(TeamDataCacheState teamDataCache)
{
    private readonly TeamDataCacheState _teamDataCache = teamDataCache;

    public void UpdatePrevTeamData(TeamData team)
    {
        _teamDataCache.LastTeamUid = team.TeamUid;
        _teamDataCache.LastTeamName = team.Name;
        _teamDataCache.LastTeamSize = team.Members?.Count ?? 0;
    }

    /// <summary>Returns the previous team's data, or null if there was none.</summary>
    public TeamDataCacheState? GetPrevTeamData() =>
        string.IsNullOrEmpty(_teamDataCache.LastTeamUid) ? null : _teamDataCache;
}
