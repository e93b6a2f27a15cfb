/*
 * Holds a playable level and books its results in the player's saved state. A level starts with
 * its board and colours; SetupRemoteData then adds the configuration row and the state and derives
 * goals, win rates and rewards from them. Wins, losses and attempts are written straight into the
 * shared LevelState, which SetState can exchange. Stage and GrindReplays fall back to 0 without a
 * state, while the members that go through State throw. The static methods need only a row and a
 * stage, and turn them into the path of a level file.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Config;
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Player;

namespace Tilewind.Match3.Model.Levels;

/// <summary>A level, built from its file, its configuration row and the player's progress.</summary>
public class Level : ILevel
{
    /// <summary>
    /// StageToResouceIconId fills in a number from 1 to 3: stage 0 gives icon_regular_1x, and stage
    /// 3 is held at icon_regular_3x.
    /// </summary>
    public const string RegularResourceMultiplierResourceFormat = "icon_regular_{0}x";

    /// <summary>
    /// Also the length of a new NumTimesPlayed array and the upper bound of its index, so a change
    /// here affects the attempt counts in saved states too.
    /// </summary>
    private const int StagesOfLevel = 3;

    /// <summary>
    /// Folders are named after their first level: sort order 50 falls in main_1, 51 in main_51.
    /// </summary>
    private const uint LevelsOfFolder = 50;

    private const string HardCurrency = "hard";

    /// <summary>The texts that name how hard a level is, by the stage in whose colours it is shown.</summary>
    public static readonly IReadOnlyDictionary<Stage, string> DificultyNameISOByStage = new Dictionary<Stage, string>
    {
        // The second and third stand for each other's colours.
        [Levels.Stage.Good] = "STAGE_NAME_GOOD",
        [Levels.Stage.Better] = "STAGE_NAME_BEST",
        [Levels.Stage.Best] = "STAGE_NAME_BETTER",
        [Levels.Stage.Complete] = "STAGE_NAME_COMPLETE",
    };

    /// <summary>
    /// Keys and texts match here, without the exchange made in the names above. Levels.Stage is
    /// written out because in an expression inside this class plain Stage means the int property.
    /// </summary>
    public static readonly IReadOnlyDictionary<Stage, string> DificultySubtitleISOByStage = new Dictionary<Stage, string>
    {
        [Levels.Stage.Good] = "LEVEL_MODAL_GOOD_SUBTITLE",
        [Levels.Stage.Better] = "LEVEL_MODAL_BETTER_SUBTITLE",
        [Levels.Stage.Best] = "LEVEL_MODAL_BEST_SUBTITLE",
        [Levels.Stage.Complete] = "",
    };

    public static readonly IReadOnlyDictionary<Stage, string> DifficultyDescriptionISOByStage = new Dictionary<Stage, string>
    {
        [Levels.Stage.Good] = "LEVEL_MODAL_GOOD_MESSAGE",
        [Levels.Stage.Better] = "LEVEL_MODAL_BETTER_MESSAGE",
        [Levels.Stage.Best] = "LEVEL_MODAL_BEST_MESSAGE",
        [Levels.Stage.Complete] = "LEVEL_MODAL_COMPLETE_MESSAGE",
    };

    private ProgressionLevelConfig _levelConfig;
    private LevelState? _state;
    /// <summary>
    /// Stays 0 until SetupRemoteData runs; SetState doesn't set it. WinLevel compares the stage
    /// with it, so without that setup even a first win would count as a replay.
    /// </summary>
    private int _stageCount;

    public int TurnsLimit { get; set; }

    public List<TileKinds> UsedKinds { get; set; } = [];

    public GoalState Goals { get; set; } = new();

    public Grid? Grid { get; set; }

    public LitterSkin LitterSkin { get; set; }

    public StickerSkin StickerSkin { get; set; }

    public string AssistSystemUid { get; set; } = "";

    public GoalType OptionalGoalsEnabled { get; set; }

    /// <summary>
    /// Deserialize takes it from the first 16 bytes of the file's SHA-256 hash. It identifies the
    /// file as loaded and doesn't follow later changes to Grid or UsedKinds.
    /// </summary>
    public Guid AssetHash { get; init; }

    public string VersionHash { get; private set; } = "";

    public ProgressionLevelConfig Config => _levelConfig;

    public string LevelName { get; private set; } = "";

    public int TargetWinRate { get; private set; }

    public int TargetWinRateT2 { get; private set; }

    public int TargetWinRateT3 { get; private set; }

    public Dictionary<string, int> RewardsDictionary { get; private set; } = [];

    public AnimalSkin AnimalSkin => AnimalSkin.Cat;

    public string LevelUid => _levelConfig.Uid;

    public int Stage => FindState()?.Stage ?? 0;

    public int GrindReplays => FindState()?.GrindReplays ?? 0;

    public int LossStreak => State.LossStreak;

    /// <summary>
    /// Checks for what AverageResult needs, at least one loss with a goal map, so ask this before
    /// reading the average.
    /// </summary>
    public bool HasAnyResultRecords =>
        State.LossResultTail is { } results && results.Exists(static result => result.GoalCountsMap is not null);

    public GoalState AverageResult
    {
        get
        {
            if (State.LossResultTail is not { } results)
                throw new InvalidOperationException("Level was never lost to have any loss result");

            // Only results with a goal map count, because the loop skips the others; counting them
            // too would pull the average down.
            int count = results.Count(static result => result.GoalCountsMap is not null);
            if (count == 0)
                throw new InvalidOperationException("Level results collection is empty, which is not supposed to be");

            GoalState sum = new();
            foreach (GoalResultState result in results)
            {
                if (result.GoalCountsMap is not null)
                    sum += new GoalState(result);
                else
                {
                    QzvDebug.LogWarning(
                        LogCat.Match3,
                        $"GoalsCountMap is null for level {LevelUid}, this is not supposed to happen");
                }
            }

            // Turns the sum into the average: 4 and 2 goals left add up to 6, and 6 times 1/2 is
            // 3.
            sum.Multiply(1f / count);
            return sum;
        }
    }

    private LevelState State => _state ?? throw new InvalidOperationException("The level has no saved state yet");

    public bool DoesUseTileKind(TileKinds kind) => UsedKinds.Contains(kind);

    public void SetupRemoteData(LevelRemoteData remoteData, SpawnerSettings[]? globalSpawners, bool allowAutoFixGoals)
    {
        _levelConfig = remoteData.Config;
        _state = remoteData.State;
        TurnsLimit = remoteData.Turns;
        _stageCount = StagesOfLevel;
        LevelName = LevelConfigExtensions.GetLevelName(_levelConfig);
        // A rate missing from the row is inherited from an earlier level, or is 100 if none is
        // found. The later stages fall back on the stage before: 60, 40 and 0 in the row give 60,
        // 40 and 40.
        TargetWinRate = _levelConfig.TrueTargetWinRate();
        TargetWinRateT2 = _levelConfig.TrueTargetWinRateT2();
        TargetWinRateT3 = _levelConfig.TrueTargetWinRateT3();

        Grid board = Grid ?? new Grid(0, 0, 0);
        OptionalGoalsEnabled = remoteData.OptionalGoals;
        CheckMandatoryGoals(board);
        Goals.SetupRemoteData(board, UsedKinds, remoteData.GetGoalData());
        // Needs the flags that CheckMandatoryGoals has completed; before that call, goals that
        // only the board demands would be missing from them.
        Goals.InitializeTargetGoalCountsIfNotManuallySpecified(board, LevelUid, OptionalGoalsEnabled, globalSpawners);
        if (allowAutoFixGoals)
            Goals.ResetGoalsWithMissingSpawnersIfNeeded(board, LevelUid, globalSpawners);

        VersionHash = _levelConfig.Hash ?? "";
        SetupRewards();
    }

    /// <summary>
    /// Replaces the reference only; the goals, win rates and rewards from SetupRemoteData stay as
    /// they are.
    /// </summary>
    public void SetState(LevelState state) => _state = state;

    public void IncreaseWinRate(int amount)
    {
        TargetWinRate += amount;
        TargetWinRateT2 += amount;
        TargetWinRateT3 += amount;
    }

    /// <summary>Adds the goals that the board brings by itself.</summary>
    private void CheckMandatoryGoals(Grid board)
    {
        if (board.HasDropItems())
            OptionalGoalsEnabled |= GoalType.DropItems;

        ReadOnlySpan<GoalType> mandatoryGoals =
            [GoalType.Backgrounds, GoalType.Petal, GoalType.DestructibleWall, GoalType.Pinata, GoalType.Animal];
        foreach (GoalType goal in mandatoryGoals)
        {
            if (GoalState.HasCellRelatedToGoal(board, goal))
                OptionalGoalsEnabled |= goal;
        }
    }

    private void SetupRewards()
    {
        if (_levelConfig.GetTrueReward() is not { } rewards)
        {
            QzvDebug.LogError(LogCat.Match3, $"No rewards found in level config {LevelUid} for stage {_state!.Stage}");
            return;
        }

        RewardsDictionary = RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(rewards)) ?? [];
    }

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
        // TrueFileNames returns either null or at least one name, so the upper bound of the clamp
        // below is never negative.
        List<string> names = config.TrueFileNames()
            ?? throw new InvalidOperationException($"Level '{config.Uid}' has no files");

        return names[Math.Clamp(stage, 0, names.Count - 1)];
    }

    public static int GetStageCount(string levelUid) => StagesOfLevel;

    /// <summary>Returns the id of the icon that shows a stage's reward multiplier.</summary>
    public static string StageToResouceIconId(Stage stage) => string.Format(
        CultureInfo.InvariantCulture,
        RegularResourceMultiplierResourceFormat,
        Math.Clamp((int)stage + 1, 1, StagesOfLevel));

    public string GetLevelFullName() => GetLevelFullName(_levelConfig, Stage);

    /// <summary>
    /// The exchanged names undo the exchange in DifficultyToStage: difficulty 1 is shown as
    /// Stage.Best, whose entry is STAGE_NAME_BETTER.
    /// </summary>
    public string GetDifficultyLocalizationID() => DificultyNameISOByStage[_levelConfig.GetPaletteStage()];

    /// <summary>
    /// The replay counter decides, not the stage: the win that completes the last stage leaves it
    /// at 0, so the text turns empty once WinLevel has booked a replay.
    /// </summary>
    public string GetStageCurrency() => State.GrindReplays != 0 ? "" : HardCurrency;

    public void WinLevel(ILocationManager locationManager)
    {
        ILocation location = locationManager.MainProgressionLocation;
        if (State.Stage < _stageCount)
            location.SetLevelStateStage(State, State.Stage + 1, force: false);
        else
            State.GrindReplays++;

        location.SetLastLevelPlayed(LevelUid);
        State.LossStreak = 0;
        // Has to follow the stage change: a state that went from 2 to 3 is marked as finished,
        // which a check made earlier would miss.
        State.FinishAllStages = State.Stage >= _stageCount;
    }

    public void LoseLevel(IConfig config) => IncreaseLossStreak();

    public void IncreaseLossStreak() => State.LossStreak++;

    public void ExitWithoutPlaying()
    {
    }

    public void IncrementNumPlayed() => CountOfStage()++;

    /// <summary>
    /// Takes back an attempt at the stage that the state has now, so it must run before a win moves
    /// the state to the next stage's count.
    /// </summary>
    public void DecrementNumPlayed()
    {
        ref int count = ref CountOfStage();
        count = Math.Max(0, count - 1);
    }

    /// <summary>
    /// Tests for null first, so that merely reading the count doesn't create the array in the saved
    /// state.
    /// </summary>
    public int GetNumPlayed() => State.NumTimesPlayed is null ? 0 : CountOfStage();

    public int GetNum(IConfig config) => (int)_levelConfig.ReportingLevelNum;

    private LevelState? FindState()
    {
        if (_state is null)
            QzvDebug.LogError(LogCat.Match3, "Current level does not have protobuf state setup");

        return _state;
    }

    /// <summary>
    /// Returns a reference into the saved array, so callers change the state itself and not a copy.
    /// Stage 3, reached when all stages are won, is clamped to index 2 and shares the last stage's
    /// count.
    /// </summary>
    private ref int CountOfStage()
    {
        State.NumTimesPlayed ??= new int[StagesOfLevel];
        return ref State.NumTimesPlayed[Math.Clamp(State.Stage, 0, StagesOfLevel - 1)];
    }
}
