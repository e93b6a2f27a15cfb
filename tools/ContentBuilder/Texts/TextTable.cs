using System.Text.Json;
using System.Text.RegularExpressions;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>The texts of one language, as its file in the repository has them.</summary>
public sealed partial class TextTable
{
    private static readonly JsonSerializerOptions s_options = new(ContentJson.Options) { AllowDuplicateProperties = false };

    private TextTable(string file, SortedDictionary<string, string> texts)
    {
        File = file;
        Texts = texts;
    }

    public string File { get; }

    public string Code => Path.GetFileNameWithoutExtension(File);

    public SortedDictionary<string, string> Texts { get; }

    public static TextTable Read(string file) =>
        new(file, new(ContentJson.Read<Dictionary<string, string>>(file, s_options), StringComparer.Ordinal));

    /// <summary>Takes what is missing from the English texts, and refuses what those don't have.</summary>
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
        int line = Array.FindIndex(System.IO.File.ReadAllLines(File), row => row.Contains($"\"{id}\"", StringComparison.Ordinal));
        return new ContentException(File, message, line + 1);
    }
}
