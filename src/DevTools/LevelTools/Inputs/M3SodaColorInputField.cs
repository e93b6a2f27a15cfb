/*
 * Writes each of the four colours once, into the slot it came from.
 */
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.DevTools.LevelTools.Inputs;

public sealed class M3SodaColorInputField : ColorInputField
{
    protected override int Write(int state, int color, int slot) => ColorSlots.Set(state, color, slot);
}
