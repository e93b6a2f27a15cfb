/*
 * Applies to tiles carrying the Banana flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class BananaTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Banana;
}
