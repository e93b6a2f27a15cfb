using Engine.Devices;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Levels.Replays;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>Lists the moves of the replay on the clipboard, which the level's debug menu copies there.</summary>
internal sealed class DebugReplayLevelPanelController : DebugPanelController
{
    private UiText _pastedText = null!;
    private DebugRows _listContent = null!;
    private ReplayListItem? _selectedItem;

    protected override void OnInit(DebugRows rows)
    {
        rows.Button("Paste replay", OnPasteData);
        _pastedText = rows.Label();
        _listContent = rows.List("Moves");
    }

    private void OnPasteData()
    {
        var replay = new ReplayLevelSystem();
        try
        {
            replay.SetFromBinaryData(Clipboard.Text);
        }
        catch (InvalidDataException failure)
        {
            EngineLog.Error($"The clipboard holds no replay: {failure.Message}");
            return;
        }

        _pastedText.Text = replay.ToString();
        PopulateListView(replay);
    }

    private void PopulateListView(ReplayLevelSystem replay)
    {
        _selectedItem = null;
        _listContent.Clear();
        foreach ((int index, ReplayLevelSystem.Record record) in replay.Records.Index())
        {
            ReplayListItem row =
                ReplayListItem.Create(_listContent, record, index + 1, replay.AutoBoosters.GetValueOrDefault(index));
            row.OnSelectEvent += OnItemSelected;
        }
    }

    private void OnItemSelected(ReplayListItem item)
    {
        _selectedItem?.SetSelected(false);
        _selectedItem = item;
        item.SetSelected(true);
    }
}
