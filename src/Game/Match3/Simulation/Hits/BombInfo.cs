namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One explosion of a bomb.</summary>
public sealed class BombInfo(int id, bool fromBolt) : IBoostInfo, IEquatable<BombInfo>
{
    public int BombId { get; } = id;

    /// <summary>Whether a colour bomb made the bomb.</summary>
    public bool FromBolt { get; } = fromBolt;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as BombInfo);

    public bool Equals(BombInfo? other) => other is not null && BombId == other.BombId;

    public override bool Equals(object? obj) => Equals(obj as BombInfo);

    public override int GetHashCode() => BombId * 397;
}
