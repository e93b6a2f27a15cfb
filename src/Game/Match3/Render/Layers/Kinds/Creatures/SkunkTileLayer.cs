/*
 * Applies to tiles carrying the Skunk flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class SkunkTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Skunk;
}
