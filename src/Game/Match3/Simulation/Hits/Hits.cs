/*
 * Wraps a set of hits in which equal hits count once.
 */
namespace Tilewind.Match3.Simulation.Hits;

/// <summary>A set of hits.</summary>
public sealed class Hits
{
    public Hits(Hit hit) => HitList = [hit];

    public Hits(HashSet<Hit> hits) => HitList = hits;

    public HashSet<Hit> HitList { get; }

    /// <summary>
    /// Merges into the left operand and returns it; a null left operand gives b itself.
    /// </summary>
    public static Hits operator +(Hits? a, Hits b)
    {
        if (a is null)
            return b;

        a.HitList.UnionWith(b.HitList);
        return a;
    }

    public override string ToString() => string.Join(", ", HitList);
}
