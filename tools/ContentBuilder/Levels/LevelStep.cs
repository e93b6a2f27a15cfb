using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Content;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Level = Tilewind.Match3.Model.Level;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Turns the texts of all levels into board files, the table of levels and the spawners they share.</summary>
public sealed class LevelStep(IReadOnlyCollection<string> files) : BuildStep
{
    private const string SpawnerSettings = "paris/SpawnerSettingsAsset";

    private static readonly JsonSerializerOptions Json = new() { WriteIndented = true, Converters = { new JsonStringEnumConverter() } };

    public override string Name => "levels";

    public override IReadOnlyCollection<string> Inputs => files;

    public override void Run(StepOutput output)
    {
        var spawners = new SpawnerBook();
        var levels = RunForAll(files, file => BuiltLevel.Read(file, spawners));
        var rows = levels.ToDictionary(level => level.Row.Uid!, level => LevelConfigExtension.CreateLevelConfig(level.Row));

        // Levels inherit from those before them.
        var ordering = new LevelsOrderingManager();
        ordering.SetupLevels(rows);
        LevelConfigExtension.SetOrdering(ordering);
        RunForAll(levels, level => level.Check(rows[level.Row.Uid!], [.. spawners.Settings.Spawners]));

        foreach (var level in levels)
            output.Write(ContentFolders.Assets + ContentPaths.Levels + Level.GetLevelFullName(rows[level.Row.Uid!], 0), level.Content);

        ConfigFile.Write(
            output, ConfigFile.Prefix + nameof(ProgressionLevelConfig), new ProgressionLevelConfigDictT { Values = [.. levels.Select(level => level.Row)] }.SerializeToBinary());
        output.Write(
            ContentFolders.Assets + ContentPaths.Setting(SpawnerSettings), JsonSerializer.SerializeToUtf8Bytes(spawners.Settings, Json));
    }

    /// <summary>Goes on after a mistake, so that one build tells all of them.</summary>
    private static List<TResult> RunForAll<T, TResult>(IEnumerable<T> items, Func<T, TResult> work)
    {
        var results = new List<TResult>();
        var mistakes = new List<ContentException>();
        foreach (var item in items)
        {
            try
            {
                results.Add(work(item));
            }
            catch (ContentException mistake)
            {
                mistakes.Add(mistake);
            }
        }

        return mistakes.Count == 0 ? results : throw new AggregateException(mistakes);
    }
}
