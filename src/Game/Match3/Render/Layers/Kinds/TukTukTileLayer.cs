/*
 * Applies to tiles carrying the TukTuk flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class TukTukTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.TukTuk;
}
