namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>Packs several colours into one integer, three bits per slot. 0 is an empty slot.</summary>
public static class ColorSlots
{
    private const int BitsPerSlot = 3;
    private const int SlotMask = (1 << BitsPerSlot) - 1;

    /// <summary>Returns the slot value for a colour, or 0 for an undefined colour.</summary>
    public static int Encode(TileKinds kind) => Math.Max(0, (int)kind);

    public static int Get(int state, int slot) => (state >> (slot * BitsPerSlot)) & SlotMask;

    public static int Set(int state, int color, int slot) =>
        (state & ~(SlotMask << (slot * BitsPerSlot))) | (color << (slot * BitsPerSlot));

    /// <summary>The lowest slot with the colour, or -1.</summary>
    public static int IndexOf(int state, int color, int slotCount)
    {
        for (int slot = 0; slot < slotCount; slot++)
        {
            if (Get(state, slot) == color)
                return slot;
        }

        return -1;
    }

    /// <summary>How many of the slots from <paramref name="from"/> on hold the colour, or any colour for 0.</summary>
    public static int Count(int state, int color, int from, int to)
    {
        int count = 0;
        for (int slot = from; slot < to; slot++)
            count += IsMatch(Get(state, slot), color) ? 1 : 0;

        return count;
    }

    /// <summary>Returns the n-th slot that holds the colour (any colour for 0), or -1 if there are fewer.</summary>
    public static int Find(int state, int color, int from, int to, int place)
    {
        for (int slot = from; slot < to; slot++)
        {
            if (IsMatch(Get(state, slot), color) && place-- == 0)
                return slot;
        }

        return -1;
    }

    private static bool IsMatch(int held, int wanted) => wanted == 0 ? held != 0 : held == wanted;
}
