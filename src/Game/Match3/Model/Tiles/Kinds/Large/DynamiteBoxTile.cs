/*
 * Takes one stick out of the box for a hit that finds one. Stick colours lie packed in
 * DynamiteBoxColors, read and written through ColorSlots, and DynamiteSticksCount is lowered
 * together with them. CanBeDamagedBy turns away colour hits that have no matching stick.
 * TryApplyAdjacentDamage removes a stick of the hit's colour, or of one drawn by DrawColor, and
 * only after a removal does TakeAdjacentHit count the hit.
 */
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>A box with two rows of coloured sticks, which loses one a hit.</summary>
public sealed class DynamiteBoxTile(TileSeed seed) : Tile(seed, TileSpeciality.DynamiteBox)
{
    public const int NumberOfSticks = 8;

    /// <summary>The first slots are the bottom row, which covers the top one.</summary>
    public const int BottomRowStickLimit = 4;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.DynamiteStick, GetParam(TileParamEnum.AdjacentHp)));

    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource)
    {
        if (IsSameTileKindDamage(damageSource, totalAllowedDamageSource)
            && HasParam(TileParamEnum.DynamiteBoxColors)
            && FindStick(ColorSlots.Encode(damageTileKind)) < 0)
            return false;

        return base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
    }

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (TryApplyDynamiteBoxTileDamage(simulationContext, hitContext))
            return TakeAdjacentHit(simulationContext, hitContext);

        // No stick was taken, so the unchanged stick count is reported as the hit points, and the
        // hit still counts as applied.
        Report(
            simulationContext,
            hitContext.Coords,
            hitContext.HitWaitParams,
            [(TileParamEnum.AdjacentHp, GetParam(TileParamEnum.DynamiteSticksCount))]);
        return true;
    }

    private int FindStick(int color) =>
        ColorSlots.IndexOf(GetParam(TileParamEnum.DynamiteBoxColors), color, NumberOfSticks);

    private bool TryApplyDynamiteBoxTileDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (simulationContext.InputParams.InitialLoop || !HasParam(TileParamEnum.DynamiteBoxColors))
            return false;

        // Only an AdjacentGeneral hit with a colour picks its own stick; the others get a colour
        // from DrawColor.
        int color = ColorSlots.Encode(hitContext.Hit.SourceKind);
        if (color == 0 || !hitContext.HitWaitParams.DamageSource.IsAnyOf(DamageSource.AdjacentGeneral))
            color = DrawColor();

        // Colour 0 is an empty slot, so searching for it would find a stick that is already gone.
        int stick = color == 0 ? -1 : FindStick(color);
        if (stick < 0)
            return false;

        // Writing 0 empties the slot: with colour 2 in slot 0 and 5 in slot 1 the state is 42, and
        // 40 once slot 0 is cleared.
        int colors = ColorSlots.Set(GetParam(TileParamEnum.DynamiteBoxColors), 0, stick);
        int sticksLeft = GetParam(TileParamEnum.DynamiteSticksCount) - 1;
        SetParam(TileParamEnum.DynamiteBoxColors, colors);
        SetParam(TileParamEnum.DynamiteSticksCount, sticksLeft);
        Report(
            simulationContext,
            hitContext.Coords,
            hitContext.Hit.GetHitParams(),
            [
                (TileParamEnum.AdjacentHp, sticksLeft),
                (TileParamEnum.DynamiteSticksCount, sticksLeft),
                (TileParamEnum.DynamiteBoxColors, colors),
            ]);
        return true;
    }

    /// <summary>Draws the colour of a reachable stick. Returns 0 without a draw if there is none.</summary>
    private int DrawColor()
    {
        int colors = GetParam(TileParamEnum.DynamiteBoxColors);
        int from = 0;
        int to = BottomRowStickLimit;
        int sticks = ColorSlots.Count(colors, 0, from, to);
        // The top row is drawn from only when the bottom row is empty.
        if (sticks == 0)
        {
            (from, to) = (BottomRowStickLimit, NumberOfSticks);
            sticks = ColorSlots.Count(colors, 0, from, to);
        }

        // The draw picks a stick, not a colour, so a colour on two sticks has two chances.
        return sticks == 0 ? 0 : ColorSlots.Get(colors, ColorSlots.Find(colors, 0, from, to, RandomSystem.Next(sticks)));
    }
}
