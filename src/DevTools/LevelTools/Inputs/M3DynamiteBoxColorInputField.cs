using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>A box holds two sticks of each of its four colours.</summary>
public sealed class M3DynamiteBoxColorInputField : ColorInputField
{
    protected override int Write(int state, int color, int slot) =>
        ColorSlots.Set(ColorSlots.Set(state, color, slot), color, slot + Slots);
}
