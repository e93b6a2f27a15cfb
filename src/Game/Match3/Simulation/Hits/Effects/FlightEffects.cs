/*
 * Builds the hits of boosters that fly, together with the actions that show them. Each method
 * returns a new queue that the caller must pass on, but hands its actions to the context's handler
 * itself. A flight draws a new id from EffectIds and puts it both into its action and, as
 * BoostInfo, into its hit, which lets the landing be matched with the take-off. Flight hits have a
 * null target and keep their starting place in Coords, while the small cross hits known cells with
 * delay 0.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>Propellers, skunks and fireworks, which fly to a target.</summary>
internal static class FlightEffects
{
    /// <summary>
    /// Passed to AppendHit for each flight, so a flight's hit falls due later than the hits of the
    /// small cross, which pass 0.
    /// </summary>
    private const int FlightDelay = 1;

    /// <summary>
    /// Holds single directions because each entry is one step for GoSingleCardinalDirection. The
    /// order is also that of the queued hits and of the shown coordinates.
    /// </summary>
    private static readonly CardinalDirections[] s_smallCrossDirections =
        [CardinalDirections.E, CardinalDirections.S, CardinalDirections.W, CardinalDirections.N];

    /// <summary>A propeller that takes off hits its own cell and the four around it.</summary>
    /// <param name="noRealDamage">Whether the cross is only shown.</param>
    public static Queue PopSmallCross(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        bool noRealDamage = false)
    {
        Queue queue = new("SmallCross");
        // With noRealDamage the returned queue stays empty, yet the action below is still added.
        if (!noRealDamage)
            queue.AppendHit(0, new Hit<Cell>(cell, DamageSource.SmallCross) { ImmuneTiles = immuneTiles });

        // The action gets two different views of the neighbours: directions that exist on the
        // grid, and coordinates that also hold a tile. If only E and S exist and only E holds a
        // tile, the directions are E and S, the coordinates are E alone, and three cells are hit,
        // counting the centre.
        List<Coords> shownCoords = new(s_smallCrossDirections.Length);
        CardinalDirections shownDirections = CardinalDirections.None;
        foreach (CardinalDirections direction in s_smallCrossDirections)
        {
            if (!context.Grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour))
                continue;

            shownDirections |= direction;
            if (neighbour.HasTile())
                shownCoords.Add(neighbour.Coords);

            // An empty neighbour is hit as well, since a hit can also wear down the layers of a
            // cell without a tile.
            if (!noRealDamage)
                queue.AppendHit(0, new Hit<Cell>(neighbour, DamageSource.SmallCross) { ImmuneTiles = immuneTiles });
        }

        context.Handler.AddAction(new ActionSmallCrossExplosion(cell.Coords, shownCoords, shownDirections, hitWaitParams: null));
        return queue;
    }

    /// <param name="propellerComboIndex">The place among the propellers of two swapped ones; -1 for a lone one.</param>
    public static Queue RemoveWithPropellerAttack(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null,
        int propellerComboIndex = -1)
    {
        Queue queue = new("SmallCross");
        PropellerInfo info = new(EffectIds.Next());
        // The same info object goes into the hit, and its PropellerId into the action; CellHits
        // reads the id back when the hit lands.
        queue.AppendHit(FlightDelay, HitOnChosenTarget(cell.Coords, DamageSource.Propeller, info, immuneTiles));
        context.Handler.AddAction(new ActionPropellerFlight(
            cell.Tile?.Id ?? -1,
            cell.Coords,
            info.PropellerId,
            hitWaitParams,
            propellerComboIndex));
        return queue;
    }

    /// <summary>A propeller carries another booster to its target, where that goes off.</summary>
    public static Queue AttackWithPropellerCombo(
        SimulationContext context,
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
        // An unsupported speciality is only logged. The flight and its hit still follow, with an
        // undefined asset and no additional effect.
        if (effect == AdditionalEffect.None)
            QzvDebug.LogError(LogCat.Match3, $"ChangeSingleTileInto: Can not do this for speciality {speciality}");

        Queue queue = new("PropellerCombo");
        PropellerInfo info = new(EffectIds.Next(), asset, speciality);
        context.Handler.AddAction(new ActionPropellerComboFlight(
            info.PropellerId,
            firstCellCoords,
            secondCellCoords,
            speciality));
        // An additional effect makes CanApplyDamageToTile false, so the landing does not damage
        // the tile directly. CellHits releases the row, column or square clearer at the landing
        // cell instead.
        queue.AppendHit(FlightDelay, new Hit<Cell>(target: null, DamageSource.PropellerCombo)
        {
            Coords = firstCellCoords,
            BoostInfo = info,
            AdditionalEffect = effect,
        });
        return queue;
    }

    /// <summary>The spray of a skunk that was hit.</summary>
    public static Queue RemoveWithSkunkHit(SimulationContext context, Tile tile, HitContext hitContext)
    {
        Queue queue = new("SkunkHit");
        SkunkHitInfo info = new(EffectIds.Next());
        // The spray starts from the cell that was hit, which for a large tile need not be the main
        // cell that HitContext.Coords gives.
        Coords coords = hitContext.Cell.Coords;
        // The immune tiles and the busy time come from the hit that set off the skunk, so tiles
        // spared by that hit are spared by the spray too.
        queue.AppendHit(FlightDelay, new Hit<Cell>(target: null, DamageSource.Skunk)
        {
            Coords = coords,
            BoostInfo = info,
            ImmuneTiles = hitContext.Hit.ImmuneTiles,
            BusyWait = hitContext.Hit.BusyWait,
        });
        context.Handler.AddAction(new ActionPlaySkunkHit(info.SkunkHitId, coords, hitContext.HitWaitParams, tile.Id));
        return queue;
    }

    /// <summary>The rockets of fireworks that go off.</summary>
    public static Queue RemoveWithFireWorks(SimulationContext context, Cell cell, HitWaitParams hitWaitParams)
    {
        Queue queue = new("FireWorksHit");
        int sourceTileId = cell.Tile?.Id ?? -1;
        // The settings for this effect must exist, because the loop reads them without a check.
        FireWorksEffectSettings settings =
            context.InputParams.Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!;

        for (int i = 0; i < settings.FireWorksNumberOfRockets; i++)
        {
            // Each rocket needs its own id. The hits agree in everything else that equality
            // compares, so with a shared id the queue would keep just one of them. Three rockets
            // with the ids 10, 11 and 12 give three hits.
            FireWorksInfo info = new(EffectIds.Next());
            queue.AppendHit(FlightDelay, HitOnChosenTarget(cell.Coords, DamageSource.FireWorks, info));
            context.Handler.AddAction(new ActionFireWorksFlight(i, sourceTileId, cell.Coords, info.FireWorksId, hitWaitParams));
        }

        return queue;
    }

    // The hit chooses its target only when it lands.
    private static Hit<Cell> HitOnChosenTarget(
        Coords source,
        DamageSource damageSource,
        IBoostInfo boostInfo,
        HashSet<Tile>? immuneTiles = null) => new(target: null, damageSource)
    {
        Coords = source,
        BoostInfo = boostInfo,
        ImmuneTiles = immuneTiles,
    };
}
