using System.Text.Json;
using System.Text.RegularExpressions;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>The texts of one language, joined from the files of all features.</summary>
public sealed partial class TextTable
{
    private static readonly JsonSerializerOptions s_options = new(ContentJson.Options) { AllowDuplicateProperties = false };

    private readonly Dictionary<string, string> _filesById = [];

    private TextTable(string code) => Code = code;

    public string Code { get; }

    public SortedDictionary<string, string> Texts { get; } = new(StringComparer.Ordinal);

    /// <summary>The language code of a file such as <c>texts/store/EN.json</c>.</summary>
    public static string CodeOf(string file) => Path.GetFileNameWithoutExtension(file);

    /// <summary>Reads the files that the features have for one language.</summary>
    /// <exception cref="ContentException">Two features give the same id.</exception>
    public static TextTable Join(IEnumerable<string> files)
    {
        var table = new TextTable(CodeOf(files.First()));
        foreach (string file in files)
        {
            foreach ((string id, string text) in ContentJson.Read<Dictionary<string, string>>(file, s_options))
            {
                if (!table._filesById.TryAdd(id, file))
                    throw table.Mistake(id, $"{id} is also given in {Path.GetFileName(Path.GetDirectoryName(file))}");

                table.Texts[id] = text;
            }
        }

        return table;
    }

    /// <summary>Fills missing texts from English, and refuses ids that English lacks.</summary>
    public void FillFrom(TextTable english)
    {
        foreach ((string id, string text) in Texts)
        {
            if (!english.Texts.TryGetValue(id, out string? original))
                throw Mistake(id, $"{id} is missing in {english.Code}");

            if (!PlacesIn(text).SetEquals(PlacesIn(original)))
                throw Mistake(id, $"{id} has other placeholders than in {english.Code}");
        }

        foreach ((string id, string text) in english.Texts)
            Texts.TryAdd(id, text);
    }

    private static HashSet<string> PlacesIn(string text) => [.. Placeholder().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Placeholder();

    private ContentException Mistake(string id, string message)
    {
        string file = _filesById[id];
        int line = Array.FindIndex(File.ReadAllLines(file), row => row.Contains($"\"{id}\"", StringComparison.Ordinal));
        return new ContentException(file, message, line + 1);
    }
}
