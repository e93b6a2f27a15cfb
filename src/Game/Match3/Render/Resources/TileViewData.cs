using System.Numerics;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How plain tiles of one colour look.</summary>
public sealed class TileViewData
{
    public TileKinds TileKinds { get; init; }

    public Sprite? Sprite { get; set; }

    /// <summary>Tints what the tile breaks into.</summary>
    public Tint Color { get; init; } = Tint.White;

    public DrawEffect? PieceMaterial { get; init; }

    /// <summary>Scales the picture; zero leaves it as it is.</summary>
    public Vector2 CellSize { get; init; }
}
