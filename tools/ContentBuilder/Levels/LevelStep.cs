/*
 * Runs the whole build of the levels in a fixed order: read all texts, set up the order of levels,
 * check each level, then write. Reading fills the shared SpawnerBook and the rows by Uid, and the
 * checks need both complete. Mistakes are gathered within a phase and thrown at its end, so a
 * later phase starts only when the earlier one had none, and nothing is written unless all levels
 * pass.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Content;
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Turns the texts of all levels into board files, the table of levels and the spawners they share.</summary>
/// <remarks>With a tutorial table, the levels are also checked against the moves that their tutorials ask for.</remarks>
public sealed class LevelStep(IReadOnlyCollection<string> files, string? tutorialsFile) : BuildStep
{
    private const string SpawnerSettings = "paris/SpawnerSettingsAsset";

    private static readonly JsonSerializerOptions s_json = new()
    {
        WriteIndented = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public override string Name => "levels";

    public override IReadOnlyCollection<string> Inputs => tutorialsFile is null ? files : [.. files, tutorialsFile];

    /// <summary>
    /// The lessons are part of the program and not of an input file, so their text stands in for
    /// them here.
    /// </summary>
    public override string Settings => GuidedMove.DescribeLessons();

    public override void Run(StepOutput output)
    {
        var spawners = new SpawnerBook();
        var levels = new List<BuiltLevel>();
        var rows = new Dictionary<string, ProgressionLevelConfig>(StringComparer.Ordinal);
        RunForAll(files, file =>
        {
            var level = BuiltLevel.Read(file, spawners);
            // The full name becomes the path of the board file and the Uid the key of the row, so
            // neither may occur twice.
            if (levels.Exists(other => other.FullName == level.FullName)
                || !rows.TryAdd(level.Row.Uid!, LevelConfigExtension.CreateLevelConfig(level.Row)))
                throw new ContentException(file, "Another level has the same number or name");

            levels.Add(level);
        });

        // Levels inherit from those before them.
        var ordering = new LevelsOrderingManager();
        // Has to come after all rows are read and before any check, since a level's values can
        // depend on earlier levels.
        ordering.SetupLevels(rows);
        LevelConfigExtension.SetOrdering(ordering);
        ILookup<string, GuidedMove> guided = GuidedMove.ReadAll(tutorialsFile).ToLookup(static move => move.LevelUid);
        // The spawners are copied only now, when each level has added its own. A level without
        // guided moves gets an empty sequence from the lookup.
        RunForAll(levels, level => level.Check(rows[level.Row.Uid!], [.. spawners.Settings.Spawners], guided[level.Row.Uid!]));

        foreach (var level in levels)
            output.Write(ContentFolders.Assets + ContentPaths.Levels + level.FullName, level.Content);

        var table = new ProgressionLevelConfigDictT { Values = [.. levels.Select(level => level.Row)] };
        ConfigFile.Write(output, ConfigFile.Prefix + nameof(ProgressionLevelConfig), table.SerializeToBinary());

        byte[] spawnerSettings = JsonSerializer.SerializeToUtf8Bytes(spawners.Settings, s_json);
        output.Write(ContentFolders.Assets + ContentPaths.Setting(SpawnerSettings), spawnerSettings);
    }

    /// <summary>Continues after an error, so that one build reports all of them.</summary>
    private static void RunForAll<T>(IEnumerable<T> items, Action<T> work)
    {
        var mistakes = new List<ContentException>();
        foreach (var item in items)
        {
            try
            {
                work(item);
            }
            catch (ContentException mistake)
            {
                // Only content mistakes are gathered; any other exception ends the loop at once.
                mistakes.Add(mistake);
            }
        }

        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }
}
