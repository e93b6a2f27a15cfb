/*
 * Answers which damage sources and which boosters can reach a tile, as flag masks computed from
 * the argument alone. A tile's speciality gives its base masks, which Tile.FromDto looks up again
 * when it restores a tile. The state gives two more: what the layers let through, and what a chain
 * shuts out. Specialities without an arm of their own fall to the broad defaults, AllBase and All,
 * so a new one is open to those until it is listed.
 */
namespace Tilewind.Match3.Model;

public static partial class TileMapper
{
    /// <summary>
    /// CreateBomb is not among these, so the tiles that get this mask cannot be turned into a bomb
    /// by that booster.
    /// </summary>
    private const BoosterItem Tools = BoosterItem.Shovel
        | BoosterItem.Balloon
        | BoosterItem.Wind
        | BoosterItem.Rain
        | BoosterItem.Vertical
        | BoosterItem.Horizontal;

    // What reaches the layer of most mechanics.
    private const DamageSource PowerUpOrAdjacent = DamageSource.PowerUp | DamageSource.AdjacentGeneral;

    /// <summary>
    /// Layers that also react to a source of the matching tile kind, on top of power-ups and
    /// adjacent hits.
    /// </summary>
    private const TileState ColorGatedMods = TileState.ColorCrateMod
        | TileState.SquidMod
        | TileState.SodaMod
        | TileState.DynamiteBoxMod
        | TileState.JellyFishMod;

    /// <summary>
    /// A mod belongs either here or in ColorGatedMods, not in both: the checks add up, so a mod in
    /// both would also accept SameTileKind. A new mod that no check names contributes nothing to
    /// the allowed sources.
    /// </summary>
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

    /// <summary>What damages a tile of the speciality, before its layers are considered.</summary>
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

    /// <summary>What the layers of a tile let through to it.</summary>
    public static DamageSource GetTileStateAllowedDamageSource(TileState state)
    {
        // Sand decides alone. The early return means that a chain or ice under it adds no sources
        // while the sand is there.
        if ((state & TileState.SandMod) != 0)
            return PowerUpOrAdjacent | DamageSource.UsableBoost | DamageSource.SuperBoost;

        // From here on the layers are united, not intersected: each one present can only widen the
        // result. A squid with a chain gets PowerUp, AdjacentGeneral and SameTileKind from the
        // first and AllBase from the second.
        DamageSource allowed = DamageSource.None;

        if ((state & (TileState.IceCubeMod | TileState.VaseMod)) != 0)
            allowed |= DamageSources.BoostOrAdjacent;

        // Another layer may still add AdjacentGeneral to this result; for a chained tile,
        // GetTileStateExcludedDamageSOurce names that flag separately.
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

        // Still None when the state has none of the mods tested above, as for a tile without
        // layers.
        return allowed;
    }

    /// <summary>What a chain keeps from a tile, whatever else would let it through.</summary>
    public static DamageSource GetTileStateExcludedDamageSOurce(TileState state) =>
        (state & TileState.ChainMod) != 0 ? DamageSource.AdjacentGeneral : DamageSource.None;
}
