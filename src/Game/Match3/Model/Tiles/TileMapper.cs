namespace Tilewind.Match3.Model.Tiles;

/// <summary>Converts between the assets, specialities and states of tiles.</summary>
public static class TileMapper
{
    private const TileState InTransitionNotMatchable = TileState.InTransition | TileState.NotMatchable;

    // The damage sources that affect the layer of most mechanics.
    private const DamageSource PowerUpOrAdjacent = DamageSource.PowerUp | DamageSource.AdjacentGeneral;

    private const TileState ColorGatedMods = TileState.ColorCrateMod
        | TileState.SquidMod
        | TileState.SodaMod
        | TileState.DynamiteBoxMod
        | TileState.JellyFishMod;

    private const TileState PowerUpOrAdjacentMods = TileState.MoneyBagMod
        | TileState.PenguinMod
        | TileState.EggMod
        | TileState.BirdMod
        | TileState.SheepMod
        | TileState.BananaMod
        | TileState.MonkeyMod
        | TileState.SkunkMod
        | TileState.HenMod
        | TileState.ChickenMod
        | TileState.HiveMod
        | TileState.BeeMod
        | TileState.FlowerPotMod
        | TileState.ToadMod
        | TileState.BowlingMod
        | TileState.MagicHatMod
        | TileState.BushMod
        | TileState.IceBarMod
        | TileState.ShelfMod
        | TileState.GoldenScarabMod
        | TileState.FireWorksMod
        | TileState.SlotMachineMod
        | TileState.BigMonkeyMod;

    public static bool IsSimple(this Tile? tile) =>
        tile is { Speciality: TileSpeciality.None, Kind: > TileKinds.None };

    public static bool IsMatchable(this Tile? tile) =>
        tile is { Kind: >= TileKinds.Green } && (tile.State & InTransitionNotMatchable) == 0;

    public static bool IsSpecialMatchable(this Tile? tile) =>
        tile is not null && ((tile.State & InTransitionNotMatchable) == 0 || tile.Speciality == TileSpeciality.ColorBomb);

    /// <summary>The state that goes with the last layer counted by an armour parameter.</summary>
    public static TileState ParamToModState(TileParamEnum param) => param switch
    {
        TileParamEnum.ChainLayerCount => TileState.Chained,
        TileParamEnum.IceLayerCount => TileState.IceCube,
        TileParamEnum.VaseLayerCount => TileState.Vase,
        TileParamEnum.EggLayerCount => TileState.Egg,
        TileParamEnum.FlowerPotLayerCount => TileState.FlowerPot,
        _ => TileState.None,
    };

    /// <summary>Returns the full states of all modifiers in a state.</summary>
    public static TileState UnwrapMods(TileState state, bool forSerialization) =>
        TileStateExtensions.JoinFullStatesOfMods(forSerialization ? state & ~TileState.MoneyBagMod : state);

    public static TileSpeciality GetAssetDefaultSpeciality(TileAsset asset) =>
        TileCatalog.Find(asset)?.Speciality ?? TileSpeciality.None;

    /// <summary>Returns the asset that creates a booster.</summary>
    public static TileAsset GetBoosterAsset(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.RowBreaker => TileAsset.RowBreaker,
        TileSpeciality.ColumnBreaker => TileAsset.ColumnBreaker,
        TileSpeciality.Bomb => TileAsset.Bomb,
        TileSpeciality.ColorBomb => TileAsset.ColorBomb,
        TileSpeciality.Propeller => TileAsset.Propeller,
        _ => throw new ArgumentOutOfRangeException(nameof(speciality), speciality, null),
    };

    public static TileState GetSpecialityDefaultState(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.State ?? throw new ArgumentOutOfRangeException(nameof(speciality), speciality, null);

    /// <summary>Returns the damage sources that affect a speciality, before the tile's layers are considered.</summary>
    public static DamageSource GetTileSpecialityAllowedDamageSource(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.DamagedBy ?? DamageSource.AllBase;

    /// <summary>The boosters that a player may apply to a tile of the speciality.</summary>
    public static BoosterItem GetAssetDefaultBoosterApplicability(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.Boosters ?? BoosterItem.All;

    /// <summary>Returns the damage sources that a tile's layers let through.</summary>
    public static DamageSource GetTileStateAllowedDamageSource(TileState state)
    {
        if ((state & TileState.SandMod) != 0)
            return PowerUpOrAdjacent | DamageSource.UsableBoost | DamageSource.SuperBoost;

        DamageSource allowed = DamageSource.None;

        if ((state & (TileState.IceCubeMod | TileState.VaseMod)) != 0)
            allowed |= DamageSources.BoostOrAdjacent;

        if ((state & TileState.ChainMod) != 0)
            allowed |= DamageSource.AllBase;

        if ((state & ColorGatedMods) != 0)
            allowed |= PowerUpOrAdjacent | DamageSource.SameTileKind;

        if ((state & PowerUpOrAdjacentMods) != 0)
            allowed |= PowerUpOrAdjacent;

        if ((state & TileState.GiantPinataMod) != 0)
            allowed |= DamageSources.BoostOnly;

        if ((state & TileState.GondolaMod) != 0)
            allowed |= PowerUpOrAdjacent | DamageSource.Gondola;

        return allowed;
    }

    /// <summary>Returns the damage sources that a chain blocks, even if they are otherwise allowed.</summary>
    public static DamageSource GetTileStateExcludedDamageSOurce(TileState state) =>
        (state & TileState.ChainMod) != 0 ? DamageSource.AdjacentGeneral : DamageSource.None;
}
