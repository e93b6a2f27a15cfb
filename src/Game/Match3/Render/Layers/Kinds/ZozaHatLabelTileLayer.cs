/*
 * Applies to tiles carrying the StealingHatLabel flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class ZozaHatLabelTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.StealingHatLabel;
}
