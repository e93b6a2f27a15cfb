using FBConfig;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;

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

    /// <summary>How much more than usual a level gives, in percent, for its difficulty and the stage that is played.</summary>
    public static int GetRewardMultiplier(this ProgressionLevelConfig config, Stage stage) =>
        GetBonus(config.Difficulty) + GetBonus((int)stage);

    /// <summary>The number in the level's name.</summary>
    public static int GetIndex(this ProgressionLevelConfig config) => config.Uid.GetIntNumber();

    public static int GetIndex(this LevelState levelState) => levelState.SourceUid.GetIntNumber();

    private static int GetBonus(int grade) => grade switch
    {
        1 => 25,
        2 => 50,
        _ => 0,
    };
}
