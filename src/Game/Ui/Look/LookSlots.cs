/*
 * Builds a square slot button with its picture, badge, plus, check and lock. All of these parts
 * are created up front, whatever the state, and handed to the `SlotButton`, whose `Show` then
 * applies the state and text.
 */
using System.Numerics;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Ui.Look;

/// <summary>Builds slots for boosters and other items.</summary>
public static class LookSlots
{
    private const float NaturalSize = 144;

    public static SlotButton Slot(
        this UiBuilder ui,
        SceneObject parent,
        string name,
        string icon,
        float size = 232,
        Vector2? at = null,
        SlotState state = SlotState.Owned,
        string text = "")
    {
        // The borders of the slot grow less than the slot itself.
        float scale = float.Lerp(1, size / NaturalSize, 0.4f);
        // A size of 232 is 1.61 times the natural one, but the borders scale by only about 1.24.
        SceneObject slot = ui.Piece(parent, name, "slot", new Vector2(size), at, scale).SceneObject;
        // The lower right corner, shared by badge, plus and check; (86, -82) for a size of 232.
        var corner = new Vector2((size / 2) - 30, 34 - (size / 2));
        slot.Add<UiPressLook>();
        slot.Add<ButtonSound>();
        return slot.Add<SlotButton>(button =>
        {
            button._icon = ui.Icon(slot, "Icon", icon, size * 0.62f, new Vector2(0, size * 0.05f));
            // `Badge` returns its text, so the parent is taken to get the whole badge.
            button._badge = ui.Badge(slot, "Badge", at: corner).Transform.Parent!.SceneObject;
            button._plus = ui.Icon(slot, "Plus", "plus", 76, corner).SceneObject;
            button._check = ui.Icon(slot, "Check", "check", 80, corner).SceneObject;
            button._lock = AddLock(ui, slot, size);
            button.Show(state, text);
        });
    }

    /// <summary>
    /// Groups picture and level plate under one object, so that they can be switched together.
    /// </summary>
    private static SceneObject AddLock(UiBuilder ui, SceneObject slot, float size)
    {
        SceneObject closed = ui.Object(slot, "Lock", new Vector2(size));
        ui.Icon(closed, "Picture", "lock", size * 0.52f, new Vector2(0, size * 0.06f));
        ui.Plate(closed, "Level", "", size * 0.92f, new Vector2(0, 26 - (size / 2)));
        return closed;
    }
}
