/*
 * Plays player inputs through a GravitySystem on a grid that the test supplies. The constructor
 * builds goals, spawner and input parameters around that grid, and the play methods hand them to
 * the system and return its simulation. ActionsOf then picks the actions of one type out of the
 * simulation's steps.
 */
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>Plays whole moves on a small board.</summary>
internal sealed class MoveStage
{
    private readonly M3SpawnSystem _spawnSystem;

    public MoveStage(Grid grid, GoalState? goals = null, M3Settings? settings = null)
    {
        Grid = grid;
        PlainLevel level = new() { Grid = grid, Goals = goals ?? GoalsThatLast() };
        // The goals take in the level before the spawner is built on them. The property
        // initializer has already created Goals by now.
        Goals.RefreshForLevel(level);
        _spawnSystem = new M3SpawnSystem(Goals);
        _spawnSystem.Setup(level);
        // OriginalGrid gets a clone, so it keeps the starting layout even if play changes Grid
        // itself.
        InputParams = new SimulationInputParams
        {
            Settings = settings ?? new M3Settings(),
            UsedKinds = level.UsedKinds,
            OriginalGrid = grid.Clone(),
        };
        System = new GravitySystem(InputParams, Goals);
        // A fixed seed makes the random draws repeat from run to run.
        RandomSystem.Reset(1);
    }

    public Grid Grid { get; }

    public GoalsSystem Goals { get; } = new();

    public SimulationInputParams InputParams { get; }

    public GravitySystem System { get; }

    public GameSimulation Play(IPlayerInput input, int remainingMoves = 10) =>
        System.CreateSimulationSync(Grid, input, remainingMoves, assistParams: null, _spawnSystem);

    public GameSimulation PlayShown(IPlayerInput input, int remainingMoves = 10) =>
        System.CreateSimulationAsync(Grid, input, remainingMoves, assistParams: null, _spawnSystem);

    public GameSimulation Swap(int x, int y, int otherX, int otherY) =>
        Play(new PlayerInputSwap(new CoordsPair(new Coords(x, y), new Coords(otherX, otherY))));

    public static IEnumerable<T> ActionsOf<T>(GameSimulation simulation)
        where T : Match3ActionBase => simulation.GetAllSimulationSteps().SelectMany(step => step.Actions).OfType<T>();

    /// <summary>
    /// A score of 1000000 is out of reach for a few moves on a small board, so play does not end by
    /// meeting the goal.
    /// </summary>
    private static GoalState GoalsThatLast()
    {
        GoalState goals = new();
        goals.AddNewGoal(GoalType.Score, 1000000);
        return goals;
    }
}
