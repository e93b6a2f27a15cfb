using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Match3.Model;

// What several features ask about levels.
public static partial class LevelHelper
{
    /// <summary>How level files end in the folder of those who make them.</summary>
    public const string LEVELS_DOT_EXT = ".M3L.bytes";

    /// <summary>What marks the level files among all assets, whose names are compared in lower case.</summary>
    public const string LEVELS_EXT = ".m3l";

    /// <summary>The text with the number of a level.</summary>
    public const string LevelString = "START_LEVEL_TITLE";

    /// <summary>The stage at which every level is played.</summary>
    public const int PlayOnlyStage = 0;

    public static bool ReachedFinalStage(LevelState levelState) =>
        levelState.Stage >= Level.GetStageCount(levelState.SourceUid ?? "");

    /// <summary>The place of a level among all; one without a row comes last.</summary>
    public static float GetLevelSortOrder(IConfig config, string levelUid) =>
        config.Get<ProgressionLevelConfig>() is { } rows && rows.TryGetValue(levelUid, out ProgressionLevelConfig row)
            ? row.SortOrder
            : float.MaxValue;
}
