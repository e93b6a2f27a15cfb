using FBConfig;
using Tilewind.App.Logging;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Finds the configuration row of a level file, for the tools that edit levels.</summary>
public sealed class M3EditorLevelFileToConfigMap
{
    public const string LevelFolder = "Assets/Levels/";

    private const string NameEnding = ".M3L";

    private readonly Dictionary<string, ProgressionLevelConfig> _rows = [];

    public M3EditorLevelFileToConfigMap(IDictionary<string, ProgressionLevelConfig> configs)
    {
        foreach (ProgressionLevelConfig config in configs.Values)
        {
            foreach (string fileName in config.TrueFileNames() ?? [])
            {
                if (_rows.Count == 0)
                    FirstLevelConfig = config;

                _rows.TryAdd($"{Level.GetLevelFilePath(config)}/{fileName}", config);
            }
        }
    }

    /// <summary>The first row that has a file, or the empty row.</summary>
    public ProgressionLevelConfig FirstLevelConfig { get; }

    public static string GetKeyFromPath(string path) =>
        GetShortPath(path).Replace(LevelFolder, "").Replace(LevelHelper.LEVELS_DOT_EXT, NameEnding);

    public static string GetPathFromKey(string key) => LevelFolder + key.Replace(NameEnding, LevelHelper.LEVELS_DOT_EXT);

    public bool HasRemoteDataForFile(string path) => _rows.ContainsKey(GetKeyFromPath(path));

    public string GetFilePathWithLevelUid(string levelUid) =>
        GetPathFromKey(_rows.First(entry => entry.Value.Uid == levelUid).Key);

    /// <summary>
    /// Returns the configuration for a level file. An unknown file gives null, or the defaults with
    /// <paramref name="useFallback"/>.
    /// </summary>
    public LevelRemoteData? GetRemoteDataForFile(string path, bool useFallback)
    {
        string key = GetKeyFromPath(path);
        if (_rows.TryGetValue(key, out ProgressionLevelConfig config))
        {
            string fileName = key[(key.LastIndexOf('/') + 1)..];
            int stage = config.TrueFileNames()!.IndexOf(fileName);
            return stage >= 0
                ? new LevelRemoteData(config, stage)
                : throw new InvalidOperationException($"File name {fileName} not found in config {config.Uid}");
        }

        if (!useFallback)
            return null;

        QzvDebug.LogError(LogCat.General, $"Key {key} not found in level file to config map");
        return LevelRemoteData.DefaultRemoteData();
    }

    /// <summary>Returns the path from the levels folder on. A path outside it is logged and returned as it is.</summary>
    public static string GetShortPath(string path)
    {
        string unified = path.Replace('\\', '/');
        int start = unified.IndexOf(LevelFolder, StringComparison.Ordinal);
        if (start >= 0)
            return unified[start..];

        QzvDebug.LogError(LogCat.General, $"/Assets/Levels is not found in level path. Full path={path}");
        return path;
    }
}
