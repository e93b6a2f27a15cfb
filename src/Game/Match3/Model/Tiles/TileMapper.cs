namespace Tilewind.Match3.Model.Tiles;

/// <summary>Converts between the assets, specialities and states of tiles.</summary>
public static class TileMapper
{
    private const TileState InTransitionNotMatchable = TileState.InTransition | TileState.NotMatchable;

    // Mods that let the same damage through are joined, because every hit asks for them.
    private static readonly (TileState Mods, DamageSource Allowed)[] s_damageThroughMods =
    [
        (TileState.IceCubeMod | TileState.VaseMod, DamageSources.BoostOrAdjacent),
        (TileState.ChainMod, DamageSource.AllBase),
        .. TileCatalog.All
            .GroupBy(static tile => tile.ModDamagedBy, static tile => tile.Mod)
            .Select(static group => (group.Aggregate(static (mods, mod) => mods | mod), group.Key)),
    ];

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
    public static TileAsset GetBoosterAsset(TileSpeciality speciality) =>
        TileCatalog.Find(speciality) is { } definition && definition.Has(TileTraits.Booster)
            ? definition.Asset
            : throw new ArgumentOutOfRangeException(nameof(speciality), speciality, null);

    public static TileState GetSpecialityDefaultState(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.State ?? throw new ArgumentOutOfRangeException(nameof(speciality), speciality, null);

    /// <summary>Returns the damage sources that affect a speciality, before the tile's layers are considered.</summary>
    public static DamageSource GetTileSpecialityAllowedDamageSource(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.DamagedBy ?? DamageSource.AllBase;

    /// <summary>The boosters that a player may apply to a tile of the speciality.</summary>
    public static BoosterItem GetAssetDefaultBoosterApplicability(TileSpeciality speciality) =>
        TileCatalog.Find(speciality)?.Boosters ?? BoosterItem.All;

    /// <summary>Returns the damage sources that a tile's layers let through.</summary>
    /// <remarks>Sand decides alone, whatever lies under it.</remarks>
    public static DamageSource GetTileStateAllowedDamageSource(TileState state)
    {
        if ((state & TileState.SandMod) != 0)
            state = TileState.SandMod;

        DamageSource allowed = DamageSource.None;
        foreach ((TileState mods, DamageSource source) in s_damageThroughMods)
        {
            if ((state & mods) != 0)
                allowed |= source;
        }

        return allowed;
    }

    /// <summary>Returns the damage sources that a chain blocks, even if they are otherwise allowed.</summary>
    public static DamageSource GetTileStateExcludedDamageSOurce(TileState state) =>
        (state & TileState.ChainMod) != 0 ? DamageSource.AdjacentGeneral : DamageSource.None;
}
