/*
 * Holds a reduced player summary that announces each write through Set and compares by value. It
 * is a separate type from BCSummaryFriendData, with no conversion between them here, and its
 * nullability differs: Trophies may be null, while LastActivityTimestamp may not. A missing
 * activity time therefore reads as 0.
 */
namespace Tilewind.Backend.Records.Players;

/// <summary>The short player summary of avatar lookups and team-event members.</summary>
public sealed class SummaryFriendData : ObservableRecord
{
    public int? Trophies { get; set => Set(ref field, value); }

    public string? HighestPassedLevelId { get; set => Set(ref field, value); }

    /// <summary>Unix seconds.</summary>
    public long LastActivityTimestamp { get; set => Set(ref field, value); }

    public string? LastLevelPassedId { get; set => Set(ref field, value); }

    public string? LastUnlockedLocationId { get; set => Set(ref field, value); }

    /// <summary>
    /// No default value, so null means that no country was given.
    /// </summary>
    public string? Country { get; set => Set(ref field, value); }

    public string? Uid { get; set => Set(ref field, value); }

    /// <summary>
    /// Compares all seven members, including LastLevelPassedId, which BCSummaryFriendData leaves
    /// out of its comparison.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is SummaryFriendData other
        && Trophies == other.Trophies
        && HighestPassedLevelId == other.HighestPassedLevelId
        && LastActivityTimestamp == other.LastActivityTimestamp
        && LastLevelPassedId == other.LastLevelPassedId
        && LastUnlockedLocationId == other.LastUnlockedLocationId
        && Country == other.Country
        && Uid == other.Uid;

    /// <summary>
    /// HashCode.Combine takes at most eight values; beyond that, add them one by one as
    /// BCSummaryFriendData does.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(
        Trophies, HighestPassedLevelId, LastActivityTimestamp, LastLevelPassedId, LastUnlockedLocationId, Country, Uid);
}
