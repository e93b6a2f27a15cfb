/*
 * Applies to tiles carrying the Bird flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class BirdTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Bird;
}
