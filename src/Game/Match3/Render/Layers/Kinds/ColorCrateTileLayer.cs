/*
 * Applies to tiles carrying the ColorCrate flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class ColorCrateTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.ColorCrate;
}
