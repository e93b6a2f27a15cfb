/*
 * Applies to tiles carrying the FireWorks flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class FireWorksTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.FireWorks;
}
