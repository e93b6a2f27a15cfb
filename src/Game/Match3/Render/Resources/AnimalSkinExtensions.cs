using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

public static class AnimalSkinExtensions
{
    /// <summary>The name of the animal's template; null for an unknown animal.</summary>
    public static string? ToPrefabName(this AnimalSkin skin) => Enum.IsDefined(skin) ? skin.ToString() : null;

    /// <summary>The name of the animal's icon; null for an unknown animal.</summary>
    public static string? ToSpriteName(this AnimalSkin skin) => Enum.IsDefined(skin) ? $"{skin}_Sprite" : null;
}
