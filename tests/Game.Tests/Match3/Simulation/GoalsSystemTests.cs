/*
 * Checks how GoalsSystem counts down level goals and how it passes score on to timed events.
 * GoalsOf loads a system with the same count for each chosen goal; the tests then report a
 * destroyed tile or a damaged cell and read the remaining counts or the list of affected goals.
 * Event tests attach a RunningEvent through the managers collection before the tile is reported,
 * and read its Score afterwards.
 */
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.Tests.Match3.Simulation;

public class GoalsSystemTests
{
    /// <summary>
    /// One tile can serve several goals, as the egg does for Egg and Bird. It can also be claimed
    /// by one alone: a red ColorCrate lowers ColorCrate but not Red.
    /// </summary>
    [Theory]
    [InlineData(GoalType.Egg | GoalType.Bird, TileAsset.Egg, TileKinds.None, GoalType.Egg | GoalType.Bird)]
    [InlineData(GoalType.Bird, TileAsset.Egg, TileKinds.None, GoalType.Bird)]
    [InlineData(GoalType.Red, TileAsset.Simple, TileKinds.Red, GoalType.Red)]
    [InlineData(GoalType.Red | GoalType.ColorCrate, TileAsset.ColorCrate, TileKinds.Red, GoalType.ColorCrate)]
    public void A_collected_tile_counts_for_every_goal_it_belongs_to(
        GoalType goals, TileAsset asset, TileKinds kind, GoalType reduced)
    {
        GoalsSystem system = GoalsOf(goals, 2);
        Tile tile = Boards.Of(".").Put(Coords.Zero, asset, kind);
        List<GoalTypeTagPair> affected = [];

        system.ReduceGoalsOnTileDestroyIfNeeded(tile.Speciality, tile.State, tile.Kind, affected);

        // The affected goals are joined into one flag value, so their order does not matter.
        Assert.Equal(reduced, affected.Aggregate(GoalType.None, (all, goal) => all | goal.GoalType));
        Assert.All(affected, goal => Assert.Equal(1, system.GetLeftGoalCount(goal.GoalType)));
    }

    /// <summary>
    /// With both layers on the cell, the flag decides which goal is lowered. If the ivy is hit and
    /// there is no Ivy goal, the hit does not fall through to Backgrounds.
    /// </summary>
    [Theory]
    [InlineData(GoalType.Ivy | GoalType.Backgrounds, true, GoalType.Ivy)]
    [InlineData(GoalType.Ivy | GoalType.Backgrounds, false, GoalType.Backgrounds)]
    [InlineData(GoalType.Backgrounds, true, GoalType.None)]
    public void A_cell_counts_for_the_layer_that_is_hit(GoalType goals, bool isIvyHit, GoalType reduced)
    {
        Cell cell = new(Coords.Zero) { IvyCount = 2, BackgroundCount = 1, State = CellState.Ivy | CellState.BackOne };

        Assert.Equal(reduced, GoalsOf(goals, 1).ReduceGoalOnCellBackgroundDamageIfNeeded(cell, isIvyHit));
    }

    [Fact]
    public void Progress_counts_what_mechanics_added()
    {
        GoalsSystem system = GoalsOf(GoalType.Bee, 10);
        system.TryAddGoalIfNeeded(GoalType.Bee);
        system.TryAddGoalIfNeeded(GoalType.Bee);
        for (int i = 0; i < 9; i++)
            Assert.True(system.TryReduceGoalIfNeeded(GoalType.Bee));

        // The two added bees raise the total from 10 to 12, and 9 of 12 collected is 0.75.
        // Measured against the first 10 it would be 0.9.
        Assert.Equal(0.75f, system.GetGoalProgressValues()[GoalType.Bee]);

        // Three are left. Before each step the goals must still be open and the reduction must
        // succeed, so the third step is the one that completes them.
        for (int i = 0; i < 3; i++)
            Assert.False(system.HasCompletedGoals() || !system.TryReduceGoalIfNeeded(GoalType.Bee));

        Assert.True(system.HasCompletedGoals());
        // A completed goal is closed in both directions: it can be neither lowered below zero nor
        // raised again.
        Assert.False(system.TryReduceGoalIfNeeded(GoalType.Bee) || system.TryIncreaseGoalIfNeeded(GoalType.Bee));
    }

