/*
 * Settles the first board of a level by simulating it synchronously, with no animation, and then
 * shows it. RunInitializeBoardProcess prepares the spawn system and the event managers, lets
 * SimulateFirstBoard work on a clone of the grid, and turns to TryAgain when that ends in
 * SuccessShuffleLose. Of the simulation that is kept, only the InitializeBoardProcessAction steps
 * reach the proxy. The settled board then replaces level.Grid and is what the grid controller
 * draws.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Render.Playback;

public sealed partial class Match3SimulationPlayer
{
    /// <summary>
    /// Counts only the repeats: with the first simulation, a level gets at most 1 + 10 = 11 tries.
    /// </summary>
    private const int RestartAttempts = 10;

    /// <summary>Lets the first board of a level come to rest unseen, and shows its cells.</summary>
    public void RunInitializeBoardProcess(Grid grid, ILevel level, int remainingMoves, Action? onEventsManagersSetup)
    {
        ShuffleCount = 0;
        _spawnSystem.Setup(level);
        SetupEventManagers(level);
        // Runs after the managers know the level and before anything is simulated, so what it sets
        // up is in place for the first step.
        onEventsManagersSetup?.Invoke();

        SimulationInputParams parameters = MakeParameters(level, pendingBoosters: null);
        (Grid board, GameSimulation simulation) = SimulateFirstBoard(grid, parameters, remainingMoves);
        if (simulation.Result == SimulationResult.SuccessShuffleLose)
            (board, simulation) = TryAgain(grid, parameters, remainingMoves);

        foreach ((int _, List<Match3ActionBase> actions) in simulation.GetAllSimulationSteps())
        {
            foreach (InitializeBoardProcessAction action in actions.OfType<InitializeBoardProcessAction>())
                action.ExecuteForBoardInitialize(_proxy);
        }

        _proxy.GridController.Clear(cleanupPools: false);
        level.Grid = board;
        _proxy.GridController.SetupGrid(board);
    }

    private void SetupEventManagers(ILevel level)
    {
        // With allowNull a missing manager resolves to null and is skipped.
        if (_context.Resolve<GameEventMatch3ManagersCollection>(allowNull: true) is { } managers)
        {
            foreach (IGameEventMatch3Manager manager in managers)
                manager.Setup(level);
        }

        _context.Resolve<IRaceEventMatch3Manager>(allowNull: true)?.Setup(level);
        _context.Resolve<IRoyaleEventMatch3Manager>(allowNull: true)?.Setup(level);
        _context.Resolve<ITeamCoopEventMatch3Manager>(allowNull: true)?.Setup(level);
    }

    private (Grid Board, GameSimulation Simulation) TryAgain(Grid grid, SimulationInputParams parameters, int remainingMoves)
    {
        string levelUid = $"(levelUid={grid.DebugCurrentLevelUid})";
        QzvDebug.LogError(
            LogCat.Match3,
            $"Failed to start game due to failed shuffle. Trying to restart {RestartAttempts} times. {levelUid}");

        // The loop ends only by a return: attempts 1 to 9 go on after a failed shuffle, while
        // attempt 10 hands back its losing board, which the caller then shows like any other.
        for (int attempt = 1; ; attempt++)
        {
            (Grid Board, GameSimulation Simulation) made = SimulateFirstBoard(grid, parameters, remainingMoves);
            if (made.Simulation.Result != SimulationResult.SuccessShuffleLose)
            {
                QzvDebug.LogError(LogCat.Match3, $"Restart success at attempt {attempt}. {levelUid}");
                return made;
            }

            QzvDebug.LogError(LogCat.Match3, $"Failed restart attempt {attempt}. {levelUid}");
            if (attempt < RestartAttempts)
                continue;

            QzvDebug.LogError(
                LogCat.Match3,
                $"All {RestartAttempts} restart attempts failed due to failed shuffle. Level is not playable.");
            return made;
        }
    }

    private (Grid Board, GameSimulation Simulation) SimulateFirstBoard(
        Grid grid,
        SimulationInputParams parameters,
        int remainingMoves)
    {
        // Each try simulates on its own clone, so repeats begin from the grid that was passed in.
        Grid board = grid.Clone();
        GameSimulation simulation = MakeGravitySystem(parameters)
            .CreateSimulationSync(board, new PlayerInputNone(), remainingMoves, assistParams: null, _spawnSystem);
        return (board, simulation);
    }
}
