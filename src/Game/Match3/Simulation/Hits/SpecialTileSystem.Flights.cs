/*
 * Builds the hits of effects that fly from a cell to a chosen target, and of the small cross
 * around a propeller that takes off. Each flight takes a fresh effect id and wraps it in an info
 * object; the queued hit carries that info and the recorded action carries the id, so the two can
 * be matched. The methods return a new queue to the caller and record their visuals through the
 * handler.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

// Propellers, skunks and fireworks, which fly to a target.
public static partial class SpecialTileSystem
{
    /// <summary>
    /// Flight hits are queued one step later than those of the small cross, which use a delay of 0.
    /// </summary>
    private const int FlightDelay = 1;

    /// <summary>
    /// The order of this array is the order in which the neighbours' hits are queued and their
    /// coordinates listed.
    /// </summary>
    private static readonly CardinalDirections[] s_smallCrossDirections =
        [CardinalDirections.E, CardinalDirections.S, CardinalDirections.W, CardinalDirections.N];

    /// <summary>A propeller that takes off hits its own cell and the four around it.</summary>
    /// <param name="noRealDamage">Whether the cross is only shown.</param>
    public static Queue PopSmallCross(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        bool noRealDamage,
        HitWaitParams? hitWaitParams)
    {
        Queue queue = new("SmallCross");
        // With noRealDamage the returned queue stays empty, but the action is still recorded
        // below, so the cross is seen without hitting anything.
        if (!noRealDamage)
            queue.AppendHit(0, SpecialTileSystemLogic.HitOn(cell, DamageSource.SmallCross, immuneTiles: immuneTiles));

        List<Coords> shownCoords = new(s_smallCrossDirections.Length);
        CardinalDirections shownDirections = CardinalDirections.None;
        foreach (CardinalDirections direction in s_smallCrossDirections)
        {
            if (!grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour))
                continue;

            // A direction counts as shown when its cell exists, but the coordinates are listed
            // only when that cell holds a tile. At the right edge with an empty cell to the south,
            // E is missing from both, while S is set without coordinates and its cell is still
            // hit.
            shownDirections |= direction;
            if (neighbour.HasTile())
                shownCoords.Add(neighbour.Coords);

            if (!noRealDamage)
                queue.AppendHit(0, SpecialTileSystemLogic.HitOn(neighbour, DamageSource.SmallCross, immuneTiles: immuneTiles));
        }

        events.AddAction(new ActionSmallCrossExplosion(cell.Coords, shownCoords, shownDirections, hitWaitParams));
        return queue;
    }

    /// <param name="propellerComboIndex">The place among the propellers of two swapped ones; -1 for a lone one.</param>
    public static Queue RemoveWithPropellerAttack(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler handler,
        int sourceTileId,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams,
        int propellerComboIndex)
    {
        Queue queue = new("SmallCross");
        PropellerInfo info = new(EffectIds.Next());
        // The immune tiles are handed on with the hit, so the target of the flight respects the
        // same exemptions as the effect that launched it.
        queue.AppendHit(FlightDelay, HitOnChosenTarget(sourceCoords, DamageSource.Propeller, info, immuneTiles));
        handler.AddAction(new ActionPropellerFlight(
            sourceTileId,
            sourceCoords,
            info.PropellerId,
            hitWaitParams,
            propellerComboIndex));
        return queue;
    }

    /// <summary>A propeller carries another booster to its target, where that goes off.</summary>
    public static Queue AttackWithPropellerCombo(
        IRootSimulationHandler handler,
        Coords firstCellCoords,
        Coords secondCellCoords,
        TileSpeciality speciality)
    {
        (AdditionalEffect effect, TileAsset asset) = speciality switch
        {
            TileSpeciality.RowBreaker => (AdditionalEffect.RowClearer, TileAsset.RowBreaker),
            TileSpeciality.ColumnBreaker => (AdditionalEffect.ColumnClearer, TileAsset.ColumnBreaker),
            TileSpeciality.Bomb => (AdditionalEffect.SquareClearer, TileAsset.Bomb),
            _ => (AdditionalEffect.None, TileAsset.Undefined),
        };
        // The error does not end the method: an unsupported speciality still records its flight
        // and queues a hit, with no additional effect. A bomb, by contrast, gives SquareClearer
        // and the Bomb asset.
        if (effect == AdditionalEffect.None)
            QzvDebug.LogError(LogCat.Match3, $"ChangeSingleTileInto: Can not do this for speciality {speciality}");

        Queue queue = new("PropellerCombo");
        PropellerInfo info = new(EffectIds.Next(), asset, speciality);
        handler.AddAction(new ActionPropellerComboFlight(info.PropellerId, firstCellCoords, secondCellCoords, speciality));
        // The additional effect travels with the hit, which is how the carried booster reaches the
        // target. The target is chosen from the first cell; the second cell matters only to the
        // recorded action.
        queue.AppendHit(
            FlightDelay,
            HitOnChosenTarget(firstCellCoords, DamageSource.PropellerCombo, info, additionalEffect: effect));
        return queue;
    }

    /// <summary>The spray of a skunk that was hit.</summary>
    public static Queue RemoveWithSkunkHit(
        Tile tile,
        Hit hit,
        Cell cell,
        HitWaitParams hitWaitParams,
        IRootSimulationHandler handler)
    {
        Queue queue = new("SkunkHit");
        SkunkHitInfo info = new(EffectIds.Next());
        // The spray inherits the immune tiles and the busy wait of the hit that set it off.
        queue.AppendHit(
            FlightDelay,
            HitOnChosenTarget(cell.Coords, DamageSource.Skunk, info, hit.ImmuneTiles, busyWait: hit.BusyWait));
        handler.AddAction(new ActionPlaySkunkHit(info.SkunkHitId, cell.Coords, hitWaitParams, tile.Id));
        return queue;
    }

    /// <summary>The rockets of fireworks that go off.</summary>
    public static Queue RemoveWithFireWorks(
        Cell cell,
        SimulationInputParams inputParams,
        IRootSimulationHandler handler,
        HitWaitParams hitWaitParams)
    {
        Queue queue = new("FireWorksHit");
        // A cell that no longer holds a tile is reported with the id -1.
        int sourceTileId = cell.Tile?.Id ?? -1;
        FireWorksEffectSettings settings =
            inputParams.Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!;

        // Each rocket gets its own id, target and action, so three rockets give three hits and
        // three actions numbered 0 to 2. A count of zero leaves the queue empty.
        for (int i = 0; i < settings.FireWorksNumberOfRockets; i++)
        {
            FireWorksInfo info = new(EffectIds.Next());
            queue.AppendHit(FlightDelay, HitOnChosenTarget(cell.Coords, DamageSource.FireWorks, info));
            handler.AddAction(new ActionFireWorksFlight(i, sourceTileId, cell.Coords, info.FireWorksId, hitWaitParams));
        }

        return queue;
    }
}
