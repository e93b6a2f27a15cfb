/*
 * Keeps a pool of input fields that Apply fills by column position and GetRowData reads in the
 * same order. Both need the same column list, because a field does not know its column.
 */
using Tilewind.Core.Components;

namespace Tilewind.DevTools.LevelTools.Tables;

/// <summary>One row of a <see cref="TableLayout"/>, with a text input for each column.</summary>
public sealed class TableLayoutElement : QzvComponent
{
    [Authored]
    internal UiInputField _rowInputTemplate = null!;

    private readonly List<UiInputField> _rowInputFields = [];

    public void Apply(IReadOnlyDictionary<string, string> rowData, IReadOnlyList<string> columnNames)
    {
        // Fields are added but never removed; those beyond the column count are emptied and
        // switched off below.
        while (_rowInputFields.Count < columnNames.Count)
            _rowInputFields.Add(Templates.Copy(_rowInputTemplate, Transform));

        foreach ((int index, UiInputField input) in _rowInputFields.Index())
        {
            string? column = columnNames.ElementAtOrDefault(index);
            input.SceneObject.SetActive(column is not null);
            // A column missing from the data shows a notice in its cell instead of throwing.
            input.Text = column is null ? "" : rowData.GetValueOrDefault(column, $"{column} not found");
        }
    }

    /// <summary>
    /// Zip stops at the shorter list, so a row that was never filled gives an empty dictionary.
    /// </summary>
    public Dictionary<string, string> GetRowData(IReadOnlyList<string> columnNames) => columnNames.Zip(_rowInputFields)
        .Where(static cell => cell.Second.SceneObject.ActiveSelf)
        .ToDictionary(static cell => cell.First, static cell => cell.Second.Text);
}
