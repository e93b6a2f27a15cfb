/*
 * Applies to tiles carrying the Shelf flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class ShelfTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Shelf;
}
