using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Chooses the targets of hits that seek their own.</summary>
internal static class HitTargets
{
    /// <summary>Chooses where a hit goes, and tells its flight. Returns null if there is nothing to hit.</summary>
    /// <param name="counters">What the hits of one batch have chosen so far.</param>
    public static Cell? ChooseTarget(SimulationContext context, Hit hit, ref TargetCounters counters)
    {
        DamageSource source = hit.DamageSource;
        Cell? cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.None, true);
        cell = AvoidOverhitting(context, hit, source, cell, ref counters);

        switch (hit.BoostInfo)
        {
            case PropellerInfo combo when hit.DamageSource == DamageSource.PropellerCombo:
                cell = context.MechanicTargetingManager.SelectComboTarget(DamageSource.PropellerCombo, combo.TileSpeciality);

                // The booster that the propeller carries takes an id, though it never stands on the board.
                context.Grid.TilesSpawnedCount++;
                AnnounceTarget(context, combo.PropellerId, cell);
                break;
            case PropellerInfo propeller when hit.DamageSource == DamageSource.Propeller:
                AnnounceTarget(context, propeller.PropellerId, cell);
                break;
            case SkunkHitInfo skunk when hit.DamageSource == DamageSource.Skunk:
                if (cell?.Coords == hit.Coords)
                    cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.None, false);

                // Skunks outlive every hit: two of them would spray at each other forever.
                if (cell?.Tile is { Speciality: TileSpeciality.Skunk })
                    cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.Skunk, false);

                AnnounceTarget(context, skunk.SkunkHitId, cell);
                break;
            case FireWorksInfo fireWorks when hit.DamageSource == DamageSource.FireWorks:
                AnnounceTarget(context, fireWorks.FireWorksId, cell);
                break;
            default:
                break;
        }

        return cell;
    }

    // Several hits of one batch must not all go to a tile that needs fewer.
    private static Cell? AvoidOverhitting(
        SimulationContext context,
        Hit hit,
        DamageSource source,
        Cell? cell,
        ref TargetCounters counters)
    {
        if (cell?.Tile is { Speciality: TileSpeciality.Gondola } && hit.DamageSource.IsAnyOf(DamageSource.TargetingMechanics))
        {
            int steps = PathFactory.GetGondolaPath(cell, context.Grid)?.Count ?? 0;
            if (counters.Gondola++ >= steps - 2)
                cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.Gondola, false);
        }

        if (cell?.Tile is { Speciality: TileSpeciality.Hive })
        {
            int bees = context.ReactionHandler.CanHitBeehive(context, cell.Coords);
            if (counters.Hive++ >= bees)
                cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.Hive, true);
        }

        if (cell?.Tile is { Speciality: TileSpeciality.MagicHat }
            && counters.MagicHat++ >= context.GoalSystem.GetLeftGoalCount(GoalType.MagicHat))
            cell = context.MechanicTargetingManager.SelectTarget(source, hit.Coords, TileSpeciality.MagicHat, true);

        return cell;
    }

    private static void AnnounceTarget(SimulationContext context, int uniqueId, Cell? cell)
    {
        if (cell is not null)
            context.Handler.DeferredTargetSelected(uniqueId, cell);
    }
}
