/*
 * Applies to tiles carrying the Bee flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class BeeTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Bee;
}
