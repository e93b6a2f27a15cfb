/*
 * Applies to tiles carrying the Bomb flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Specials;

public sealed class BombTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Bomb;
}
