/*
 * Keeps a member's score and last nudge time as an observable record that compares by value.
 */
namespace Tilewind.Backend.Records.Players;

/// <summary>The extra values of one member of a team event.</summary>
public sealed class EventExtraData : ObservableRecord
{
    public int Score { get; set => Set(ref field, value); }

    public double LastNudgedTimestamp { get; set => Set(ref field, value); }

    /// <summary>
    /// The timestamp is compared exactly, so even a fractional difference makes two records
    /// unequal.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is EventExtraData other
        && Score == other.Score
        && LastNudgedTimestamp == other.LastNudgedTimestamp;

    public override int GetHashCode() => HashCode.Combine(Score, LastNudgedTimestamp);
}
