/*
 * Applies to tiles carrying the Animal flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class AnimalTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Animal;
}
