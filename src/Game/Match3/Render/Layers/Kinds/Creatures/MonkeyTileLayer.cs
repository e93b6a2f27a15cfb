/*
 * Applies to tiles carrying the Monkey flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class MonkeyTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Monkey;
}
