/*
 * Builds the booster row and the one slot that its panel holds as a template. BoosterList creates
 * the row and wires the panel, and AddItem creates the slot's pieces and stores them in the fields
 * of its BoostListItem.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Ui.Widgets.Boosters;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Ui.Look;

/// <summary>Builds the row of boosters that a level can start with.</summary>
public static class LookBoosters
{
    private const float SlotSize = 168;

    public static BoostsListPanel BoosterList(this UiBuilder ui, SceneObject parent, string name, Vector2? at = null)
    {
        SceneObject row = ui.Object(parent, name, new Vector2(SlotSize), at);
        return row.Add<BoostsListPanel>(panel =>
        {
            // The panel gets the slot size that AddItem builds with, so both have to change
            // together.
            panel._root = (UiRect)row.Transform;
            (panel._buttonWidth, panel._spacing) = (SlotSize, 32);
            panel._freeBoostButton = ui.RoundButton(row, "FreeBoost", "video", SlotSize * 0.8f);
            panel._boostButtonTemplate = AddItem(ui, row);
        });
    }

    private static BoostListItem AddItem(UiBuilder ui, SceneObject row)
    {
        var size = new Vector2(SlotSize);
        // Gives (62, -58), near the slot's lower right corner. Lock, check, plus and quantity
        // share this spot and overlap if shown together.
        var corner = new Vector2((SlotSize / 2) - 22, 26 - (SlotSize / 2));
        SceneObject slot = ui.Object(row, "Booster", size);
        slot.Add<ButtonSound>();
        return slot.Add<BoostListItem>(item =>
        {
            item._equipButton = slot.Add<UiButton>();
            item._animator = slot.Add<Animator>();
            item._bgTransform = ui.Piece(slot, "Ground", "slot", size).Transform;
            item._checkedScale = 1.08f;
            item._icon = ui.LoadedIcon(slot, "Icon", SlotSize * 0.64f, new Vector2(0, 8));
            item._lockedIcon = ui.LoadedIcon(slot, "LockedIcon", SlotSize * 0.64f, new Vector2(0, 8));
            item._lockedIcon.Image!.Style = DrawStyle.Grey;
            item._lockImage = ui.Icon(slot, "Lock", "lock", 68, corner);
            item._selected = ui.Icon(slot, "Check", "check", 68, corner).SceneObject;
            item._addMoreButton = ui.IconButton(slot, "AddMore", "plus", 68, corner);
            item._quantity = ui.Badge(slot, "Quantity", at: corner);
            // The badge call returns the text, so its parent is taken as the holder.
            item._quantityHolder = item._quantity.Transform.Parent!.SceneObject;
            // The timer is 192 wide, 24 more than the slot, and is centred on its upper edge.
            item._infiniteTimer = ui.Countdown(slot, "Timer", SlotSize + 24, new Vector2(0, SlotSize / 2));
        });
    }
}
