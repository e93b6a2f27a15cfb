/*
 * Applies to tiles carrying the VerticalLb flag and sets a fixed angle in place of the base
 * class's reset, so repeated calls don't add up.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Kinds.Specials;

public sealed class VerticalBreakerTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.VerticalLb;

    /// <summary>Rotates the row breaker's sprite upright.</summary>
    public override void ConfigurateRenderer(Tile tile, UiRect rendererTransform) => rendererTransform.LocalAngle = 90;
}
