using Engine.Storage;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.DevTools.LevelTools;

/// <summary>Reads and writes built board files, and remembers the last one. The sources in the content folder are text.</summary>
public static class M3SaveLoadUtility
{
    public const string LevelsFolder = M3EditorLevelFileToConfigMap.LevelFolder;

    private const string LastEditedKey = "LastEditedM3Level";

    private static readonly ProcessValue<string?> s_lastLoadedFile = new(null);
    private static readonly ProcessValue<string?> s_currentLevelUid = new(null);

    public static string? CurrentLevelUid
    {
        get => s_currentLevelUid.Value;
        set => s_currentLevelUid.Value = value;
    }

    /// <summary>Kept across runs; empty before the first edit.</summary>
    public static string LastEditedLevelPath
    {
        get => Preferences.GetString(LastEditedKey);
        set => Preferences.Set(LastEditedKey, value);
    }

    /// <summary>Writes nothing without a path. A write that fails leaves the former file.</summary>
    public static void SaveLevelIntoFile(ILevel level, string? pathAndFileName, bool updateCurrentLevelPath)
    {
        byte[] file = LevelBinarySerializer.Serialize(level) ?? throw new IOException($"{pathAndFileName} can't be written");
        if (string.IsNullOrEmpty(pathAndFileName))
            return;

        SafeFile.Write(pathAndFileName, file);
        if (updateCurrentLevelPath)
            LastEditedLevelPath = pathAndFileName;
    }

    /// <returns>The path written to, or null if no file has been loaded.</returns>
    public static string? SaveLevelToLastLoadedFile(ILevel level)
    {
        SaveLevelIntoFile(level, s_lastLoadedFile.Value, updateCurrentLevelPath: true);
        return s_lastLoadedFile.Value;
    }

    /// <returns>The path, or null if none is given or the file does not exist.</returns>
    public static string? LoadLevelFromFile(string? path, out Level? level, bool allowSaveAsLastLevel)
    {
        level = null;
        if (string.IsNullOrEmpty(path))
            return null;

        if (!File.Exists(path))
        {
            EngineLog.Error($"File {path} does not exist");
            return null;
        }

        level = LevelBinarySerializer.Deserialize(File.ReadAllBytes(path));
        if (allowSaveAsLastLevel)
            s_lastLoadedFile.Value = LastEditedLevelPath = path;
        return path;
    }

    /// <inheritdoc cref="M3EditorLevelFileToConfigMap.GetShortPath"/>
    public static string GetShortPath(string fullPath) => M3EditorLevelFileToConfigMap.GetShortPath(fullPath);
}
