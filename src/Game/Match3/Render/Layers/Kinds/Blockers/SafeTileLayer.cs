/*
 * Applies to tiles carrying the Safe flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class SafeTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Safe;
}
