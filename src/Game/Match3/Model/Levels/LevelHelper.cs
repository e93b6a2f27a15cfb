using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Helpers for levels in their files and in the save. Bit k - 1 of a mask stands for colour k.</summary>
public static class LevelHelper
{
    private const int BitCount = 32;

    /// <summary>The extension of level source files.</summary>
    public const string LEVELS_DOT_EXT = ".M3L.bytes";

    /// <summary>The extension of level files. Asset names are compared in lower case.</summary>
    public const string LEVELS_EXT = ".m3l";

    /// <summary>The text with the number of a level.</summary>
    public const string LevelString = "START_LEVEL_TITLE";

    /// <summary>The stage at which every level is played.</summary>
    public const int PlayOnlyStage = 0;

    public static List<TileKinds> TileKindsFromInt(int mask)
    {
        List<TileKinds> kinds = [];
        for (int bit = 0; bit < BitCount; bit++)
        {
            if ((mask & (1 << bit)) != 0)
                kinds.Add((TileKinds)(bit + 1));
        }

        return kinds;
    }

    public static int TileKindsToInt(List<TileKinds> kinds) => kinds.Sum(static kind => 1 << ((int)kind - 1));

    public static bool ReachedFinalStage(LevelState levelState) =>
        levelState.Stage >= Level.GetStageCount(levelState.SourceUid ?? "");

    /// <summary>Returns a level's position among all levels. One without a row comes last.</summary>
    public static float GetLevelSortOrder(IConfig config, string levelUid) =>
        config.Get<ProgressionLevelConfig>() is { } rows && rows.TryGetValue(levelUid, out ProgressionLevelConfig row)
            ? row.SortOrder
            : float.MaxValue;
}
