/*
 * Turns a comma-separated text into one packed number, with GetCurrentValue choosing a colour for
 * each slot and the subclass's Write placing it in the state.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Reads four colour numbers, separated by commas. The last one given fills the remaining slots.</summary>
public abstract class ColorInputField : CustomInputField
{
    protected const int Slots = 4;

    [Authored]
    internal UiInputField _colorInput = null!;

    public override int GetCurrentValue()
    {
        string[] parts = _colorInput.Text.Split(',');
        int state = 0;
        for (int slot = 0; slot < Slots; slot++)
        {
            // The text "3,5" gives the slots 3, 5, 5, 5. Split returns at least one part, so the
            // index stays valid for an empty text.
            var color = (TileKinds)ParseOrZero(parts[Math.Min(slot, parts.Length - 1)]);
            bool isUsable = color is not (TileKinds.Error or TileKinds.Undefined or TileKinds.None or TileKinds.Orange);
            state = Write(state, (int)(isUsable ? color : TileKinds.Blue), slot);
        }

        return state;
    }

    protected abstract int Write(int state, int color, int slot);
}
