/*
 * Models a pool with up to ten squids, packed by colour into SquidsState. A hit passes from
 * TryApplyAdjacentDamage to TryApplySquidTileDamage, which lowers the counters, has TakeOutSquid
 * empty one slot and reports the result. While AdjacentHp is above 0 it is the number reported;
 * after that SquidsCount counts down, and its end kills the tile. TakeOutSquid also writes the
 * squid's place and colour into the shared hit context.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>A pool of coloured squids over several cells, which loses one a hit.</summary>
public sealed class SquidTile(TileSeed seed) : Tile(seed, TileSpeciality.Squid)
{
    private const int NumberOfSquids = 10;

    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource)
    {
        if (IsSameTileKindDamage(damageSource, totalAllowedDamageSource)
            && HasParam(TileParamEnum.SquidsState)
            && ColorSlots.IndexOf(GetParam(TileParamEnum.SquidsState), ColorSlots.Encode(damageTileKind), NumberOfSquids) < 0)
            return false;

        return base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
    }

    /// <summary>The last hit of a tile that counts its hits takes two squids.</summary>
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        // Read before the first call lowers it. From 3, one squid goes and the result is true;
        // from 1, both calls run and the result is false; from 0, one call lowers SquidsCount and
        // the result is false.
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        TryApplySquidTileDamage(simulationContext, hitContext, asSingleSquid: hitsLeft > 0);

        if (hitsLeft == 1)
            TryApplySquidTileDamage(simulationContext, hitContext, asSingleSquid: false);

        return hitsLeft > 1;
    }

    private void TryApplySquidTileDamage(SimulationContext simulationContext, HitContext hitContext, bool asSingleSquid)
    {
        if (simulationContext.InputParams.InitialLoop || !HasParam(TileParamEnum.SquidsState))
            return;

        // The check matters because SetParam would add a missing AdjacentHp, with the value -1.
        if (HasParam(TileParamEnum.AdjacentHp))
            SetParam(TileParamEnum.AdjacentHp, GetParam(TileParamEnum.AdjacentHp) - 1);

        int squids = TakeOutSquid(hitContext);
        SetParam(TileParamEnum.SquidsState, squids);

        (TileParamEnum Param, int Value) count = (TileParamEnum.AdjacentHp, GetParam(TileParamEnum.AdjacentHp));
        if (!asSingleSquid)
        {
            count = (TileParamEnum.SquidsCount, GetParam(TileParamEnum.SquidsCount) - 1);
            SetParam(count.Param, count.Value);
        }

        Report(
            simulationContext,
            hitContext.Coords,
            hitContext.Hit.GetHitParams(),
            [count, (TileParamEnum.SquidsState, squids)]);

        if (!asSingleSquid && count.Value < 1)
            MarkAsDead();
    }

    /// <summary>
    /// Removes one squid and returns the remaining ones. Its position and colour are stored in the hit context.
    /// </summary>
    private int TakeOutSquid(HitContext hitContext)
    {
        int squids = GetParam(TileParamEnum.SquidsState);
        int slot = ChooseSquid(squids, hitContext);
        if (slot < 0)
        {
            QzvDebug.LogError(LogCat.Match3, "PopSystem: Failed to find any item to remove from state");
            return squids;
        }

        // Overwrites the hit's own offset, so a second removal in the same hit starts its search
        // from this squid's place.
        hitContext.CoordsOffset = PlaceOf(slot);
        hitContext.Skin = ColorSlots.Get(squids, slot);
        return ColorSlots.Set(squids, 0, slot);
    }

    /// <summary>
    /// Prefers the squid in the cell that was hit, unless an adjacent hit has another colour. Next
    /// comes a random squid of the hit's colour, then a random one regardless of colour.
    /// </summary>
    private int ChooseSquid(int squids, HitContext hitContext)
    {
        int color = ColorSlots.Encode(hitContext.Hit.SourceKind);
        bool isMatch = hitContext.HitWaitParams.DamageSource.IsAnyOf(DamageSource.AdjacentGeneral);

        int hitSlot = SlotAt(hitContext.CoordsOffset);
        if (hitSlot >= 0)
        {
            int hitSquid = ColorSlots.Get(squids, hitSlot);
            if (hitSquid != 0 && (!isMatch || hitSquid == color))
                return hitSlot;
        }

        int sameColor = isMatch && color != 0 ? ColorSlots.Count(squids, color, 0, NumberOfSquids) : 0;
        return sameColor > 0
            ? ColorSlots.Find(squids, color, 0, NumberOfSquids, RandomSystem.Next(sameColor))
            : ColorSlots.Find(squids, 0, 0, NumberOfSquids, RandomSystem.Next(GetParam(TileParamEnum.SquidsCount)));
    }

    /// <summary>
    /// Numbers the cells row by row: with SizeX 5, offset (2, 1) is slot 7. Offsets outside the
    /// tile, or past the tenth slot, give -1.
    /// </summary>
    private int SlotAt(Coords offset)
    {
        int sizeX = GetParam(TileParamEnum.SizeX);
        bool isInside = offset.X >= 0 && offset.Y >= 0 && offset.X < sizeX && offset.Y < GetParam(TileParamEnum.SizeY);
        int slot = (sizeX * offset.Y) + offset.X;
        return isInside && slot < NumberOfSquids ? slot : -1;
    }

    /// <summary>
    /// Reverses SlotAt, so slot 7 with SizeX 5 gives (2, 1). The size check also keeps a missing
    /// SizeX, read as 0, from causing a division by zero.
    /// </summary>
    private Coords PlaceOf(int slot)
    {
        int sizeX = GetParam(TileParamEnum.SizeX);
        return sizeX * GetParam(TileParamEnum.SizeY) < 2 ? new Coords(0, 0) : new Coords(slot % sizeX, slot / sizeX);
    }
}
