/*
 * Applies to tiles carrying the GameEventLabel flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class GameEventLabelTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.GameEventLabel;
}
