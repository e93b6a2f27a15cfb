/*
 * Applies to tiles carrying the DropItem flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class DropItemTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.DropItem;
}
