/*
 * Ties the Soda flag to a state number that holds four colour slots.
 */
namespace Tilewind.Match3.Render.Layers.Kinds;

public sealed class SodaTileLayer : ColorSlotsTileLayer<SodaTileLayer>, IColorSlots
{
    /// <summary>One for each bottle.</summary>
    public static int SlotCount => 4;

    public override TileLayerState State => TileLayerState.Soda;
}
