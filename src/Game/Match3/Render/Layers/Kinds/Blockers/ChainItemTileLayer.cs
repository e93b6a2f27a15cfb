/*
 * Applies to tiles carrying the Chained flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class ChainItemTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Chained;
}
