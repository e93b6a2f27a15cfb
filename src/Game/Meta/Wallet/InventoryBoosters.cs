/*
 * Keeps the booster ids as constants, which can stand in switch patterns and in other lists, and
 * gathers the same ids in one list for lookups at run time. Nothing ties the list to the
 * constants, so a new booster has to be entered in both.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>Ids of the boosters; whatever else the player owns is an item.</summary>
public static class InventoryBoosters
{
    public const string ShovelBooster = "shovel";
    public const string LineCrushBooster = "linecrush";
    public const string BombBooster = "bomb";
    public const string LightningStrikeBooster = "lightningstrike";
    public const string PropellerBooster = "propeller";
    public const string PropellerBoosterButler = "propeller_butler";
    public const string BombBoosterButler = "bomb_butler";
    /// <summary>
    /// String comparison in C# is case-sensitive by default, so the capital letter here and in
    /// "lineBreaker_butler" must be kept wherever these ids are written.
    /// </summary>
    public const string ColorBombBoosterButler = "colorBomb_butler";
    public const string LineBreakerBoosterButler = "lineBreaker_butler";
    public const string ExtraMovesButler = "extra_move_butler";
    public const string VerticalBooster = "vertical";
    public const string HorizontalBooster = "horizontal";
    public const string ReshuffleBooster = "reshuffle";

    public static readonly IReadOnlyList<string> AllBoosters =
    [
        ShovelBooster,
        LineCrushBooster,
        BombBooster,
        LightningStrikeBooster,
        PropellerBooster,
        PropellerBoosterButler,
        BombBoosterButler,
        ColorBombBoosterButler,
        LineBreakerBoosterButler,
        ExtraMovesButler,
        VerticalBooster,
        HorizontalBooster,
        ReshuffleBooster,
    ];
}
