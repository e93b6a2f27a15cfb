/*
 * Applies to tiles carrying the Pinata flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class PinataTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Pinata;
}
