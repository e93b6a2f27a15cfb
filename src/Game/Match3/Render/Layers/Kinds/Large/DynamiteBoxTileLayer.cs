/*
 * Treats a dynamite box's state number as a row of colour slots, one per stick, and computes the
 * number that remains once a stick of a given colour is gone.
 */
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class DynamiteBoxTileLayer : ColorSlotsTileLayer<DynamiteBoxTileLayer>, IColorSlots
{
    /// <summary>
    /// Taken from the model's tile, so that the model and the view agree on the number of slots.
    /// </summary>
    public const int NumberOfSticks = DynamiteBoxTile.NumberOfSticks;

    public static int SlotCount => NumberOfSticks;

    public override TileLayerState State => TileLayerState.DynamiteBox;

    /// <summary>Empties the lowest slot that holds the colour.</summary>
    public static int RemoveColorFromState(int state, int colorNum) =>
        ColorSlots.IndexOf(state, colorNum, SlotCount) is >= 0 and int slot ? ColorSlots.Set(state, 0, slot) : state;
}
