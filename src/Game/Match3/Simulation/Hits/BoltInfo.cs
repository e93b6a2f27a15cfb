namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One discharge of a colour bomb.</summary>
public sealed class BoltInfo(bool isCombo, int boltId) : IBoostInfo, IEquatable<BoltInfo>
{
    /// <summary>Whether the colour bomb was combined with another booster.</summary>
    public bool IsCombo { get; } = isCombo;

    public int BoltId { get; } = boltId;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as BoltInfo);

    public bool Equals(BoltInfo? other) => other is not null && BoltId == other.BoltId;

    public override bool Equals(object? obj) => Equals(obj as BoltInfo);

    public override int GetHashCode() => BoltId * 397;
}
