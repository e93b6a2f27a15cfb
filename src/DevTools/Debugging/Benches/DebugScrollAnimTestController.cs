/*
 * Keeps a plain list of ids beside the entries of a recycling list and makes each change in both,
 * so that a difference between them can be seen. A row's button reports the row's id, which is
 * looked up for its present index; the ids change first, then ListBench repeats the change on the
 * visible list. SetUpRow fills each spawned row from the ids, and OnFrame prints them below the
 * list.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>Adds, removes, moves and focuses the rows of a recycling list, and shows the model that they should match.</summary>
internal sealed class DebugScrollAnimTestController : DebugPanelController
{
    private const float RowHeight = 120;

    private static readonly Vector2 s_listSize = new(1040, 1080);

    /// <summary>
    /// The id at an index belongs to the list entry at the same index, since SetUpRow has nothing
    /// else to go by.
    /// </summary>
    private readonly List<string> _profiles = [];
    private LoopScroll _scrollRect = null!;
    private ListBench _bench = null!;
    private DebugScrollAnimTestListItem _listItemTemplate = null!;
    private UiInputField _selectedItem = null!;
    private UiText _modelOutput = null!;
    private int _profilesCreated;
    /// <summary>
    /// Only "Focus at once" sets this. "Focus smoothly" jumps back here before it scrolls, so
    /// repeated presses show the same journey, for example from row 3 to row 20.
    /// </summary>
    private int _lastFocusedItem;

    protected override void OnInit(DebugRows rows)
    {
        DebugRows model = rows.Line();
        model.Button("Add row", Add);
        model.Button("Refresh", ClearAndRefreshList);
        _selectedItem = model.Input("Selected row");
        DebugRows focus = rows.Line();
        UiInputField index = focus.Input("Index");
        focus.Button("Focus at once", () => _bench.Focus(_lastFocusedItem = index.Number ?? 0));
        focus.Button("Focus smoothly", () =>
        {
            _bench.Focus(_lastFocusedItem);
            _bench.ScrollTo(index.Number ?? 0);
        });
        AddList(rows.Area("Bench", s_listSize.Y));
        _modelOutput = rows.Label();
    }

    protected override void OnFrame() => _modelOutput.Text = string.Concat(_profiles.Select(static uid => uid + "\n"));

    private void AddList(SceneObject area)
    {
        var ui = new UiBuilder();
        // The area stays off until the list has its row template and spawn handler, so that no row
        // appears before SetUpRow can fill it.
        area.SetActive(false);
        _scrollRect = ui.LoopList(area, "List", s_listSize);
        _listItemTemplate =
            ui.ListRow<DebugScrollAnimTestListItem>(_scrollRect, "Row", RowHeight, DebugScrollAnimTestListItem.Build);
        _scrollRect.onItemSpawnedEvent += SetUpRow;
        _bench = new ListBench(_scrollRect);
        area.SetActive(true);
    }

    private void ClearAndRefreshList()
    {
        // Entries and ids are emptied together. The counter can restart at 0 because no older id
        // is left to clash with.
        _scrollRect.SetEntries([]);
        _profiles.Clear();
        _profilesCreated = 0;
    }

    private void Add()
    {
        // The id goes in before the entry: adding the entry may spawn its row, and SetUpRow must
        // then find an id at that index.
        _profiles.Add($"item_{_profilesCreated++}");
        _scrollRect.contentModel.Add(new ListItemData(model: null, _listItemTemplate));
    }

    private void SetUpRow(ILoopScrollListItem item, object? model, int index)
    {
        var row = (DebugScrollAnimTestListItem)item;
        // An index without an id means that the list and the ids disagree. The row then shows
        // "null" and its buttons do nothing.
        if (_profiles.ElementAtOrDefault(index) is not { } uid)
        {
            EngineLog.Error("Profile not found at index: " + index);
            row.Init("null", onDelete: null, onMoveToLast: null, onMoveUp: null, onSelected: null);
            return;
        }

        EngineLog.Info($"Initializing item '{uid}' at index '{index}'");
        row.Init(uid, OnRemoveClick, MoveToEndOnClick, OnMoveUpClick, selected => _selectedItem.Text = selected);
    }

    private void OnRemoveClick(string uid)
    {
        EngineLog.Info($"Remove item clicked for uid: '{uid}'\nitemsList:\n{string.Join(";\n", _profiles)}");
        // The index is looked up at each press because earlier removals and moves shift it. A row
        // whose id is already gone is ignored.
        int index = _profiles.IndexOf(uid);
        if (index < 0)
            return;

        EngineLog.Info($"Removing item at index '{index}'");
        _profiles.RemoveAt(index);
        _bench.Remove(index);
    }

    private void MoveToEndOnClick(string uid)
    {
        EngineLog.Info($"Move to end click for item '{uid}'");
        (int source, int last) = (_profiles.IndexOf(uid), _profiles.Count - 1);
        if (TryMove(source, last))
            _bench.Move(source, last);
    }

    private void OnMoveUpClick(string uid)
    {
        EngineLog.Info($"Move up click for item '{uid}'");
        // If the selected id no longer exists, the first one takes its place as the target.
        if (!_profiles.Contains(_selectedItem.Text))
            _selectedItem.Text = _profiles.FirstOrDefault("");

        (int source, int target) = (_profiles.IndexOf(uid), _profiles.IndexOf(_selectedItem.Text));
        if (TryMove(source, target))
            _bench.Lift(
                source, target, static () => AudioProxy.PlaySound("GenericBurst"),
                static () => AudioProxy.PlaySound("ScrollTick"));
    }

    /// <summary>
    /// Moves an id so that it ends up at the target index, and returns false if there is nothing to
    /// move. From A B C D, moving 0 to 2 gives B C A D, and 3 to 1 gives A D B C. If the source is
    /// found, the target must be a valid index too.
    /// </summary>
    private bool TryMove(int source, int target)
    {
        if (source < 0 || source == target)
            return false;

        string uid = _profiles[source];
        _profiles.RemoveAt(source);
        _profiles.Insert(target, uid);
        return true;
    }
}
