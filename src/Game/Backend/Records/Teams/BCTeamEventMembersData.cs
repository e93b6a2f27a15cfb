/*
 * Holds one member's row of a team event as an observable record whose setters go through Set.
 * BCTeamEventData compares its Members item by item, so the Equals and GetHashCode here decide
 * whether two sets of standings count as the same.
 */
using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Teams;

/// <summary>One member's row in a team event.</summary>
public sealed class BCTeamEventMembersData : ObservableRecord
{
    [JsonPropertyName("playerId")]
    public string? PlayerId { get; set => Set(ref field, value); }

    [JsonPropertyName("score")]
    public int Score { get; set => Set(ref field, value); }

    [JsonPropertyName("pictureUrl")]
    public string? PictureUrl { get; set => Set(ref field, value); }

    [JsonPropertyName("playerName")]
    public string? PlayerName { get; set => Set(ref field, value); }

    [JsonPropertyName("summaryFriendData")]
    public SummaryFriendData? SummaryFriendData { get; set => Set(ref field, value); }

    [JsonPropertyName("data")]
    public EventExtraData? EventExtraData { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCTeamEventMembersData other
        && PlayerId == other.PlayerId
        && Score == other.Score
        && PictureUrl == other.PictureUrl
        && PlayerName == other.PlayerName
        && Equals(SummaryFriendData, other.SummaryFriendData)
        && Equals(EventExtraData, other.EventExtraData);

    /// <summary>
    /// Combines the six properties that Equals compares. A property used here but not in Equals
    /// would let equal rows hash differently. Since the properties can be set, changing one changes
    /// the hash.
    /// </summary>
    public override int GetHashCode() =>
        HashCode.Combine(PlayerId, Score, PictureUrl, PlayerName, SummaryFriendData, EventExtraData);
}
