using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Has a move simulated on a copy of the board, and plays what happens on the board that the player sees.</summary>
public sealed partial class Match3SimulationPlayer : IContextInitializable
{
    private const int TurnForVictoryAction = 1;

    private IContext _context = null!;
    private PlaySimulationActionProxy _proxy = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IAssistParamsProvider _assistParamsProvider = null!;
    private ILevelAnalyticsReporter _levelAnalyticsReporter = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private M3SpawnSystem _spawnSystem = null!;
    private SimulationRun? _currentRun;

    // The last move of the player, until the level is left. Boosters that the game places meanwhile don't take its end away.
    private SimulationRun? _lastMove;
    private Grid? _currentlyPlayingGrid;
    private bool _logicalSimulationFinished = true;

    /// <summary>How often the boards of this level were shuffled.</summary>
    public int ShuffleCount { get; set; }

    /// <summary>What the board looks like once the last move has played out; null before the first one.</summary>
    public Grid? SimulatedGrid => _currentRun?.SimulatedGrid;

    private IGameController GameController => _proxy.GameController;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _proxy = PlaySimulationActionProxy.Of(context);
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _assistParamsProvider = context.Resolve<IAssistParamsProvider>();
        _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _spawnSystem = context.Resolve<M3SpawnSystem>().Clone();
    }

    public void ResetDefaults() => Forget();

    public bool IsPlayingSimulationFor(Grid grid) => ReferenceEquals(grid, _currentlyPlayingGrid);

    /// <summary>Plays an input to its end at once, and shows what happened only if wanted.</summary>
    public SimulationResult SimulateSync(
        Grid originalGrid,
        Grid grid,
        ILevel level,
        IPlayerInput playerInput,
        int remainingMoves,
        PendingBoosters? pendingBoosters,
        bool visualSimulation)
    {
        if (IsPlayingSimulationFor(grid))
        {
            QzvDebug.LogError(LogCat.Match3, "Simulation is already playing for this grid and will be force completed!");
            ForceCompleteCurrentSimulation();
        }

        SimulationRun run = Prepare(originalGrid, grid, level, remainingMoves, pendingBoosters);
        GameSimulation simulation = run.SimulateSync(playerInput);
        if (!simulation.IsNotEmpty)
            return SimulationResult.Fail;

        ShuffleCount += simulation.ShuffleCount;
        if (!visualSimulation)
            return simulation.Result;

        // The playback ends at once when it finds nothing to play and nothing to wait for.
        _logicalSimulationFinished = false;
        Start(run);
        Queue(run, run.TakeActions(simulation));
        _logicalSimulationFinished = true;
        return simulation.Result;
    }

    /// <summary>Plays a move; comes back as soon as its first part is known, while the rest still plays.</summary>
    /// <param name="onSimulationResult">Hears the result of the whole move once, and of a win at once.</param>
    public async Task<SimulationResult> SimulateAsync(
        Grid originalGrid,
        Grid grid,
        ILevel level,
        IPlayerInput playerInput,
        int remainingMoves,
        PendingBoosters? pendingBoosters,
        Action<SimulationResult>? onSimulationResult)
    {
        // The copy is only whole once the move before it has been shown to its end.
        if (!_logicalSimulationFinished || IsPlayingVisualSimulation)
            await Frames.Until(() => _logicalSimulationFinished && !IsPlayingVisualSimulation);

        SimulationRun run = Prepare(originalGrid, grid, level, remainingMoves, pendingBoosters);
        _proxy.GoalsSystem.StartNewTurn();
        run.GravitySystem.ClearQueue();
        _logicalSimulationFinished = false;
        _lastMove = run;
        Start(run);
        PlayMove(run, playerInput, onSimulationResult).Forget();
        return await run.FirstResult.Task;
    }

    private async Task PlayMove(SimulationRun run, IPlayerInput input, Action<SimulationResult>? onResult)
    {
        bool hasFailed = false;
        try
        {
            await SimulateMove(run, input, onResult);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.Match3, failure);
            hasFailed = true;
        }
        finally
        {
            // However the simulation ends, the playback and whoever waits for them must come to an end too.
            if (run == _currentRun)
                _logicalSimulationFinished = true;

            run.GravitySystem.Uninit();
            if (!run.IsWinReported && run == _lastMove)
                onResult?.Invoke(run.Result);

            run.FirstResult.TrySetResult(run.Result);
        }

        await Frames.Until(() => !IsPlayingVisualSimulation);
        if (run == _lastMove && (hasFailed || run.HasActions || input.ShouldEndSimulation))
            GameController.SimulationEnded();
    }

    private async Task SimulateMove(SimulationRun run, IPlayerInput input, Action<SimulationResult>? onResult)
    {
        bool goesOn = true;
        while (goesOn)
        {
            GameSimulation simulation = await Background.Run(() => run.SimulatePart(input));

            // The player may have left the level meanwhile.
            if (run != _lastMove)
                return;

            ShuffleCount += simulation.ShuffleCount;
            if (!run.IsWinReported)
                run.Result = simulation.Result;

            if (!simulation.IsNotEmpty)
                return;

            run.HasActions = true;
            run.FirstResult.TrySetResult(run.Result);
            if (!run.IsWinReported && run.Result.IsWin())
            {
                run.IsWinReported = true;
                onResult?.Invoke(run.Result);
            }

            Queue(run, run.TakeActions(simulation));
            input = new PlayerInputEmpty();
            if (simulation.Result == SimulationResult.Fail)
                return;

            goesOn = !simulation.CheckTurnForAction(
                TurnForVictoryAction,
                static action => action is ActionStarWave or ActionAssistLog);
            if (goesOn || !await Background.Run(run.PlacePendingBoosters))
                continue;

            Queue(run, run.TakeActions(simulation));
            goesOn = true;
        }
    }

    private SimulationRun Prepare(
        Grid originalGrid,
        Grid grid,
        ILevel level,
        int remainingMoves,
        PendingBoosters? pendingBoosters)
    {
        EndTransitions(grid);
        _spawnSystem.Setup(level);
        SimulationInputParams parameters = MakeParameters(level, pendingBoosters);
        (AssistParams assistParams, _, _) = GetAssistParams(originalGrid, level, remainingMoves);
        return new SimulationRun(
            grid,
            parameters,
            MakeGravitySystem(parameters),
            _spawnSystem,
            remainingMoves,
            assistParams);
    }

    private SimulationInputParams MakeParameters(ILevel level, PendingBoosters? pendingBoosters) => new()
    {
        UsedKinds = level.UsedKinds,
        Settings = GameController.Settings,
        SimulateLoopException = GameController.SimulateLoopException,
        TurnsLimit = level.TurnsLimit,
        OriginalGrid = GameController.OriginalGrid?.Clone(),
        PendingBoosters = pendingBoosters,
    };

    private GravitySystem MakeGravitySystem(SimulationInputParams parameters) =>
        new(parameters, _proxy.GoalsSystem, _assistParamsProvider, _levelAnalyticsReporter);

    private (AssistParams Params, AssistState Achieved, AssistState Original) GetAssistParams(
        Grid originalGrid,
        ILevel level,
        int remainingMoves)
    {
        AssistState original = new(_proxy.GoalsSystem.OriginalGoals, originalGrid);
        AssistState achieved = original - new AssistState(_proxy.GoalsSystem.GoalProgressLeft, GameController.Grid!);
        return (
            _assistParamsProvider.GetAssistParams(remainingMoves, level.TurnsLimit, achieved, original),
            achieved,
            original);
    }
}
