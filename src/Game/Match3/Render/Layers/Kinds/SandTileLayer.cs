/*
 * Applies to tiles carrying the Sand flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class SandTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Sand;
}
