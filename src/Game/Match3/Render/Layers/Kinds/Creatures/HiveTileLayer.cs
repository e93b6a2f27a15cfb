/*
 * Applies to tiles carrying the Hive flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class HiveTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Hive;
}
