using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The places that a payout rule pays.</summary>
public sealed class BCRank : ObservableRecord
{
    /// <summary>A single place, counted from 1; 0 when the rule covers a range.</summary>
    [JsonPropertyName("rankAbs")]
    public int RankAbs { get; set => Set(ref field, value); }

    /// <summary>Stored and compared, but not interpreted.</summary>
    [JsonPropertyName("rankRemainder")]
    public int RankRemainder { get; set => Set(ref field, value); }

    /// <summary>When <see cref="RankAbs"/> is 0: every place up to this one that no earlier rule has paid.</summary>
    [JsonPropertyName("rankUpTo")]
    public int RankUpTo { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCRank other
        && RankAbs == other.RankAbs
        && RankRemainder == other.RankRemainder
        && RankUpTo == other.RankUpTo;

    public override int GetHashCode() => HashCode.Combine(RankAbs, RankRemainder, RankUpTo);
}
