using Engine.Content;
using FBConfig;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.Boards;

/// <summary>Finds levels by the names of their source files.</summary>
public static class StageLevels
{
    private const string SpawnersName = "paris/SpawnerSettingsAsset";

    private static ContentFolder Content =>
        BuiltInContent.Folder ?? throw new InvalidOperationException("The game runs without its content");

    /// <summary>The configuration that came with the game.</summary>
    public static IConfig LoadConfig()
    {
        Config.Config config = new();
        new ConfigsLoader(config, StartupConfigs.AllResolvers).Init(async: false).Forget();
        return config;
    }

    /// <summary>Finds a level, or returns null if there is none of that name.</summary>
    /// <param name="name">The level's id or its file, as in "mechanics/01-plain", "plain" or "mechanics1".</param>
    /// <param name="config">The game's configuration.</param>
    public static ProgressionLevelConfig? Find(string name, IConfig config)
    {
        string wanted = WithoutNumber(name);
        foreach (ProgressionLevelConfig row in config.Get<ProgressionLevelConfig>()?.Values ?? [])
        {
            if (row.Uid.Equals(name, StringComparison.OrdinalIgnoreCase) || IsSame(Level.GetLevelFullName(row, stage: 0), wanted))
                return row;
        }

        return null;
    }

    /// <summary>Loads a level with its first goals.</summary>
    /// <param name="name">Names the level as for <see cref="Find"/>.</param>
    /// <param name="config">The game's configuration.</param>
    /// <param name="spawners">Takes the spawners that all levels share.</param>
    public static async Task<ILevel> LoadAsync(string name, IConfig config, SpawnerSettingsManager spawners)
    {
        ProgressionLevelConfig row = Find(name, config) ?? throw new ArgumentException($"There is no level '{name}'");

        // Levels inherit from those before them.
        var ordering = new LevelsOrderingManager();
        ordering.SetupConfigs(config, changedConfigs: null);
        LevelConfigExtension.SetOrdering(ordering);

        string file = Level.GetLevelFullName(row, stage: 0);
        Level level = LevelBinarySerializer.Deserialize(await Background.Run(() => Read(file)));
        spawners.SetGlobalSpawners(SettingsReader.Read<SpawnerSettingsContainer>(Content, SpawnersName));
        level.SetupRemoteData(new LevelRemoteData(row, stage: 0), spawners.SpawnerSettings, allowAutoFixGoals: true);
        return level;
    }

    /// <summary>The spawners that all levels share.</summary>
    public static SpawnerSettings[] ReadSpawners()
    {
        var spawners = new SpawnerSettingsManager();
        spawners.SetGlobalSpawners(SettingsReader.Read<SpawnerSettingsContainer>(Content, SpawnersName));
        return spawners.SpawnerSettings ?? [];
    }

    /// <summary>Reads a built board file by the name that <see cref="Level.GetLevelFullName()"/> gives.</summary>
    public static byte[] Read(string file)
    {
        string path = ContentPaths.Levels + file;
        return Content.Bundles.First(bundle => bundle.Contains(path)).Read(path);
    }

    private static bool IsSame(string file, string wanted)
    {
        string path = Path.ChangeExtension(file, null);
        return path.Equals(wanted, StringComparison.OrdinalIgnoreCase)
            || Path.GetFileName(path).Equals(wanted, StringComparison.OrdinalIgnoreCase);
    }

    // Files of side maps are numbered in front of their name.
    private static string WithoutNumber(string name)
    {
        string file = Path.GetFileNameWithoutExtension(name);
        string folder = name[..(name.LastIndexOf('/') + 1)];
        int dash = file.IndexOf('-');
        return dash > 0 && file[..dash].All(char.IsAsciiDigit) ? folder + file[(dash + 1)..] : folder + file;
    }
}
