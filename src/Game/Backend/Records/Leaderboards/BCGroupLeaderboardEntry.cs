/*
 * Holds a team's place, score and summary as a record that announces its changes and compares by
 * value. Every setter goes through Set, which writes the backing field first and then raises
 * PropertyChanged, even when the new value equals the old one. Equals and GetHashCode cover the
 * same five members, so a new member has to be added to both.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Teams;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>One team's row of a leaderboard.</summary>
public sealed class BCGroupLeaderboardEntry : ObservableRecord
{
    [JsonPropertyName("groupId")]
    public string? GroupId { get; set => Set(ref field, value); }

    [JsonPropertyName("rank")]
    public int Rank { get; set => Set(ref field, value); }

    [JsonPropertyName("groupName")]
    public string? GroupName { get; set => Set(ref field, value); }

    [JsonPropertyName("score")]
    public int Score { get; set => Set(ref field, value); }

    /// <summary>
    /// Replacing the summary raises PropertyChanged here; changing a member inside it raises the
    /// event on the summary object only.
    /// </summary>
    [JsonPropertyName("groupSummaryData")]
    public BCGroupSummaryData? GroupSummaryData { get; set => Set(ref field, value); }

    /// <summary>
    /// The two-argument Equals accepts null on either side and otherwise compares the summaries by
    /// value.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is BCGroupLeaderboardEntry other
        && GroupId == other.GroupId
        && Rank == other.Rank
        && GroupName == other.GroupName
        && Score == other.Score
        && Equals(GroupSummaryData, other.GroupSummaryData);

    public override int GetHashCode() => HashCode.Combine(GroupId, Rank, GroupName, Score, GroupSummaryData);
}
