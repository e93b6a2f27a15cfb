/*
 * Applies to tiles carrying the Blinking flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class BlinkingTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Blinking;
}
