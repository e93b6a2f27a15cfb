using Tilewind.Match3.Actions;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Render.Playback;

/// <summary>A move in progress: the live board, and the copy that it is simulated on.</summary>
internal sealed class SimulationRun(
    Grid grid,
    SimulationInputParams parameters,
    GravitySystem gravitySystem,
    M3SpawnSystem spawnSystem,
    int remainingMoves,
    AssistParams? assistParams)
{
    private readonly Grid _copy = grid.Clone();
    private readonly HashSet<Match3ActionBase> _handedOut = [];

    /// <summary>The board as it is when everything simulated so far has happened.</summary>
    public Grid SimulatedGrid => _copy;

    /// <summary>The board that the player sees.</summary>
    public Grid Grid => grid;

    public GravitySystem GravitySystem => gravitySystem;

    /// <summary>Set as soon as the first part of the move is known.</summary>
    public TaskCompletionSource<SimulationResult> FirstResult { get; } = new();

    public SimulationResult Result { get; set; }

    public bool IsWinReported { get; set; }

    /// <summary>Whether anything happened that has to be played.</summary>
    public bool HasActions { get; set; }

    public GameSimulation SimulateSync(IPlayerInput input) =>
        gravitySystem.CreateSimulationSync(_copy, input, remainingMoves, assistParams, spawnSystem);

    /// <summary>Simulates one input on the copy. Runs on a worker thread.</summary>
    public GameSimulation SimulatePart(IPlayerInput input)
    {
        GameSimulation simulation =
            gravitySystem.CreateSimulationAsync(_copy, input, remainingMoves, assistParams, spawnSystem);
        simulation.RemoveLastEmptyTurnsFromLogicalActions();
        return simulation;
    }

    /// <summary>
    /// Adds the pending boosters to the last simulation and returns whether there were any. Runs on a worker thread.
    /// </summary>
    public bool PlacePendingBoosters() => gravitySystem.ProcessPendingBoosters(parameters, _copy);

    /// <summary>Returns the simulation's new actions in order.</summary>
    public List<Match3ActionBase> TakeActions(GameSimulation simulation) =>
        [.. simulation.GetAllSimulationSteps().SelectMany(static turn => turn.Actions).Where(_handedOut.Add)];
}
