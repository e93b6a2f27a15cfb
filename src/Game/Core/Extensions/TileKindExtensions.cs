using Tilewind.Match3.Model;

namespace Tilewind.Core.Extensions;

public static class TileKindExtensions
{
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
