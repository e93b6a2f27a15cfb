/*
 * Builds a table from templates and turns its rows into dictionaries and back. OnStarted sizes the
 * templates, creates the headers and wires the buttons. SetData and AddButtonHandler fill rows
 * through Show, and GetData reads back the active ones. The active flag of a row's scene object
 * alone decides whether the row counts as data.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.LevelTools.Tables;

/// <summary>An editable table of texts. A row is a map from column name to cell text.</summary>
/// <remarks>Rows are never destroyed: one that is removed stays in the list, switched off.</remarks>
public sealed class TableLayout : QzvComponent
{
    /// <summary>
    /// Names must be unique, since they serve as dictionary keys.
    /// </summary>
    [Authored]
    internal List<string> _columnNames = [];

    /// <summary>
    /// Matched to the columns by position; a column beyond the end of this list starts empty.
    /// </summary>
    [Authored]
    internal List<string> _defaultValues = [];

    [Authored]
    internal UiRect _headerHolder = null!;

    [Authored]
    internal UiRect _rowsHolder = null!;

    [Authored]
    internal UiText _headerTextTemplate = null!;

    [Authored]
    internal TableLayoutElement _rowTemplate = null!;

    [Authored]
    internal UiButton _addButton = null!;

    [Authored]
    internal UiButton _removeButton = null!;

    private readonly List<TableLayoutElement> _tableElements = [];

    private IEnumerable<TableLayoutElement> ActiveRows => _tableElements.Where(static row => row.SceneObject.ActiveSelf);

    /// <summary>
    /// Refills existing rows from the front and copies the template only when they run out. With
    /// five rows in the list and three passed in, rows 0 to 2 are reused and the other two stay
    /// off.
    /// </summary>
    public void SetData(IReadOnlyList<Dictionary<string, string>> rows)
    {
        foreach (TableLayoutElement row in _tableElements)
            row.SceneObject.SetActive(false);

        for (int i = 0; i < rows.Count; i++)
            Show(i < _tableElements.Count ? _tableElements[i] : AppendRow(), rows[i]);
    }

    public List<Dictionary<string, string>> GetData() => [.. ActiveRows.Select(row => row.GetRowData(_columnNames))];

    /// <summary>
    /// Appends a fresh row even if hidden ones exist, so the new one comes last. After C is removed
    /// from A, B, C, adding D leaves A, B, hidden C, D, and GetData returns A, B, D.
    /// </summary>
    public void AddButtonHandler() => Show(
        AppendRow(),
        _columnNames.Index().ToDictionary(
            static column => column.Item, column => _defaultValues.ElementAtOrDefault(column.Index) ?? ""));

    public void RemoveButtonHandler() => ActiveRows.LastOrDefault()?.SceneObject.SetActive(false);

    protected override void OnStarted()
    {
        // Without columns there is nothing to divide the width by, and the buttons stay unwired.
        if (_columnNames.Count == 0)
            return;

        float width = ((UiRect)Transform).Size.X;
        var rowRect = (UiRect)_rowTemplate.Transform;
        // Sized before the copies below are made. A table 600 wide with four columns gives headers
        // 150 wide.
        _headerTextTemplate.Rect.SetSize(_headerTextTemplate.Rect.Size with { X = width / _columnNames.Count });
        rowRect.SetSize(rowRect.Size with { X = width });
        foreach (string name in _columnNames)
            Templates.Copy(_headerTextTemplate, _headerHolder, active: true).Text = name;

        _addButton.ReplaceOnClick(AddButtonHandler);
        _removeButton.ReplaceOnClick(RemoveButtonHandler);
    }

    private TableLayoutElement AppendRow()
    {
        _tableElements.Add(Templates.Copy(_rowTemplate, _rowsHolder));
        return _tableElements[^1];
    }

    private void Show(TableLayoutElement row, Dictionary<string, string> data)
    {
        row.Apply(data, _columnNames);
        row.SceneObject.SetActive(true);
    }
}
