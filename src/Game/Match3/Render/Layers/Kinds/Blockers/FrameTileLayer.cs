/*
 * Applies to tiles carrying the Frame flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class FrameTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Frame;
}
