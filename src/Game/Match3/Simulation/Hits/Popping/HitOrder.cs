using System.Runtime.InteropServices;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>The order in which the hits of one sub-turn land.</summary>
internal static class HitOrder
{
    private static readonly DamageSource[] s_damageSourcesToProcessAtLast =
    [
        DamageSource.Gondola, DamageSource.Propeller, DamageSource.FireWorks, DamageSource.Skunk, DamageSource.TapOrSwap,
    ];

    // The order of hits is not transitive once line breakers mix with others: a general sort may fail on it or differ
    // from run to run. This one always ends, and hits come nearly in order.
    public static void SortHits(List<Hit> hits)
    {
        Span<Hit> items = CollectionsMarshal.AsSpan(hits);
        for (int i = 1; i < items.Length; i++)
        {
            Hit hit = items[i];
            int place = i;
            for (; place > 0 && IsAppliedBefore(hit, items[place - 1]); place--)
                items[place] = items[place - 1];

            items[place] = hit;
        }
    }

    private static bool IsAppliedBefore(Hit hit, Hit other)
    {
        foreach (DamageSource late in s_damageSourcesToProcessAtLast)
        {
            bool isLate = (hit.DamageSource & late) != 0;
            if (isLate != ((other.DamageSource & late) != 0))
                return !isLate;

            if (isLate)
                return hit.HitId < other.HitId;
        }

        bool areBothArrows = hit.DamageSource.IsAnyOf(DamageSource.LineBreakerArrow)
            && other.DamageSource.IsAnyOf(DamageSource.LineBreakerArrow);
        return areBothArrows && hit.HitDistance != other.HitDistance
            ? hit.HitDistance < other.HitDistance
            : hit.HitId < other.HitId;
    }
}
