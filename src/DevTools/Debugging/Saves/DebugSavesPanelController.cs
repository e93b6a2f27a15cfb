/*
 * Connects the slot cards to LocalSavesManager, which keeps the slots and their files, and to
 * SlotTransfer, which moves a saved game to and from the running game. Adding, saving, clearing
 * and deleting go through Change, which does the file work and then rebuilds the cards from the
 * manager's list. Renaming and loading use LogFileErrors alone and leave the cards standing.
 * OnInit creates the list before its first call of Change, which fills it.
 */
using Tilewind.App;
using Tilewind.App.Constants;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;

namespace Tilewind.DevTools.Debugging.Saves;

/// <summary>Lists the save slots. Loading one restarts the game.</summary>
internal sealed class DebugSavesPanelController : DebugPanelController
{
    private readonly LocalSavesManager _manager = new();
    private SlotTransfer _transfer = null!;
    private DebugRows _list = null!;
    /// <summary>
    /// Blocks a second load while one is under way. It stays set after a successful load, because
    /// the game restarts then.
    /// </summary>
    private bool _isLoading;

    protected override void OnInit(DebugRows rows)
    {
        _transfer = new SlotTransfer(DebugScreenController.Context, _manager);
        rows.Button("New slot", () => Change(AddSlot));
        _list = rows.List("Slots");
        Change(() => _manager.LoadSlotsDataVer2(allowLoadV1: true));
    }

    private static void LogFileErrors(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The save slots can't be read or written: {failure.Message}");
        }
    }

    /// <summary>Works on the slots' files and lists the slots again.</summary>
    private void Change(Action work)
    {
        LogFileErrors(work);
        // The cards are rebuilt even after a logged file error, so they show whatever state the
        // manager's list was left in.
        _list.Clear();
        foreach (SlotDataContainer slot in _manager.Slots)
        {
            DebugSavesManagerListItem.Add(
                _list,
                slot,
                onSave: () => Change(() => Save(slot)),
                onLoad: () => LogFileErrors(() => LoadAsync(_manager.LoadBytesFromSaveFile(slot.FileNameDataFile)).Forget()),
                onClear: () => Change(() => Clear(slot)),
                onDelete: () => Change(() => Delete(slot)),
                onMetaChanged: name => LogFileErrors(() => Rename(slot, name)));
        }
    }

    private void AddSlot()
    {
        // The new index follows that of the last slot: after index 4 comes index 5, named "Slot
        // 6". An empty list starts at 0 with "Slot 1".
        int index = _manager.Slots.Count == 0 ? 0 : _manager.Slots[^1].SaveSlotIndex + 1;
        var slot = new SlotDataContainer { Name = $"Slot {index + 1}", SaveSlotIndex = index };
        // Writing comes before adding, so a slot whose metadata file can't be written doesn't
        // enter the list.
        _manager.SaveSlotMetaData(slot);
        _manager.Slots.Add(slot);
    }

    private void Rename(SlotDataContainer slot, string name)
    {
        // An edit also ends when the row of a deleted slot goes.
        if (name == slot.Name || !_manager.Slots.Contains(slot))
            return;

        slot.Name = name;
        _manager.SaveSlotMetaData(slot);
    }

    private void Save(SlotDataContainer slot)
    {
        // The data file is written first. If that fails, the metadata keeps describing the
        // previous save.
        if (!_transfer.TrySaveGameStateInFileName(slot.FileNameDataFile, out string lastLevel))
            return;

        (slot.Version, slot.MaxLevel) = (CurrentBundleVersion.GetVersion(), lastLevel);
        slot.SaveDate = GameLoop.Current.Clock.GetLocalNow().Ticks;
        _manager.SaveSlotMetaData(slot);
    }

    private async Task LoadAsync(byte[] save)
    {
        if (_isLoading)
            return;

        _isLoading = true;
        var restarter = Resolve<IRestartable>();

        // The running game stays as it is unless the slot could be stored.
        if (await _transfer.TryLoadSaveGameToLocalStorage(save) && await _transfer.TryLoadSaveGameIntoRuntimeState(save))
            restarter.Restart(logout: false);
        else
            _isLoading = false;
    }

    private void Clear(SlotDataContainer slot)
    {
        (slot.Version, slot.MaxLevel, slot.SaveDate) = ("", "", 0);
        _manager.SaveSlotMetaData(slot);
        _manager.DeleteSaveFile(slot.FileNameDataFile);
    }

    private void Delete(SlotDataContainer slot)
    {
        // Slots are found by their metadata files, so this one goes first: if deleting the data
        // file then fails, the slot still doesn't come back at the next listing.
        _manager.DeleteSaveFile(slot.FileNameMetaFile);
        _manager.Slots.Remove(slot);
        _manager.DeleteSaveFile(slot.FileNameDataFile);
    }
}
