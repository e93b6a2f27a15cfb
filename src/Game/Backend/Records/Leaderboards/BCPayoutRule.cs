using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The reward for a place, or a range of places, of a leaderboard.</summary>
public sealed class BCPayoutRule : ObservableRecord
{
    [JsonPropertyName("reward")]
    public BCRewards? Reward { get; set => Set(ref field, value); }

    [JsonPropertyName("rank")]
    public BCRank? Rank { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCPayoutRule other
        && Equals(Reward, other.Reward)
        && Equals(Rank, other.Rank);

    public override int GetHashCode() => HashCode.Combine(Reward, Rank);
}
