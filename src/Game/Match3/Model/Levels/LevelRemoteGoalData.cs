/*
 * Reads the score and the tile goals of one stage out of a configuration row. The constructor
 * fills the properties through the two static methods, which can also be called on their own.
 * Without a row, the properties can be set by an initializer, and TileKindGoals stays null unless
 * it is given.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Levels;

/// <summary>The goals of one stage of a level, as given by its configuration row.</summary>
public sealed class LevelRemoteGoalData
{
    public LevelRemoteGoalData()
    {
    }

    public LevelRemoteGoalData(ProgressionLevelConfig config, int stage)
    {
        Uid = config.Uid;
        Score = GetScoreFromLevelConfig(config, stage);
        TileKindGoals = GetTileKindGoals(config, stage);
    }

    public string Uid { get; init; } = "";

    public int Score { get; init; }

    public Dictionary<GoalType, int>? TileKindGoals { get; init; }

    /// <summary>
    /// Unlike the tile goals, the score does not fall back to an earlier stage: a BestScore of 0
    /// gives 0 at stages 2 and 3, even if BetterScore is set.
    /// </summary>
    public static int GetScoreFromLevelConfig(ProgressionLevelConfig config, int stage) => stage switch
    {
        0 => config.GoodScore,
        1 => config.BetterScore,
        2 or 3 => config.BestScore,
        _ => 0,
    };

    /// <summary>The goals of a stage, or of the nearest one before it that has any.</summary>
    public static Dictionary<GoalType, int> GetTileKindGoals(ProgressionLevelConfig config, int stage)
    {
        // An empty Best list passes stages 2 and 3 on to Better, and an empty Better list leads to
        // Good. The lists are not merged.
        if (stage is 2 or 3 && config.BestTileKindGoalsFbLength > 0)
            return ConvertTileKindGoals(config.BestTileKindGoalsFb, config.BestTileKindGoalsFbLength);

        if (stage is 1 or 2 or 3 && config.BetterTileKindGoalsFbLength > 0)
            return ConvertTileKindGoals(config.BetterTileKindGoalsFb, config.BetterTileKindGoalsFbLength);

        return ConvertTileKindGoals(config.GoodTileKindGoalsFb, config.GoodTileKindGoalsFbLength);
    }

    /// <summary>
    /// If a goal is listed twice, the later amount replaces the earlier one. Missing entries are
    /// skipped silently, unknown names with a log message.
    /// </summary>
    private static Dictionary<GoalType, int> ConvertTileKindGoals(Func<int, DictStringInt?> accessor, int length)
    {
        Dictionary<GoalType, int> goals = [];
        for (int i = 0; i < length; i++)
        {
            if (accessor(i) is not { } entry)
                continue;

            if (Enum.TryParse(entry.Key, ignoreCase: true, out GoalType goal))
                goals[goal] = entry.Value;
            else
                QzvDebug.LogError(LogCat.Match3, $"Failed to parse {entry.Key} as goal enum");
        }

        return goals;
    }
}
