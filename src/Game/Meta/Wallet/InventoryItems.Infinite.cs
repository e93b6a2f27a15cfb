namespace Tilewind.Meta.Wallet;

// What can be used without end for some minutes; the amount is the minutes.
public static partial class InventoryItems
{
    public const string InfLife = "life_inf";
    public const string InfRocket = "linecrush_inf";
    public const string InfBomb = "bomb_inf";
    public const string InfBolt = "lightningstrike_inf";

    public static readonly IReadOnlyList<string> InfItems = [InfLife, InfRocket, InfBomb, InfBolt];

    public static bool IsInfinite(string uid) => InfItems.Contains(uid);
}
