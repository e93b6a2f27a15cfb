using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.Match3.Render.Layers;

/// <summary>The layer of a tile that keeps several colours in one number; 0 stands for an empty slot.</summary>
public abstract class ColorSlotsTileLayer<TLayer> : TileLayerBase
    where TLayer : IColorSlots
{
    /// <summary>Returns the colour in a slot, or the state itself if there is no such slot.</summary>
    public static int GetColorNumFromState(int state, int index) => HasSlot(index) ? ColorSlots.Get(state, index) : state;

    public static int SetColorNumInState(int state, int colorNum, int index) =>
        HasSlot(index) ? ColorSlots.Set(state, colorNum, index) : state;

    public static TileKinds EncodedNumToColor(int bitMaskNum) =>
        (bitMaskNum & 7) is not 0 and int color ? (TileKinds)color : TileKinds.Undefined;

    public static int ColorToEncodedNum(TileKinds color) => ColorSlots.Encode(color);

    /// <summary>Whether a slot of the state holds this colour; colour 0 asks for an empty slot.</summary>
    public static bool IsColorStateExistInState(int state, int colorNum) =>
        ColorSlots.IndexOf(state, colorNum, TLayer.SlotCount) >= 0;

    /// <summary>Writes the colours of the first slots; empty ones become undefined.</summary>
    public static void ExtractTileKindsFromInt(int stateNum, TileKinds[] output, int count)
    {
        for (int i = 0; i < count; i++)
            output[i] = EncodedNumToColor(ColorSlots.Get(stateNum, i));
    }

    private static bool HasSlot(int index) => index >= 0 && index < TLayer.SlotCount;
}
