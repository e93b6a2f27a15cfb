/*
 * Runs the queued hits that are due, batch by batch. ApplyDamageToCells executes the pre-hit
 * actions once, then hands each list of current hits to ApplyBatch until the queue returns none.
 * ApplyBatch sorts the list, holds back targeting hits on first sight, settles the target cell,
 * filters repeats and applies the damage. The set of held hits and the filter outlive a batch,
 * while the target counters start anew with each one.
 */
using System.Runtime.InteropServices;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Sorts the queued hits and applies those that are due.
public sealed partial class PopSystem
{
    /// <summary>
    /// Earlier entries land later: the first source in which two hits differ decides, so TapOrSwap
    /// precedes Skunk and Gondola comes last of all.
    /// </summary>
    private static readonly DamageSource[] s_damageSourcesToProcessAtLast =
    [
        DamageSource.Gondola, DamageSource.Propeller, DamageSource.FireWorks, DamageSource.Skunk, DamageSource.TapOrSwap,
    ];

    /// <summary>Applies the hits of a queue that are due, and those that become due by them.</summary>
    public bool ApplyDamageToCells(SimulationContext context)
    {
        Queue queue = context.CellsToDamageQueue;
        if (queue.GetCurrentPreHitActions() is { } actions)
        {
            foreach (PreHitActionBase action in actions)
                action.Execute(context);
        }

        bool isAnythingHit = false;
        while (queue.GetCurrentHits() is { } hits)
            isAnythingHit |= ApplyBatch(context, hits);

        return isAnythingHit;
    }

    // The order of hits is not transitive once line breakers mix with others: a general sort may fail on it or differ
    // from run to run. This one always ends, and hits come nearly in order.
    private static void SortHits(List<Hit> hits)
    {
        Span<Hit> items = CollectionsMarshal.AsSpan(hits);
        for (int i = 1; i < items.Length; i++)
        {
            Hit hit = items[i];
            int place = i;
            // Moves only past hits that must come later, so equal ones keep their order.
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
        // This mix can form a circle: arrow A (id 3, distance 1) precedes arrow B (id 1, distance
        // 5), B precedes a plain hit with id 2, and that one precedes A.
        return areBothArrows && hit.HitDistance != other.HitDistance
            ? hit.HitDistance < other.HitDistance
            : hit.HitId < other.HitId;
    }

    private static void ReportHitToCells(Grid grid, Cell cell)
    {
        // A hit on one part of a large tile is reported for every cell it covers.
        IReadOnlySet<Cell> covered = cell.GetMainCellReference(out _).ReferencedCells;
        if (covered.Count == 0)
        {
            grid.ReportHitToCell(cell);
            return;
        }

        foreach (Cell part in covered)
            grid.ReportHitToCell(part);
    }

    private bool ApplyBatch(SimulationContext context, List<Hit> hits)
    {
        SortHits(hits);

        bool isAnythingHit = false;
        TargetCounters counters = default;
        foreach (Hit hit in hits)
        {
            // The first time, the hit is put in the set and skipped; when it comes up again,
            // Remove succeeds and it goes on. Once the goals are completed, nothing is held back.
            if (IsTargetingHit(hit) && !_targetingHits.Remove(hit) && !context.GoalSystem.HasCompletedGoals())
            {
                _targetingHits.Add(hit);
                continue;
            }

            Cell? cell = ((Hit<Cell>)hit).Target;
            // Replaces the queued target at the moment of landing. The counters are passed by
            // reference, so later hits of the batch take earlier choices into account.
            if (hit.DamageSource.IsAnyOf(DamageSource.TargetingMechanics | DamageSource.Gondola))
                cell = ChooseTarget(context, hit, ref counters);

            if (cell is null || !ShouldHitBeFiltered(cell, hit, _hitFilter))
                continue;

            isAnythingHit |= TryApplySingleCellDamage(context, cell, hit);
            ReportHitToCells(context.Grid, cell);
        }

        return isAnythingHit;
    }
}
