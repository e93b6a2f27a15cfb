using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public static class TileKindExtensions
{
    public static bool IsColored(this TileKinds kind) => kind > TileKinds.None;

    /// <summary>Returns the colour's bit in a colour mask, or 0 for a value that is not a colour.</summary>
    public static int ToBit(this TileKinds kind) => kind.IsColored() ? 1 << (int)kind : 0;

    public static GoalType ToGoalType(this TileKinds kind) =>
        kind is >= TileKinds.Green and <= TileKinds.White
            ? (GoalType)((long)GoalType.Green << (kind - TileKinds.Green))
            : GoalType.None;

    /// <summary>The name under which pictures, skins and particles of a colour are found.</summary>
    public static string GetSkinColor(this TileKinds kind) => kind switch
    {
        TileKinds.Green => "green",
        TileKinds.Yellow => "yellow",
        TileKinds.Blue => "blue",
        TileKinds.Red => "red",
        TileKinds.Purple => "purple",
        TileKinds.White => "white",

        // Figures are drawn in orange, so that is how they look without a skin.
        _ => "default",
    };
}
