/*
 * Models a crate with four bottle slots, packed by colour into the SodaColors parameter.
 * CanBeDamagedBy turns away colours that the crate no longer holds. TryApplyAdjacentDamage empties
 * one slot, then lets TakeAdjacentHit of Tile lower AdjacentHp and register the reaction.
 * SodaBottlesCount goes down with each emptied slot, so the two parameters must change together.
 */
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>A crate of coloured bottles, which loses one a hit.</summary>
public sealed class SodaTile(TileSeed seed) : Tile(seed, TileSpeciality.Soda)
{
    public const int NumberOfBottles = 4;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.SodaBottle, GetParam(TileParamEnum.AdjacentHp)));

    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource)
    {
        if (IsSameTileKindDamage(damageSource, totalAllowedDamageSource)
            && HasParam(TileParamEnum.SodaColors)
            && !HoldsColor(damageTileKind))
            return false;

        return base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
    }

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        // The bottle goes first; TakeAdjacentHit then lowers AdjacentHp itself, which is why the
        // bottle step only reports that number.
        if (TryApplySodaTileDamage(simulationContext, hitContext))
            return TakeAdjacentHit(simulationContext, hitContext);

        // No bottle went, so just the visible board gets the bottle count as its AdjacentHp, and
        // the simulated tile stays as it is.
        Report(
            simulationContext,
            hitContext.Cell.Coords,
            hitContext.HitWaitParams,
            [(TileParamEnum.AdjacentHp, GetParam(TileParamEnum.SodaBottlesCount))]);
        return true;
    }

    private bool HoldsColor(TileKinds kind) =>
        ColorSlots.IndexOf(GetParam(TileParamEnum.SodaColors), ColorSlots.Encode(kind), NumberOfBottles) >= 0;

    private bool TryApplySodaTileDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (simulationContext.InputParams.InitialLoop || !HasParam(TileParamEnum.SodaColors))
            return false;

        int colors = GetParam(TileParamEnum.SodaColors);
        int bottle = ChooseBottle(colors, hitContext);
        if (bottle < 0)
            return false;

        // Colour 0 marks an empty slot, so the other bottles keep their positions.
        colors = ColorSlots.Set(colors, 0, bottle);
        int bottlesLeft = GetParam(TileParamEnum.SodaBottlesCount) - 1;
        SetParam(TileParamEnum.SodaColors, colors);
        SetParam(TileParamEnum.SodaBottlesCount, bottlesLeft);
        Report(
            simulationContext,
            hitContext.Coords,
            hitContext.Hit.GetHitParams(),
            [
                (TileParamEnum.AdjacentHp, bottlesLeft),
                (TileParamEnum.SodaBottlesCount, bottlesLeft),
                (TileParamEnum.SodaColors, colors),
            ]);
        return true;
    }

    /// <summary>
    /// Returns the slot to empty, or a negative number for none. A coloured adjacent hit takes just
    /// its own colour; other hits take a random bottle.
    /// </summary>
    private static int ChooseBottle(int colors, HitContext hitContext)
    {
        int matchedColor = ColorSlots.Encode(hitContext.Hit.SourceKind);
        if (matchedColor != 0 && hitContext.HitWaitParams.DamageSource.IsAnyOf(DamageSource.AdjacentGeneral))
            return ColorSlots.IndexOf(colors, matchedColor, NumberOfBottles);

        // The draw may land on an emptied slot, as three of four are with one bottle left; a
        // second draw then picks among the counted bottles.
        int bottle = RandomSystem.Next(NumberOfBottles);
        if (ColorSlots.Get(colors, bottle) != 0)
            return bottle;

        int bottles = ColorSlots.Count(colors, 0, 0, NumberOfBottles);
        return bottles == 0 ? -1 : ColorSlots.Find(colors, 0, 0, NumberOfBottles, RandomSystem.Next(bottles));
    }
}
