using System.Text.Json.Serialization;
using Tilewind.Core.Extensions;

namespace Tilewind.Backend.Records.Teams;

/// <summary>The standings of one team event. The local database stores it under <see cref="EventUid"/>.</summary>
public sealed class BCTeamEventData : ObservableRecord
{
    /// <summary>The primary key, set by the event before it stores the record. Neither in JSON nor compared.</summary>
    [JsonIgnore]
    public string? EventUid { get; set => Set(ref field, value); }

    public string? LocalLeaderboardId { get; set => Set(ref field, value); }

    public int LocalLeaderboardVersion { get; set => Set(ref field, value); }

    /// <summary>Null when the backend sent none.</summary>
    public int? TeamScore { get; set => Set(ref field, value); }

    /// <summary>The members of the player's team.</summary>
    public List<BCTeamEventMembersData> Members { get; } = [];

    /// <summary>The competing teams of a team-versus-team event.</summary>
    public List<BCTeamVsTeamData> Teams { get; } = [];

    /// <summary>Lists are compared by their items, in any order.</summary>
    public override bool Equals(object? obj) =>
        obj is BCTeamEventData other
        && LocalLeaderboardId == other.LocalLeaderboardId
        && LocalLeaderboardVersion == other.LocalLeaderboardVersion
        && TeamScore == other.TeamScore
        && Members.SafeEqualsBasedOnItems(other.Members)
        && Teams.SafeEqualsBasedOnItems(other.Teams);

    public override int GetHashCode() => HashCode.Combine(
        LocalLeaderboardId, LocalLeaderboardVersion, TeamScore, Members.HashBasedOnItems(), Teams.HashBasedOnItems());
}
