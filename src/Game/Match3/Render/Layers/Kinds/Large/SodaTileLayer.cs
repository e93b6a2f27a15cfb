namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class SodaTileLayer : ColorSlotsTileLayer<SodaTileLayer>, IColorSlots
{
    /// <summary>There is one slot for each bottle.</summary>
    public static int SlotCount => 4;

    public override TileLayerState State => TileLayerState.Soda;
}