    /// <summary>
    /// The tile is red in each case. A competition scores for the bomb but not the simple tile,
    /// unless a kind is reskinned; then the simple tile of that kind scores and the bomb does not.
    /// A collection scores for what its target names, and a side map for neither.
    /// </summary>
    [Theory]
    [InlineData(GameEventGameplayType.Competition, MilestoneTarget.None, TileKinds.None, TileAsset.Bomb, true)]
    [InlineData(GameEventGameplayType.Competition, MilestoneTarget.None, TileKinds.None, TileAsset.Simple, false)]
    [InlineData(GameEventGameplayType.Competition, MilestoneTarget.None, TileKinds.Red, TileAsset.Simple, true)]
    [InlineData(GameEventGameplayType.Competition, MilestoneTarget.None, TileKinds.Red, TileAsset.Bomb, false)]
    [InlineData(GameEventGameplayType.Collection, MilestoneTarget.Red, TileKinds.None, TileAsset.Simple, true)]
    [InlineData(GameEventGameplayType.Collection, MilestoneTarget.Blue, TileKinds.None, TileAsset.Simple, false)]
    [InlineData(GameEventGameplayType.Collection, MilestoneTarget.LineBreaker, TileKinds.None, TileAsset.RowBreaker, true)]
    [InlineData(GameEventGameplayType.SideMap, MilestoneTarget.None, TileKinds.None, TileAsset.Bomb, false)]
    public void Timed_events_score_by_their_own_rules(
        GameEventGameplayType type,
        MilestoneTarget target,
        TileKinds reskinned,
        TileAsset asset,
        bool isScoring)
    {
        GoalsSystem system = GoalsOf(GoalType.Red, 5);
        RunningEvent running = new(type, target, reskinned);
        system.ManagersCollection = new GameEventMatch3ManagersCollection();
        system.ManagersCollection.AddManager(running);
        Tile tile = Boards.Of(".").Put(Coords.Zero, asset, TileKinds.Red);
        List<GoalTypeTagPair> affected = [];

        system.ReduceGoalsOnTileDestroyIfNeeded(tile.Speciality, tile.State, tile.Kind, affected);

        Assert.Equal(isScoring ? 1 : 0, running.Score);
        // The score also appears among the affected goals, tagged with the uid of the event.
        Assert.Equal(isScoring, affected.Contains(new GoalTypeTagPair(GoalType.GameEventScore, "event")));

        // If the event collects red tiles, there is no limit on how many may fly. Otherwise the
        // limit is what is left of the Red goal.
        int mayFly = target == MilestoneTarget.Red ? int.MaxValue : system.GetLeftGoalCount(GoalType.Red);
        Assert.Equal(mayFly, system.GetTilesLeftToFly(TileKinds.Red));
    }

    [Fact]
    public void A_trial_move_earns_no_score_for_events()
    {
        GoalsSystem system = GoalsOf(GoalType.Red, 5);
        RunningEvent running = new(GameEventGameplayType.Collection, MilestoneTarget.Red, TileKinds.None);
        system.ManagersCollection = new GameEventMatch3ManagersCollection();
        // Attached before cloning, so the test shows that the clone does not report to the event
        // its source is linked to.
        system.ManagersCollection.AddManager(running);

        GoalsSystem trial = system.Clone();
        trial.ReduceGoalsOnTileDestroyIfNeeded(TileSpeciality.None, TileState.None, TileKinds.Red, []);

        // The event got nothing, the clone went from 5 to 4, and the source still has its 5.
        Assert.Equal((0, 4, 5), (running.Score, trial.GetLeftGoalCount(GoalType.Red), system.GetLeftGoalCount(GoalType.Red)));
    }

    /// <summary>
    /// Builds a system in which nothing has been collected yet: the same state serves as both the
    /// original goals and those left.
    /// </summary>
    private static GoalsSystem GoalsOf(GoalType goals, int count)
    {
        GoalStateDto state = new()
        {
            state = [.. GoalTypeExtensions.GetAllSingularGoals()
                .Where(goal => goal != GoalType.None && (goal & goals) == goal)
                .Select(goal => new GoalRecord(goal, count))],
        };

        GoalsSystem system = new();
        system.FromDto(new GoalsSystemDto { goalsProgressLeft = state, originalGoals = state });
        return system;
    }

    /// <summary>
    /// An event manager that adds up the score it is given and answers the questions about type,
    /// target and reskinned kind from its constructor arguments. The level callbacks do nothing.
    /// </summary>
    private sealed class RunningEvent(GameEventGameplayType type, MilestoneTarget target, TileKinds reskinned)
        : IMilestoneEventMatch3Manager
    {
        /// <summary>
        /// Handlers are discarded, since this manager does not raise the event.
        /// </summary>
        public event Action OnSetupEvent
        {
            add { }
            remove { }
        }

        public int Score { get; private set; }

        public int LastCollectedScores => Score;

        public int CollectedScores => Score;

        public int ScoresThatWouldBeLost => Score;

        public bool WillCompetitionProgressBeLost => false;

        public bool IsAlternateMapScreen => false;

        public int SortOrder => 0;

        public MilestoneTarget MilestoneTarget => target;

        /// <summary>
        /// Follows from the chosen kind, so the two cannot disagree even if the kind is set later.
        /// </summary>
        public bool IsNormalTileReskinGameEventType => NormalTileSelectedForReskinOnThisLevel != TileKinds.None;

        public TileKinds NormalTileSelectedForReskinOnThisLevel { get; set; } = reskinned;

        public GameEventBase ActiveGameEvent { get; } = new SampleEvent("event", type);

        public string ActiveGameEventUid => ActiveGameEvent.Uid;

        public void Init(IContext context)
        {
        }

        public void Setup(ILevel level)
        {
        }

        public void ProcessOnFirstMove()
        {
        }

        public bool MakeScoresPenalizable() => false;

        public void FinalizeScore()
        {
        }

        public void ProcessOnLevelWin()
        {
        }

        public void ProcessOnLevelLose()
        {
        }

        public void ProcessOnExit()
        {
        }

        public void ProcessOnShuffleFailed()
        {
        }

        public void HandleDebugWin()
        {
        }

        public void SubmitScore(int score, bool append)
        {
        }

        public GameEventGameplayType GetGameplayType() => type;

        /// <summary>
        /// The one place where Score changes; the other score properties mirror it.
        /// </summary>
        public void AddGameEventScore(int score) => Score += score;
    }
}
