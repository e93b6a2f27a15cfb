/*
 * Applies to tiles carrying the Bowling flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class BowlingTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Bowling;
}
