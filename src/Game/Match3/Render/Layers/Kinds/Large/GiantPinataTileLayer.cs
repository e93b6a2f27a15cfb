/*
 * Applies to tiles carrying the GiantPinata flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class GiantPinataTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.GiantPinata;
}
