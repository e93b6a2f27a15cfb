/*
 * Applies to tiles carrying the SlotMachine flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class SlotMachineTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.SlotMachine;
}
