using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Player;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The list entry of a member of the player's team.</summary>
public sealed class TeamCoopEventLeaderboardStandardItem(TeamCoopLeaderboardEntryData entry, bool isOwnEntry)
    : EventLeaderboardItemBase
{
    public override int PrefabIndex => 0;

    public string? PlayerId => entry.PlayerId;

    public string? PlayerName { get; private set; } = entry.PlayerName;

    public string? PlayerAvatar { get; private set; } = entry.PlayerAvatar;

    public string? PlayerCountry { get; private set; } = entry.PlayerCountry;

    public int Score => entry.Score;

    public int Rank => entry.Rank;

    public bool IsOwnEntry => isOwnEntry;

    public Dictionary<string, int> RewardDictionary => entry.RewardDictionary;

    /// <summary>In Unix seconds.</summary>
    public double LastNudgedTimestamp => entry.LastNudgedTimestamp;

    public void UpdateProfile(Profile profile) =>
        (PlayerName, PlayerAvatar, PlayerCountry) = (profile.Name, profile.Avatar, profile.Country);

    /// <summary>Notes a nudge in the standings too, from which the list is built again at each change of tab.</summary>
    public void UpdateLastNudgedTimestampLocally(double time) => entry.LastNudgedTimestamp = time;
}
