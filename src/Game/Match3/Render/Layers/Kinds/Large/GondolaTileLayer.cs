/*
 * Applies to tiles carrying the Gondola flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class GondolaTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Gondola;
}
