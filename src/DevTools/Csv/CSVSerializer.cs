/*
 * Turns objects into rows of cells by reflection and rows back into objects. For each property
 * FindType picks a column type, which supplies the two header cells and converts the values.
 * Writing takes its columns from the first record, while reading takes them from the names in the
 * second header row and fills only properties marked with FieldAttribute. Writing lets exceptions
 * through to the caller; reading logs them and returns what it has so far.
 */
using System.Reflection;
using System.Text;
using Tilewind.Formats.Wire;

namespace Tilewind.DevTools.Csv;

/// <summary>Writes records as delimited text and reads them back.</summary>
/// <remarks>Every cell is followed by the separator. Nothing is quoted, so a value must not contain a separator.</remarks>
/// <param name="csvTypes">A property takes the first of these that matches it.</param>
public sealed class CSVSerializer(CSVSettings settings, params ICSVType[] csvTypes) : ICSVSerializer
{
    private const string LastColumn = "EditorItemName";
    private const BindingFlags Columns = BindingFlags.Public | BindingFlags.Instance;
    /// <summary>
    /// Row 0 holds the type names and is skipped in reading; records start at row 2.
    /// </summary>
    private const int NameRow = 1;

    private readonly List<ICSVType> _csvTypes = [.. csvTypes];

    public CSVSerializer(params ICSVType[] csvTypes)
        : this(new CSVSettings(';', '\n', IncludeHeaders: true), csvTypes)
    {
    }

    public string Serialize(IEnumerable<object> objs, char overrideCellSeparator = '\0', char overrideRowSeparator = '\0')
    {
        List<object> records = [.. objs];
        if (records.Count == 0)
            return "";

        char cellSeparator = overrideCellSeparator == '\0' ? settings.CellSeparator : overrideCellSeparator;
        char rowSeparator = overrideRowSeparator == '\0' ? settings.RowSeparator : overrideRowSeparator;
        // False sorts before true and the sort is stable, so LastColumn moves to the end and the
        // others keep their order. Each record must have the first one's type or derive from it,
        // or GetValue throws.
        PropertyInfo[] columns =
            [.. records[0].GetType().GetProperties(Columns).OrderBy(static column => column.Name == LastColumn)];
        var text = new StringBuilder();
        if (settings.IncludeHeaders)
        {
            WriteRow(column => FindType(column).TypeName);
            WriteRow(column => FindType(column).GetPropetyName(column));
        }

        foreach (object record in records)
            WriteRow(column => FindType(column).Serialize(column.GetValue(record)));
        return text.ToString();

        void WriteRow(Func<PropertyInfo, string> cellOf)
        {
            foreach (PropertyInfo column in columns)
                text.Append(cellOf(column)).Append(cellSeparator);
            text.Append(rowSeparator);
        }
    }

    public List<T> Deserialize<T>(string? data)
        where T : class, new()
    {
        List<T> records = [];
        try
        {
            ArgumentNullException.ThrowIfNull(data);
            string[] rows = data.Split(settings.RowSeparator);
            PropertyInfo[] fields = Array.FindAll(
                typeof(T).GetProperties(Columns), static property => Attribute.IsDefined(property, typeof(FieldAttribute)));
            // A name without a marked property gives a null column, whose cells are ignored. The
            // separator after the last cell gives one too: "Id;Name;" splits into three names, the
            // third empty.
            PropertyInfo?[] columns = Array.ConvertAll(
                rows[NameRow].Split(settings.CellSeparator), name => Array.Find(fields, field => field.Name == name));
            // The text ends with a row separator, so the split leaves an empty last row, which is
            // dropped here.
            foreach (string row in rows.Skip(NameRow + 1).Where(static row => row.Length > 0))
                records.Add(ReadRow<T>(row, columns));
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }

        return records;
    }

    private T ReadRow<T>(string row, PropertyInfo?[] columns)
        where T : class, new()
    {
        var record = new T();
        foreach ((int index, string cell) in row.Split(settings.CellSeparator).Index())
        {
            // Cells are matched to columns by position. A row with more cells than the name row
            // runs past the array, which ends the reading.
            if (columns[index] is { } column)
                column.SetValue(record, FindType(column).Deserialize(cell, column));
        }

        return record;
    }

    /// <summary>
    /// The first match wins, so a narrow type must stand before a broad one: StringCSVType before
    /// ObjectCSVType, which matches strings as well.
    /// </summary>
    private ICSVType FindType(PropertyInfo column) => _csvTypes.Find(type => type.IsMatch(column))
        ?? throw new NotSupportedException($"No column type matches {column.Name}");
}
