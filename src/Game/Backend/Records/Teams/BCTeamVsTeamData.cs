/*
 * Holds one competing team's row as an observable record that is compared by value, not by
 * reference. BCTeamEventData relies on this when it compares and hashes its Teams by their items.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Teams;

/// <summary>One team's row in a team-versus-team event.</summary>
public sealed class BCTeamVsTeamData : ObservableRecord
{
    [JsonPropertyName("groupId")]
    public string? TeamUid { get; set => Set(ref field, value); }

    [JsonPropertyName("groupName")]
    public string? TeamName { get; set => Set(ref field, value); }

    [JsonPropertyName("score")]
    public int TeamScore { get; set => Set(ref field, value); }

    [JsonPropertyName("groupSummaryData")]
    public BCGroupSummaryData? GroupSummaryData { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCTeamVsTeamData other
        && TeamUid == other.TeamUid
        && TeamName == other.TeamName
        && TeamScore == other.TeamScore
        && Equals(GroupSummaryData, other.GroupSummaryData);

    /// <summary>
    /// Keep this to the properties that Equals compares, or two equal rows could hash differently.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(TeamUid, TeamName, TeamScore, GroupSummaryData);
}
