using FBConfig;

namespace Tilewind.Match3.Model;

/// <summary>What a level's row of the table of levels says about it.</summary>
public static partial class LevelConfigExtension
{
    /// <summary>The stage in whose colours the level is shown.</summary>
    public static Stage GetPaletteStage(this ProgressionLevelConfig config) => DifficultyToStage(config.Difficulty);

    public static Stage GetPaletteStage(this ILevel level) => level.Config.GetPaletteStage();

    public static Stage DifficultyToStage(int difficulty) => difficulty switch
    {
        1 => Stage.Best,
        2 => Stage.Better,
        3 => Stage.Complete,
        _ => Stage.Good,
    };
}
