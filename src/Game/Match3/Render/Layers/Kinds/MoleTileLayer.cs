/*
 * Applies to tiles carrying the Mole flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class MoleTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Mole;
}
