/*
 * Applies to tiles carrying the Watermelon flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class WatermelonTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Watermelon;
}
