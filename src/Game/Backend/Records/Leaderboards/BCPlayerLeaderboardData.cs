using System.Text.Json.Serialization;
using Tilewind.Core.Extensions;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>One leaderboard of players. The local database stores it under <see cref="Category"/>.</summary>
public sealed class BCPlayerLeaderboardData : ObservableRecord
{
    /// <summary>In the server's order.</summary>
    [JsonPropertyName("leaderboard")]
    public List<BCPlayerLeaderboardEntry> Leaderboard { get; } = [];

    [JsonPropertyName("payoutRules")]
    public List<BCPayoutRule> PayoutRules { get; } = [];

    /// <summary>The server has no current period for this leaderboard.</summary>
    [JsonPropertyName("periodNotFound")]
    public bool PeriodNotFound { get; set => Set(ref field, value); }

    /// <summary>The primary key, set just before the record is stored. Neither in JSON nor compared.</summary>
    [JsonIgnore]
    public string? Category { get; set => Set(ref field, value); }

    /// <summary>Lists are compared by their items, in any order.</summary>
    public override bool Equals(object? obj) =>
        obj is BCPlayerLeaderboardData other
        && PeriodNotFound == other.PeriodNotFound
        && Leaderboard.SafeEqualsBasedOnItems(other.Leaderboard)
        && PayoutRules.SafeEqualsBasedOnItems(other.PayoutRules);

    public override int GetHashCode() =>
        HashCode.Combine(PeriodNotFound, Leaderboard.HashBasedOnItems(), PayoutRules.HashBasedOnItems());
}
