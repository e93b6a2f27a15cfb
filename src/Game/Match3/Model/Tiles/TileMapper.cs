namespace Tilewind.Match3.Model.Tiles;

/// <summary>Converts between the assets, specialities and states of tiles.</summary>
public static class TileMapper
{
    private const TileState InTransitionNotMatchable = TileState.InTransition | TileState.NotMatchable;

    private const BoosterItem Tools = BoosterItem.Shovel
        | BoosterItem.Balloon
        | BoosterItem.Wind
        | BoosterItem.Rain
        | BoosterItem.Vertical
        | BoosterItem.Horizontal;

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

    // Indexed by speciality; numbers without a speciality hold null.
    private static readonly TileState?[] s_defaultStates = ListDefaultStates();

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

    public static TileSpeciality GetAssetDefaultSpeciality(TileAsset asset) => asset switch
    {
        TileAsset.Undefined or TileAsset.Simple or TileAsset.Tnt => TileSpeciality.None,
        _ => Enum.TryParse(Enum.GetName(asset), out TileSpeciality speciality) ? speciality : TileSpeciality.None,
    };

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

    public static TileState GetSpecialityDefaultState(TileSpeciality speciality)
    {
        if ((uint)speciality < (uint)s_defaultStates.Length && s_defaultStates[(int)speciality] is { } state)
            return state;

        throw new ArgumentOutOfRangeException(nameof(TileSpeciality), speciality, null);
    }

    private static TileState?[] ListDefaultStates()
    {
        TileState?[] states = new TileState?[(int)TileSpeciality.BigMonkey + 1];
        foreach (TileSpeciality speciality in Enum.GetValues<TileSpeciality>())
        {
            states[(int)speciality] = speciality switch
            {
                TileSpeciality.BlinkingTile => TileState.Blinking,
                TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => TileState.LineBreaker,
                _ => Enum.Parse<TileState>(speciality.ToString()),
            };
        }

        return states;
    }

    /// <summary>Returns the damage sources that affect a speciality, before the tile's layers are considered.</summary>
    public static DamageSource GetTileSpecialityAllowedDamageSource(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.Sticker or TileSpeciality.Litter or TileSpeciality.Frame or TileSpeciality.Watermelon
            or TileSpeciality.Mole or TileSpeciality.Toad or TileSpeciality.Bowling or TileSpeciality.Bush
            or TileSpeciality.Soda or TileSpeciality.MagicHat or TileSpeciality.IceBar or TileSpeciality.DynamiteBox
            or TileSpeciality.Shelf or TileSpeciality.JellyFish or TileSpeciality.GoldenScarab or TileSpeciality.Gondola
            or TileSpeciality.FireWorks or TileSpeciality.SlotMachine => DamageSources.AllBaseAndAdjacent,
        TileSpeciality.ColorCrate or TileSpeciality.Squid => DamageSources.ColorGated,
        TileSpeciality.Pinata or TileSpeciality.Safe or TileSpeciality.GiantPinata or TileSpeciality.MetalBar =>
            DamageSources.BoostOnly,
        TileSpeciality.BlinkingTile => DamageSource.LineBreakerArrow
            | DamageSource.AnyBomb
            | DamageSource.Skunk
            | DamageSource.FireWorks,
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb or TileSpeciality.Propeller =>
            DamageSource.AllBase | DamageSource.TapOrSwap,
        TileSpeciality.ColorBomb => DamageSource.TapOrSwap | DamageSource.Propeller,
        TileSpeciality.DropItem => DamageSource.None,
        _ => DamageSource.AllBase,
    };

    /// <summary>The boosters that a player may apply to a tile of the speciality.</summary>
    public static BoosterItem GetAssetDefaultBoosterApplicability(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.Sticker or TileSpeciality.Litter or TileSpeciality.Frame or TileSpeciality.Watermelon
            or TileSpeciality.ColorCrate or TileSpeciality.Pinata => Tools,
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb or TileSpeciality.Propeller =>
            BoosterItem.All & ~BoosterItem.CreateBomb,
        TileSpeciality.ColorBomb => BoosterItem.Wind,
        TileSpeciality.DropItem => BoosterItem.None,
        _ => BoosterItem.All,
    };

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
