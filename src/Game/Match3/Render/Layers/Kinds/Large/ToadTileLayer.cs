/*
 * Applies to tiles carrying the Toad flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class ToadTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Toad;
}
