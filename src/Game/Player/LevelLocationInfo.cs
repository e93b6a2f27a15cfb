/*
 * Pairs a level's uid with its location's as an immutable value; both operators and the object
 * overload end in the typed Equals, and GetHashCode reads the same two uids, so equal values hash
 * alike.
 */
using FBConfig;

namespace Tilewind.Player;

/// <summary>Identifies a level and its location. The name is ignored in comparisons.</summary>
public readonly struct LevelLocationInfo(string? levelUid, string? locationUid, string? levelName)
    : IEquatable<LevelLocationInfo>
{
    public LevelLocationInfo(ProgressionLevelConfig config)
        : this(config.Uid, config.LocationUid, config.Name)
    {
    }

    public string? LevelUid { get; } = levelUid;

    public string? LocationUid { get; } = locationUid;

    public string? LevelName { get; } = levelName;

    public static bool operator ==(LevelLocationInfo left, LevelLocationInfo right) => left.Equals(right);

    public static bool operator !=(LevelLocationInfo left, LevelLocationInfo right) => !left.Equals(right);

    public bool Equals(LevelLocationInfo other) => LevelUid == other.LevelUid && LocationUid == other.LocationUid;

    public override bool Equals(object? obj) => obj is LevelLocationInfo other && Equals(other);

    /// <summary>
    /// The factor makes swapped uids usually hash differently; unchecked lets the product wrap
    /// instead of throwing.
    /// </summary>
    public override int GetHashCode() => unchecked(HashOf(LevelUid) * 397) ^ HashOf(LocationUid);

    /// <summary>
    /// Null gives 0, so a default value can be hashed too.
    /// </summary>
    private static int HashOf(string? uid) => uid?.GetHashCode(StringComparison.Ordinal) ?? 0;
}
