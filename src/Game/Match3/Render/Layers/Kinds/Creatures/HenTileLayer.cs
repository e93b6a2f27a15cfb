/*
 * Applies to tiles carrying the Hen flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class HenTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Hen;
}
