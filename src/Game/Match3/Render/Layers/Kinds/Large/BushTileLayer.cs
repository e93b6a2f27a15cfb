/*
 * Applies to tiles carrying the Bush flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class BushTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Bush;
}
