/*
 * Applies to tiles carrying the FlowerPot flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class FlowerPotTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.FlowerPot;
}
