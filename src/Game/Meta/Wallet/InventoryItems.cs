namespace Tilewind.Meta.Wallet;

/// <summary>Ids of what the player can own.</summary>
public static partial class InventoryItems
{
    public const string PlusOne = "plusone";
    public const string ExtraMoves = "extra_moves_5";
    public const string WeeklyTournament = "weekly_tournament";
    public const string AdminSuperDiscoBall = "sdb_toggle";
    public const string ExtraMoveBooster = "extra_move";
    public const string SpecialReward = "special_reward";

    // Things that come by post.
    public const string Shirt = "tshirt";
    public const string Mug = "mug";
    public const string Portrait = "portrait";
    public const string Hat = "hat";

    public static readonly IReadOnlyList<string> BoosterUids =
    [
        InventoryBoosters.ShovelBooster,
        InventoryBoosters.LineCrushBooster,
        InventoryBoosters.BombBooster,
        InventoryBoosters.LightningStrikeBooster,
        InventoryBoosters.VerticalBooster,
        InventoryBoosters.HorizontalBooster,
        InfLife,
        InfRocket,
        InfBomb,
        InfBolt,
        ExtraMoves,
    ];

    public static readonly IReadOnlyList<string> OrderOfPhysicalRewards = [Shirt, Mug, Portrait, Hat];
}
