/*
 * Applies to tiles carrying the Chicken flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class ChickenTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Chicken;
}
