using System.Globalization;
using FBConfig;

namespace Tilewind.Match3.Model;

public partial class Level
{
    /// <summary>The texts that name how hard a level is, by the stage in whose colours it is shown.</summary>
    public static readonly IReadOnlyDictionary<Stage, string> DificultyNameISOByStage = new Dictionary<Stage, string>
    {
        // The second and third stand for each other's colours.
        [Model.Stage.Good] = "STAGE_NAME_GOOD",
        [Model.Stage.Better] = "STAGE_NAME_BEST",
        [Model.Stage.Best] = "STAGE_NAME_BETTER",
        [Model.Stage.Complete] = "STAGE_NAME_COMPLETE",
    };

    public static readonly IReadOnlyDictionary<Stage, string> DificultySubtitleISOByStage = new Dictionary<Stage, string>
    {
        [Model.Stage.Good] = "LEVEL_MODAL_GOOD_SUBTITLE",
        [Model.Stage.Better] = "LEVEL_MODAL_BETTER_SUBTITLE",
        [Model.Stage.Best] = "LEVEL_MODAL_BEST_SUBTITLE",
        [Model.Stage.Complete] = "",
    };

    public static readonly IReadOnlyDictionary<Stage, string> DifficultyDescriptionISOByStage = new Dictionary<Stage, string>
    {
        [Model.Stage.Good] = "LEVEL_MODAL_GOOD_MESSAGE",
        [Model.Stage.Better] = "LEVEL_MODAL_BETTER_MESSAGE",
        [Model.Stage.Best] = "LEVEL_MODAL_BEST_MESSAGE",
        [Model.Stage.Complete] = "LEVEL_MODAL_COMPLETE_MESSAGE",
    };

    private const uint LevelsOfFolder = 50;

    /// <summary>The folder of the level's files.</summary>
    public static string GetLevelFilePath(ProgressionLevelConfig config) => string.IsNullOrEmpty(config.LocationUid)
        ? config.GetMainProgressionFolder(LevelsOfFolder)
        : config.LocationUid;

    /// <summary>The folder and name of a stage's file; empty for a row that names no level.</summary>
    public static string GetLevelFullName(ProgressionLevelConfig config, int stage) =>
        config.TrueFileNames() is null ? "" : $"{GetLevelFilePath(config)}/{GetLevelName(config, stage)}";

    /// <summary>The name of a stage's file; a late stage uses the last one.</summary>
    public static string GetLevelName(ProgressionLevelConfig config, int stage)
    {
        List<string> names = config.TrueFileNames()
            ?? throw new InvalidOperationException($"Level '{config.Uid}' has no files");

        return names[Math.Clamp(stage, 0, names.Count - 1)];
    }

    public static int GetStageCount(string levelUid) => StagesOfLevel;

    /// <summary>The picture of how many times the usual reward a stage gives.</summary>
    public static string StageToResouceIconId(Stage stage) => string.Format(
        CultureInfo.InvariantCulture,
        RegularResourceMultiplierResourceFormat,
        Math.Clamp((int)stage + 1, 1, StagesOfLevel));

    public string GetLevelFullName() => GetLevelFullName(_levelConfig, Stage);

    public string GetDifficultyLocalizationID() => DificultyNameISOByStage[_levelConfig.GetPaletteStage()];
}
