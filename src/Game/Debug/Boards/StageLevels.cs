using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Debug.Boards;

/// <summary>Finds levels by the names that whoever makes them knows.</summary>
public static class StageLevels
{
    /// <summary>Loads a level with its first goals.</summary>
    /// <param name="name">The level's id or its file, as in "mechanics/01-plain", "plain" or "mechanics1".</param>
    /// <param name="config">The game's configuration.</param>
    /// <param name="spawners">Takes the spawners that all levels share.</param>
    public static async Task<ILevel> LoadAsync(string name, IConfig config, SpawnerSettingsManager spawners)
    {
        string wanted = WithoutNumber(name);
        foreach (ProgressionLevelConfig row in config.Get<ProgressionLevelConfig>()?.Values ?? [])
        {
            string file = Level.GetLevelFullName(row, stage: 0);
            if (!row.Uid.Equals(name, StringComparison.OrdinalIgnoreCase) && !IsSame(file, wanted))
                continue;

            var loader = new M3LLoader();
            var context = new EngineContext();
            context.AddServiceToRegister(spawners);
            context.AddServiceToRegister(loader);
            context.RegisterContext(previousContext: null);
            await loader.LoadLevelAsync(file, CancellationToken.None);
            ILevel level = loader.GetLoadedLevel();
            level.SetupRemoteData(new LevelRemoteData(row, stage: 0), spawners.SpawnerSettings, allowAutoFixGoals: true);
            return level;
        }

        throw new ArgumentException($"There is no level '{name}'");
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
