/*
 * Applies to tiles carrying the ColorBomb flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Specials;

public sealed class ColorBombTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.ColorBomb;
}
