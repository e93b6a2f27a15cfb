/*
 * Holds a player's place, score and public summary as a record that announces its changes and
 * compares by value. Each setter passes through Set, which stores the value before raising
 * PropertyChanged, so a handler already reads the new one. BCPlayerLeaderboardData compares its
 * rows by item, so the equality defined here decides whether two fetched leaderboards count as
 * equal.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>One player's row of a leaderboard.</summary>
public sealed class BCPlayerLeaderboardEntry : ObservableRecord
{
    [JsonPropertyName("playerId")]
    public string? PlayerId { get; set => Set(ref field, value); }

    [JsonPropertyName("rank")]
    public int Rank { get; set => Set(ref field, value); }

    [JsonPropertyName("name")]
    public string? Name { get; set => Set(ref field, value); }

    [JsonPropertyName("score")]
    public int Score { get; set => Set(ref field, value); }

    [JsonPropertyName("pictureUrl")]
    public string? PictureUrl { get; set => Set(ref field, value); }

    /// <summary>
    /// Null is allowed; a change inside the summary is announced by the summary itself, not by this
    /// row.
    /// </summary>
    [JsonPropertyName("summaryFriendData")]
    public BCSummaryFriendData? SummaryFriendData { get; set => Set(ref field, value); }

    /// <summary>
    /// The summary's own Equals leaves out ProvidedEmail and LastLevelPassedId, so rows that differ
    /// only there are equal.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is BCPlayerLeaderboardEntry other
        && PlayerId == other.PlayerId
        && Rank == other.Rank
        && Name == other.Name
        && Score == other.Score
        && PictureUrl == other.PictureUrl
        && Equals(SummaryFriendData, other.SummaryFriendData);

    /// <summary>
    /// Built from settable members, so changing a row while it is a key in a hash-based collection
    /// makes it unfindable there.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(PlayerId, Rank, Name, Score, PictureUrl, SummaryFriendData);
}
