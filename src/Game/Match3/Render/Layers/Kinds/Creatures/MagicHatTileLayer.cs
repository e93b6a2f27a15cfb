/*
 * Applies to tiles carrying the MagicHat flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class MagicHatTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.MagicHat;
}
