/*
 * Identifies a rocket by its id alone: infos with equal ids are equal, and an info of another
 * booster type becomes null in the cast and compares unequal.
 */
namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One rocket of fireworks.</summary>
public sealed class FireWorksInfo(int id) : IBoostInfo, IEquatable<FireWorksInfo>
{
    public int FireWorksId { get; } = id;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as FireWorksInfo);

    public bool Equals(FireWorksInfo? other) => other is not null && FireWorksId == other.FireWorksId;

    public override bool Equals(object? obj) => Equals(obj as FireWorksInfo);

    public override int GetHashCode() => FireWorksId * 397;
}
