/*
 * Joins the files of each language into a table, compares the languages found with those offered
 * in both directions, and only then writes one config file for each, with gaps filled from
 * English.
 */
using FBConfig;
using Tilewind.App.Languages;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>Writes the table of texts of each language that the game offers.</summary>
public sealed class TextStep(IReadOnlyCollection<string> files) : BuildStep
{
    public const string English = "EN";

    public override string Name => "texts";

    public override IReadOnlyCollection<string> Inputs => files;

    public override void Run(StepOutput output)
    {
        Dictionary<string, TextTable> tables = files.GroupBy(TextTable.CodeOf).ToDictionary(group => group.Key, TextTable.Join);
        // Two levels up from a file such as texts/store/EN.json, which is the folder of all
        // features. It needs at least one file.
        string folder = Path.GetDirectoryName(Path.GetDirectoryName(files.First()))!;
        IEnumerable<string> offered = LanguageHelper.GetQPLanguages().Values;
        if (offered.Except(tables.Keys).FirstOrDefault() is { } missing)
            throw new ContentException(folder, $"The texts of {missing} are missing");

        if (tables.Keys.Except(offered).FirstOrDefault() is { } unknown)
        {
            string file = files.First(file => TextTable.CodeOf(file) == unknown);
            throw new ContentException(file, $"The game does not offer the language {unknown}");
        }

        foreach (TextTable table in tables.Values)
        {
            // English is also filled from itself, which changes nothing, so the order of the
            // tables does not matter.
            table.FillFrom(tables[English]);
            var rows = table.Texts.Select(static text => new TextConfigT { Uid = text.Key, Text = text.Value });
            byte[] content = new TextConfigDictT { Values = [.. rows] }.SerializeToBinary();
            ConfigFile.Write(output, LanguageHelper.GetTextConfigName(table.Code), content);
        }
    }
}
