/*
 * Combines a configuration row with the player's state to settle which stage is played, and with
 * it the moves and the extra goals. The public constructors that take a row work these out once,
 * while GetGoalData reads the remaining goals from the row on each call. A level without a row
 * gets one built from its goals, so that the same reading code serves both cases. Stages run from
 * 0 to 3, and stages 2 and 3 share the Best columns.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Levels;

/// <summary>A level's settings as derived from its configuration row and the player's progress.</summary>
public sealed class LevelRemoteData
{
    private const int DefaultTurns = 25;
    private const int DefaultScore = 10000;

    public LevelRemoteData(ProgressionLevelConfig config, LevelState state, bool isSideMapLevel)
    {
        Config = config;
        State = state;
        IsSideMapLevel = isSideMapLevel;
        // GetStage reads State, so State has to be assigned before this line.
        int stage = (int)GetStage();
        OptionalGoals = GetOptionalGoals(config, stage);
        Turns = GetTurns(config, stage);
    }

    /// <summary>
    /// The state made here holds nothing but the stage, which suits callers that have no saved
    /// progress.
    /// </summary>
    public LevelRemoteData(ProgressionLevelConfig config, int stage)
        : this(config, new LevelState { Stage = stage }, isSideMapLevel: false)
    {
    }

    /// <summary>Creates the data of a level that has no configuration row.</summary>
    public LevelRemoteData(GoalState goals, int turns, int stage, string levelUid)
    {
        // The moves come straight from the caller and are not written to the row, so read Turns
        // here and not the row's columns. OptionalGoals keeps its default value.
        Config = LevelConfigExtension.CreateLevelConfig(CreateRow(goals, stage, levelUid));
        State = new LevelState { Stage = stage };
        Turns = turns;
    }

    private LevelRemoteData(ProgressionLevelConfigT form, int turns)
    {
        Config = LevelConfigExtension.CreateLevelConfig(form);
        State = new LevelState();
        Turns = turns;
    }

    public ProgressionLevelConfig Config { get; }

    public LevelState State { get; }

    public int Turns { get; }

    public GoalType OptionalGoals { get; }

    public bool IsSideMapLevel { get; }

    /// <summary>Returns the default data for boards that no level uses.</summary>
    public static LevelRemoteData DefaultRemoteData() => new(
        new ProgressionLevelConfigT
        {
            Uid = "default",
            Name = "0",
            GoodScore = DefaultScore,
            EligibleBoosts = ["shovel", "shuffle", "balloon", "wind"],
        },
        DefaultTurns);

    /// <summary>The moves of a stage, or of the nearest one before it that sets any.</summary>
    public static int GetTurns(ProgressionLevelConfig config, int stage)
    {
        // A count of 0 means that the column is not set. With BestTurns 0 and BetterTurns 20,
        // stage 3 gets 20 moves; if both are 0, it gets GoodTurns, whatever that holds.
        if (stage is 2 or 3 && config.BestTurns > 0)
            return config.BestTurns;

        return stage is 1 or 2 or 3 && config.BetterTurns > 0 ? config.BetterTurns : config.GoodTurns;
    }

    /// <summary>The goals that are counted on the board, of a stage or of the nearest one before it that names any.</summary>
    public static GoalType GetOptionalGoals(ProgressionLevelConfig config, int stage)
    {
        // What counts is the length of the list, not whether its names can be read. A Best list
        // with only unknown names gives None and does not fall back to Better.
        if (stage is 2 or 3 && config.BestExtraGoalsLength > 0)
            return ConvertOptionalGoals(config.BestExtraGoals, config.BestExtraGoalsLength);

        if (stage is 1 or 2 or 3 && config.BetterExtraGoalsLength > 0)
            return ConvertOptionalGoals(config.BetterExtraGoals, config.BetterExtraGoalsLength);

        return ConvertOptionalGoals(config.GoodExtraGoals, config.GoodExtraGoalsLength);
    }

    /// <summary>
    /// The saved stage can equal the number of stages once a level is finished, so it is clamped: a
    /// 7 becomes Complete and a -1 becomes Good.
    /// </summary>
    public Stage GetStage() => (Stage)Math.Clamp(State.Stage, (int)Stage.Good, (int)Stage.Complete);

    public LevelRemoteGoalData GetGoalData() => new(Config, (int)GetStage());

    /// <summary>
    /// Joins the goals as flags, so a name that occurs twice changes nothing. Unknown names are
    /// logged and left out, and the rest still count.
    /// </summary>
    private static GoalType ConvertOptionalGoals(Func<int, string?> accessor, int length)
    {
        GoalType goals = GoalType.None;
        for (int i = 0; i < length; i++)
        {
            if (Enum.TryParse(accessor(i), ignoreCase: true, out GoalType goal))
                goals |= goal;
            else
                QzvDebug.LogError(LogCat.Match3, $"Failed to parse {accessor(i)} string into LevelExtraGoals enum");
        }

        return goals;
    }

    /// <summary>
    /// Writes the goals into the columns that LevelRemoteGoalData reads for the same stage; stages
    /// 2 and 3 both use Best. The two mappings have to change together, or the goals would not be
    /// found again.
    /// </summary>
    private static ProgressionLevelConfigT CreateRow(GoalState goals, int stage, string levelUid)
    {
        List<DictStringIntT> goalRows =
            [.. goals.Select(static goal => new DictStringIntT { Key = goal.Key.ToNameString(), Value = goal.Value })];
        int score = goals.GetGoalValue(GoalType.Score);

        return stage switch
        {
            0 => new() { Uid = levelUid, GoodTileKindGoalsFb = goalRows, GoodExtraGoals = [], GoodScore = score },
            1 => new() { Uid = levelUid, BetterTileKindGoalsFb = goalRows, BetterExtraGoals = [], BetterScore = score },
            _ => new() { Uid = levelUid, BestTileKindGoalsFb = goalRows, BestExtraGoals = [], BestScore = score },
        };
    }
}
