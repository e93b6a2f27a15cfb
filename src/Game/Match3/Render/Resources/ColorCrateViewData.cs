/*
 * Pairs a tile kind with its crate's tints and pictures; unset tints are white, and unset pictures
 * stay null.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How crates of one colour look.</summary>
public sealed class ColorCrateViewData
{
    public TileKinds Kind { get; init; }

    public Tint Color { get; init; } = Tint.White;

    public Tint ExplosionColor { get; init; } = Tint.White;

    public Sprite? MainSprite { get; init; }

    public Sprite? SecondarySprite { get; init; }
}
