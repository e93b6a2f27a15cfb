using System.Collections;
using System.Text.Json;
using Core.Configs;
using FBConfig;
using Tilewind.Config;
using Tilewind.Config.Resolvers;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>The source file of one table, named after it: a JSON object for each row, by id.</summary>
public sealed class RowFile
{
    private static readonly JsonSerializerOptions s_options = new(ContentJson.Options)
    {
        AllowDuplicateProperties = false,
        Converters = { new PairListConverter(), new GlobePointConverter() },
    };

    private static readonly Dictionary<Type, GroupedTable> s_grouped = GroupedTables.Open(default);

    private RowFile(string file, Type rowType, SortedDictionary<string, object> rows)
    {
        File = file;
        RowType = rowType;
        Rows = rows;
    }

    public string File { get; }

    public Type RowType { get; }

    /// <summary>The object forms of the rows in the order in which the game looks for them.</summary>
    public SortedDictionary<string, object> Rows { get; }

    /// <summary>True for a table that travels in the same file as most others.</summary>
    public bool IsGrouped => s_grouped.ContainsKey(RowType);

    public static RowFile Read(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        if (ConfigTypeRegistry.All.GetValueOrDefault(name) is not { IsValueType: true } rowType || !IsRead(rowType))
            throw new ContentException(file, $"The game reads no table '{name}'");

        Type form = ConfigTypeRegistry.All[name + "T"];
        var rows = new SortedDictionary<string, object>(StringComparer.Ordinal);
        Type table = typeof(Dictionary<,>).MakeGenericType(typeof(string), form);
        foreach (DictionaryEntry row in (IDictionary)ContentJson.Read(file, table, s_options))
        {
            form.GetProperty(nameof(TextConfigT.Uid))!.SetValue(row.Value, row.Key);
            rows.Add((string)row.Key, row.Value!);
        }

        return new RowFile(file, rowType, rows);
    }

    /// <summary>Returns an error at the first line of the row that contains the value.</summary>
    public ContentException Mistake(string uid, string value, string message)
    {
        string[] lines = System.IO.File.ReadAllLines(File);
        int row = Math.Max(0, Array.FindIndex(lines, line => line.Contains($"\"{uid}\"", StringComparison.Ordinal)));
        int place = Array.FindIndex(lines, row, line => line.Contains($"\"{value}\"", StringComparison.Ordinal));
        return new ContentException(File, message, Math.Max(row, place) + 1);
    }

    private static bool IsRead(Type rowType) =>
        s_grouped.ContainsKey(rowType) || StartupConfigs.AllResolvers.Any(file => file.GetName() == ConfigUtils.GetKey(rowType));
}
