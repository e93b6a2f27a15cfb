/*
 * Joins a level's board with its configuration row and the player's saved state. SetupRemoteData
 * does the work: it stores row and state, derives the name and win rates, lets CheckMandatoryGoals
 * add what the board demands, passes the outcome to Goals and ends with SetupRewards. Grid and
 * UsedKinds have to be filled before that call, because the goals are worked out from them.
 * IncreaseWinRate belongs after it, since a new setup computes the rates again.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model;

/// <summary>A level as its file, its configuration row and the player's progress make it.</summary>
public partial class Level : ILevel
{
    public const string RegularResourceMultiplierResourceFormat = "icon_regular_{0}x";

    private const int StagesOfLevel = 3;

    private ProgressionLevelConfig _levelConfig;
    private LevelState? _state;
    private int _stageCount;

    public int TurnsLimit { get; set; }

    public List<TileKinds> UsedKinds { get; set; } = [];

    public GoalState Goals { get; set; } = new();

    public Grid? Grid { get; set; }

    public LitterSkin LitterSkin { get; set; }

    public StickerSkin StickerSkin { get; set; }

    public string AssistSystemUid { get; set; } = "";

    public GoalType OptionalGoalsEnabled { get; set; }

    public UInt128 AssetHash { get; init; }

    public string VersionHash { get; private set; } = "";

    public ProgressionLevelConfig Config => _levelConfig;

    public string LevelName { get; private set; } = "";

    public int TargetWinRate { get; private set; }

    public int TargetWinRateT2 { get; private set; }

    public int TargetWinRateT3 { get; private set; }

    public Dictionary<string, int> RewardsDictionary { get; private set; } = [];

    public AnimalSkin AnimalSkin => AnimalSkin.Cat;

    public string LevelUid => _levelConfig.Uid;

    public bool DoesUseTileKind(TileKinds kind) => UsedKinds.Contains(kind);

    public void SetupRemoteData(LevelRemoteData remoteData, SpawnerSettings[]? globalSpawners, bool allowAutoFixGoals)
    {
        _levelConfig = remoteData.Config;
        _state = remoteData.State;
        TurnsLimit = remoteData.Turns;
        _stageCount = StagesOfLevel;
        LevelName = LevelConfigExtensions.GetLevelName(_levelConfig);
        TargetWinRate = _levelConfig.TrueTargetWinRate();
        TargetWinRateT2 = _levelConfig.TrueTargetWinRateT2();
        TargetWinRateT3 = _levelConfig.TrueTargetWinRateT3();

        // Stands in for a missing board so that the goal steps get a Grid that isn't null; the
        // Grid property itself stays null.
        Grid board = Grid ?? new Grid(0, 0, 0);
        // Has to come before CheckMandatoryGoals, which adds its flags to this value; in the other
        // order the flags found on the board would be overwritten.
        OptionalGoalsEnabled = remoteData.OptionalGoals;
        CheckMandatoryGoals(board);
        Goals.SetupRemoteData(board, UsedKinds, remoteData.GetGoalData());
        Goals.InitializeTargetGoalCountsIfNotManuallySpecified(board, LevelUid, OptionalGoalsEnabled, globalSpawners);
        if (allowAutoFixGoals)
            Goals.ResetGoalsWithMissingSpawnersIfNeeded(board, LevelUid, globalSpawners);

        VersionHash = _levelConfig.Hash ?? "";
        SetupRewards();
    }

    public void IncreaseWinRate(int amount)
    {
        // The same amount goes to all three, so the gaps between the stages stay: 60, 40, 40
        // raised by 5 becomes 65, 45, 45.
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
        // Null means that no reward was found for the level's difficulty, in its row or by
        // inheritance. RewardsDictionary then keeps what it held, which is empty on a new level.
        if (_levelConfig.GetTrueReward() is not { } rewards)
        {
            QzvDebug.LogError(LogCat.Match3, $"No rewards found in level config {LevelUid} for stage {_state!.Stage}");
            return;
        }

        RewardsDictionary = RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(rewards)) ?? [];
    }
}
