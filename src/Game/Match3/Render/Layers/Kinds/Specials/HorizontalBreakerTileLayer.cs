/*
 * Applies to tiles carrying the HorizontalLb flag and leaves their object unrotated.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Specials;

public sealed class HorizontalBreakerTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.HorizontalLb;
}
