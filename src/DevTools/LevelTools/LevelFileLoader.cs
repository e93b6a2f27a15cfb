using FBConfig;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.LevelTools;

/// <summary>Reads the board of a level's row straight from its file, without bundles.</summary>
public static class LevelFileLoader
{
    /// <param name="dataFolder">Holds the folder "Levels".</param>
    /// <returns>Null for a stage that the row has no file for, and if the file is missing.</returns>
    public static Level? LoadLevel(
        this ProgressionLevelConfig config, int stageIndex, SpawnerSettings[]? globalSpawners, string dataFolder)
    {
        if (config.TrueFileNames()?.ElementAtOrDefault(stageIndex) is not { } fileName)
            return null;

        string path = Path.Combine(dataFolder, "Levels", Level.GetLevelFilePath(config), fileName + ".bytes");
        M3SaveLoadUtility.LoadLevelFromFile(path, out Level? level, allowSaveAsLastLevel: true);
        level?.SetupRemoteData(new LevelRemoteData(config, stageIndex), globalSpawners, allowAutoFixGoals: true);
        return level;
    }
}
