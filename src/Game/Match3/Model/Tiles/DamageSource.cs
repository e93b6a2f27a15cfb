/*
 * Gives each cause of a hit its own bit, so that a tile can state what may damage it as one mask.
 * The named combinations below the single bits build on each other, so adding a bit to PowerUp
 * also widens AddsToSuperBoost and AllBase.
 */
namespace Tilewind.Match3.Model.Tiles;

/// <summary>What causes a hit.</summary>
[Flags]
public enum DamageSource
{
    None = 0,
    Adjacent = 0x1,
    Gondola = 0x4,
    LineBreakerArrowHor = 0x40,
    Bomb = 0x80,
    Skunk = 0x100,
    FireWorks = 0x200,
    Dynamite = 0x400,
    Whirlpool = 0x800,
    RemoveColorTiles = 0x1000,
    TukTuk = 0x2000,
    AutoMatch = 0x4000,
    UsableBoost = 0x40000,
    EndGame = 0x80000,
    MultiBomb = 0x100000,
    LineBreakerArrowVer = 0x200000,
    SameTileKind = 0x400000,
    Swap = 0x800000,
    DTap = 0x1000000,
    BoostClear = 0x2000000,
    SuperBoost = 0x4000000,
    AdjacentFromBoost = 0x8000000,
    SmallCross = 0x10000000,
    Propeller = 0x20000000,
    PropellerCombo = 0x40000000,
    /// <summary>
    /// Takes the sign bit, so masks containing it are negative; test them with != 0, not &gt; 0.
    /// </summary>
    InputMatch = int.MinValue,

    AnyBomb = Bomb | MultiBomb,
    Match = AutoMatch | InputMatch,
    PropellerOrPropellerCombo = Propeller | PropellerCombo,
    AdjacentGeneral = Adjacent | AdjacentFromBoost,
    ScoreRendering = None,
    /// <summary>
    /// Covers both directions: 0x40 | 0x200000 = 0x200040.
    /// </summary>
    LineBreakerArrow = LineBreakerArrowHor | LineBreakerArrowVer,
    TapOrSwap = Swap | DTap,
    TargetingMechanics = Skunk | FireWorks | Propeller | PropellerCombo,
    ForceSkipDestroyAnim = Match | TapOrSwap | BoostClear,
    PowerUp = LineBreakerArrow | AnyBomb | TukTuk | BoostClear | SmallCross | PropellerOrPropellerCombo,
    /// <summary>
    /// Double taps count here but swaps do not, hence DTap instead of TapOrSwap.
    /// </summary>
    AddsToSuperBoost = PowerUp | UsableBoost | DTap,

    /// <summary>Every single source but the adjacent ones, gondolas, same colours, swaps and double taps.</summary>
    AllBase = PowerUp | Skunk | FireWorks | Dynamite | Whirlpool | RemoveColorTiles | Match | UsableBoost | EndGame | SuperBoost,
}
