/*
 * Applies to tiles carrying the Normal flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class NormalTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Normal;
}
