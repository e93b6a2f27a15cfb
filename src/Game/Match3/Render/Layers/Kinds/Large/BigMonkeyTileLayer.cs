/*
 * Applies to tiles carrying the BigMonkey flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class BigMonkeyTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.BigMonkey;
}
