namespace Tilewind.Formats.Generators.Tables;

/// <summary>
/// Writes down the fields of all tables as plain numbers, for the check of a file. A method for each table would have to be
/// compiled at every start of the game.
/// </summary>
internal sealed class LayoutEmitter(TableDefinition[] tables)
{
    private readonly Dictionary<string, int> _indexes = tables
        .Select((table, index) => (table.Name, index))
        .ToDictionary(pair => pair.Name, pair => pair.index, StringComparer.Ordinal);

    public int IndexOf(TableDefinition table) => _indexes[table.Name];

    public string Emit()
    {
        int start = 0;
        IEnumerable<int> starts = tables.Select(table => start += table.SlotCount);

        var code = new CodeText();
        code.Add("using System;\nusing static Tilewind.Formats.Tables.FieldLayout;\n\nnamespace Tilewind.Formats.Tables;\n");
        code.Open("internal static class TableLayouts");
        code.AddSummary("Where the fields of each table begin. The last number is the count of all fields.");
        code.Add($"public static ReadOnlySpan<ushort> Starts => [0, {string.Join(", ", starts)}];\n");
        code.AddSummary("What each field holds, in the order of their slots.");
        code.Add("public static ReadOnlySpan<ushort> Fields =>\n[");
        foreach (TableDefinition table in tables)
            code.Add($"    {string.Concat(DescribeSlots(table).Select(slot => slot + ", "))}// {table.Name}");

        return code.Add("];").Close().ToString();
    }

    private IEnumerable<string> DescribeSlots(TableDefinition table)
    {
        for (int slot = 0; slot < table.SlotCount; slot++)
        {
            FieldDefinition? field = table.Fields.FirstOrDefault(candidate => candidate.Slot == slot);
            yield return field == null ? "Removed" : Describe(field);
        }
    }

    private string Describe(FieldDefinition field)
    {
        if (field.IsTable)
            return $"{(field.IsList ? "TableList" : "Table")} + {_indexes[field.Type]}";

        if (field.IsText)
            return field.IsKey ? "Key" : field.IsList ? "TextList" : "Text";

        return field.IsList ? "NumberList" : $"Scalar + {field.Scalar!.Size}";
    }
}
