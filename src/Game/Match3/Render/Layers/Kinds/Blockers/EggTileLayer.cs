/*
 * Applies to tiles carrying the Egg flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class EggTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Egg;
}
