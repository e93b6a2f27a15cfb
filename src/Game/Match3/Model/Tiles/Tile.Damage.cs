using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Model.Tiles;

// Armour, and the damage sources that can hurt the tile.
public partial class Tile
{
    /// <summary>The tile's hit points besides its layers; below 1 it is dead.</summary>
    public int HitPoints { get; private set; } = DefaultHp;

    public bool IsDead => HitPoints < 1;

    /// <summary>Whether a hit from beside the tile or from a colour bomb has to match the tile's colour.</summary>
    public static bool IsSameTileKindDamage(DamageSource damageSource, DamageSource totalAllowedDamageSource) =>
        totalAllowedDamageSource.IsAnyOf(DamageSource.SameTileKind)
        && damageSource.IsAnyOf(DamageSource.AdjacentGeneral | DamageSource.RemoveColorTiles);

    public void MarkAsDead() => HitPoints = 0;

    public bool HasAnyArmor() => HasArmorAbove(0);

    public bool HasMultipleArmorLayer() => HasArmorAbove(1);

    /// <summary>Whether a player's booster may be applied to the tile.</summary>
    public virtual bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) =>
        IsUnderChainIceOrSand() || (boosterItem & BoostersApplicability) != 0;

    public bool CanBeDamagedBy(DamageSource damageSource, TileKinds damageTileKind)
    {
        if (damageSource == DamageSource.Match && damageTileKind != Kind)
            return false;

        DamageSource total = TileMapper.GetTileStateAllowedDamageSource(State) | AllowedDamageSource;
        total &= ~TileMapper.GetTileStateExcludedDamageSOurce(State);
        return CanBeDamagedBy(damageSource, damageTileKind, total);
    }

    public virtual bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource) => damageSource.IsAnyOf(totalAllowedDamageSource);

    /// <summary>Whether a hit on the tile also reaches the cell's own layers.</summary>
    public bool IsAffectingCellState(DamageSource damageSource, bool isTileRemoved)
    {
        if (Asset is TileAsset.Simple or TileAsset.DynamiteBox)
            return isTileRemoved == (damageSource == DamageSource.MultiBomb);

        return IsBoost() && isTileRemoved == (damageSource == DamageSource.RemoveColorTiles);
    }

    public bool IsRestrictedPerTurn() => Speciality is not (TileSpeciality.Squid or TileSpeciality.Bowling
        or TileSpeciality.Soda or TileSpeciality.DynamiteBox or TileSpeciality.JellyFish);

    /// <summary>Applies one hit. Returns the layer that it removed, if any.</summary>
    public TileState ReduceHitPoints()
    {
        if (IsAnyOf(TileState.SandMod))
        {
            Remove(TileState.Sand);
            if (IsAnyOf(TileState.SandMod))
                MarkAsDead();

            return TileState.SandMod;
        }

        TileState before = State;
        foreach (TileParamEnum param in ArmorParams)
        {
            int layers = GetParam(param);
            if (layers < 1)
                continue;

            SetParam(param, layers - 1);
            return layers > 1 ? TileState.None : RemoveLastLayer(TileMapper.ParamToModState(param), before);
        }

        if (IsNoneOf(TileState.Invincible))
            HitPoints--;

        return TileState.None;
    }

    /// <summary>Whether the tile must react to its death; some tiles are back on their feet afterwards.</summary>
    public bool OnBeforeDieReaction()
    {
        if (!IsDead)
            return false;

        if (Speciality.CanDieRepeatedlyMod() && IsComingBack())
        {
            HitPoints = 1;
            int adjacentHp = State.DefaultAdjacentHp();
            if (adjacentHp > 0)
                SetParam(TileParamEnum.AdjacentHp, adjacentHp);
        }

        return true;
    }

    protected bool IsUnderChainIceOrSand() => IsAnyOf(TileState.ChainMod | TileState.IceCubeMod | TileState.SandMod);

    private bool HasArmorAbove(int layers)
    {
        if (_params is null)
            return false;

        foreach (TileParamEnum param in ArmorParams)
        {
            if (GetParam(param) > layers)
                return true;
        }

        return false;
    }

    // The last layer of a chain, of ice or of a vase saves what it covers; eggs and flower pots break with theirs.
    private TileState RemoveLastLayer(TileState layer, TileState before)
    {
        Remove(layer);
        if ((before & TileState.Invincible) == 0 && !IsBoost() && (layer & (TileState.EggMod | TileState.FlowerPotMod)) != 0)
            HitPoints--;

        return layer;
    }

    private bool IsComingBack()
    {
        bool isUsedUp = false;

        if (HasParam(TileParamEnum.RestoresCount) && Speciality != TileSpeciality.Toad)
        {
            int restores = GetParam(TileParamEnum.RestoresCount);
            isUsedUp = restores <= 1;
            if (!isUsedUp)
                SetParam(TileParamEnum.RestoresCount, restores - 1);
        }

        if (HasParam(TileParamEnum.SquidsCount))
            isUsedUp = GetParam(TileParamEnum.SquidsCount) < 1;

        return HasParam(TileParamEnum.TukTukCount) ? GetParam(TileParamEnum.TukTukCount) > 0 : !isUsedUp;
    }
}
