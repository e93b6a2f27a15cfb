/*
 * Applies to tiles carrying the GoldenScarab flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class GoldenScarabTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.GoldenScarab;
}
