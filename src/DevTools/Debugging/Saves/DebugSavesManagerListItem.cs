/*
 * Lays out a slot's name field, summary and buttons, and leaves the work to the callbacks that
 * DebugSavesPanelController passes in.
 */
using Tilewind.DevTools.Debugging.Kit;

namespace Tilewind.DevTools.Debugging.Saves;

/// <summary>Builds the card of one save slot.</summary>
internal static class DebugSavesManagerListItem
{
    /// <param name="onMetaChanged">Gets the name when an edit of it ends.</param>
    public static void Add(
        DebugRows list,
        SlotDataContainer slot,
        Action onSave,
        Action onLoad,
        Action onClear,
        Action onDelete,
        Action<string> onMetaChanged)
    {
        DebugRows card = list.Card("Slot");
        card.Input("Slot name", slot.Name).FocusLost.Add(onMetaChanged);
        card.Label(string.Join("   ", slot.FileNameV2, slot.Version, slot.MaxLevel, slot.GetDateString()));
        DebugRows buttons = card.Line();
        buttons.Button("Save", onSave);
        // An empty Version marks a slot without a save. This is checked once, so the card must be
        // rebuilt after a save or clear.
        buttons.Button("Load", onLoad).SetUsable(slot.Version.Length > 0);
        buttons.Button("Clear", onClear);
        buttons.Button("Delete", onDelete);
    }
}
