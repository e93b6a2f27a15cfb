/*
 * Identifies one spray by its id alone, so two instances with the same id compare equal and hash
 * alike, whichever equality method is called.
 */
namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One spray of a skunk.</summary>
public sealed class SkunkHitInfo(int id) : IBoostInfo, IEquatable<SkunkHitInfo>
{
    public int SkunkHitId { get; } = id;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as SkunkHitInfo);

    public bool Equals(SkunkHitInfo? other) => other is not null && SkunkHitId == other.SkunkHitId;

    public override bool Equals(object? obj) => Equals(obj as SkunkHitInfo);

    public override int GetHashCode() => SkunkHitId * 397;
}
