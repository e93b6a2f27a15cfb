/*
 * Applies to tiles carrying the Sticker flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class StickerTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Sticker;
}
