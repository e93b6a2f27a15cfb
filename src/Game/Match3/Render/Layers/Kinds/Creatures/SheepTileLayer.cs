/*
 * Applies to tiles carrying the Sheep flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class SheepTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Sheep;
}
