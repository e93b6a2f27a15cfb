/*
 * Proves that a built level can be played, by loading its bytes and running the game's own
 * simulation on them. Check does this once for each stage: it loads the level, compares the goals
 * with the board, lets the tiles settle and looks for a move, while it listens to the engine's log
 * for errors. CheckGuidedMove instead tries a tutorial's move on the first stage with many seeds.
 * Both go through Load and Start, and load the level anew each time because the simulation changes
 * its grid. A failure is thrown as a mistake at a line of the level's text.
 */
using Engine.Loop;
using FBConfig;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;
using Level = Tilewind.Match3.Model.Levels.Level;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Loads a built level as the game does, for every stage, and refuses one that the game complains about.</summary>
public sealed class LevelCheck(LevelText text, SpawnerSettings[] spawners)
{
    private const int FewestColours = 3;

    /// <summary>A move that depends on a random tile fails for most seeds, so it can't pass this many.</summary>
    private const int SeedsForGuidedMove = 64;

    /// <summary>
    /// The position for mistakes that belong to no particular line, such as too few colours.
    /// </summary>
    private readonly TextLine _start = new(text.File, 1, "");

    public void Check(byte[] file, ProgressionLevelConfig row)
    {
        var stages = text.Section("Stages");
        for (int stage = 0; stage < stages.Count; stage++)
        {
            var line = stages[stage];
            var complaints = new List<string>();
            // The log is shared by the whole process, so errors from other threads are left out
            // and not blamed on this level.
            int thread = Environment.CurrentManagedThreadId;
            void Hear(LogEntry entry)
            {
                if (entry.Severity >= LogSeverity.Error && Environment.CurrentManagedThreadId == thread)
                    complaints.Add(entry.Text);
            }

            EngineLog.Written += Hear;
            try
            {
                var level = Load(file, new LevelRemoteData(row, stage));
                // Asked before the goals are checked, so that an error logged while loading is
                // reported as itself and not as something that follows from it. The second call
                // catches what the simulation logs.
                ThrowFirst(complaints, line);
                CheckGoals(level, line);
                Settle(level, line);
                ThrowFirst(complaints, line);
            }
            finally
            {
                // Must run after a failure too, or this handler would stay on the static event and
                // go on collecting the errors of later levels.
                EngineLog.Written -= Hear;
            }
        }
    }

    /// <summary>With the menu off, a lesson whose move can't be made would trap the player.</summary>
    public void CheckGuidedMove(byte[] file, ProgressionLevelConfig row, GuidedMove move)
    {
        var line = text.Section("Board")[0];
        for (uint seed = 1; seed <= SeedsForGuidedMove; seed++)
        {
            // A fresh level for each seed, because both the settling and the tried move change the
            // grid.
            var level = Load(file, new LevelRemoteData(row, 0));
            var play = Start(level, seed, line);
            if (!move.CanBeMade(level.Grid!, play))
                throw line.Mistake($"{move.StepName} asks for a move at {move.DescribeCells()} that fails for seed {seed}");
        }
    }

    private static void ThrowFirst(List<string> complaints, TextLine line)
    {
        // Only the first complaint is reported, with its line breaks replaced so that the message
        // stays on one line.
        if (complaints.Count > 0)
            throw line.Mistake(complaints[0].ReplaceLineEndings(" "));
    }

    private Level Load(byte[] file, LevelRemoteData remoteData)
    {
        try
        {
            var level = LevelBinarySerializer.Deserialize(file);
            if (level.UsedKinds.Count < FewestColours)
                throw _start.Mistake($"A level needs {FewestColours} colours");

            level.SetupRemoteData(remoteData, spawners, allowAutoFixGoals: true);
            return level;
        }
        catch (InvalidDataException fault)
        {
            // Faults in the data itself are reported at the first line of the Board section, which
            // must therefore exist.
            throw text.Section("Board")[0].Mistake(fault.Message);
        }
    }

    private void CheckGoals(Level level, TextLine line)
    {
        if (!level.Goals.AnyGoalsLeft())
            throw line.Mistake("There is nothing to do on this board");

        var grid = level.Grid!;
        // Checked apart from the counts below, because dropped items need a way out as well as
        // being there.
        if (level.Goals.DoesGoalExist(GoalType.DropItems) && !grid.Cells.Exists(cell => cell.IsAnyOf(CellState.Despawner)))
            throw line.Mistake("Drop items need a Despawner to leave the board");

        foreach (var (goal, target) in level.Goals)
        {
            // Spawned goals were already checked by the game, and some goals grow back.
            if (goal == GoalType.Score || goal.IsTileKind() || goal.IsSpawnable() || goal.CanReplenish())
                continue;

            // Destructible walls are counted by cells, so a cell with walls on two sides counts
            // once. The game's own method counts the other goals.
            int present = goal == GoalType.DestructibleWall
                ? grid.Cells.Count(cell => cell.HasDestructibleWall())
                : level.Goals.DebugCalculateExpectedGoalTargetCountFromCurrentGrid(grid, goal, target);
            // More on the board than the goal asks for is fine: a target of 10 passes with 12
            // present, but a target of 12 fails with 10.
            if (target > present)
                throw line.Mistake($"The board holds {present} of {goal}, not {target}");
        }
    }

    /// <summary>Lets the first tiles fall in, after which there must be a move.</summary>
    private void Settle(Level level, TextLine line)
    {
        // The search below needs a filled board at rest. The fixed seed gives each build the same
        // random start.
        Start(level, seed: 1, line);
        if (!SearchMatchesSystem.SearchForAnyPossibleMove(level.Grid!, leaveOutColorBomb: false))
            throw line.Mistake("The board has no move to begin with");
    }

    /// <summary>Brings the first tiles to rest, and returns what simulates a further input on the level's grid.</summary>
    private Action<IPlayerInput> Start(Level level, uint seed, TextLine line)
    {
        var manager = new SpawnerSettingsManager { SpawnerSettings = spawners };
        var goals = new GoalsSystem();
        goals.RefreshForLevel(level);
        var spawnSystem = new M3SpawnSystem(goals, manager);
        spawnSystem.Setup(level);
        var input = new SimulationInputParams
        {
            Settings = new M3Settings(),
            UsedKinds = level.UsedKinds,
            TurnsLimit = level.TurnsLimit,
            OriginalGrid = level.Grid!.Clone(),
        };

        // Set directly before the first simulation, so that its random tiles follow from the seed
        // and not from levels checked earlier.
        RandomSystem.Reset(seed);
        try
        {
            Play(new PlayerInputNone());
        }
        catch (Exception failure)
        {
            // Covers the first settling only. An exception from an input that the caller plays
            // later reaches the caller as it is.
            throw line.Mistake($"The first tiles do not come to rest: {failure.Message.ReplaceLineEndings(" ")}");
        }

        return Play;

        // Each input gets a new GravitySystem, but the goals, the spawn system and the grid are
        // shared, so a move continues from where the last one left the board.
        void Play(IPlayerInput move) => new GravitySystem(input, goals)
            .CreateSimulationSync(level.Grid, move, level.TurnsLimit, assistParams: null, spawnSystem);
    }
}
