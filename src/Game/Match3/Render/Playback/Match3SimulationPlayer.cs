/*
 * Simulates moves in parts and replays them on the visible board while later parts are still being
 * worked out. SimulateAsync prepares a SimulationRun, starts the PlaySimulation coroutine and
 * leaves PlayMove to feed it through Queue; SimulateSync simulates its input at once and plays it
 * only on request. _currentRun is the run whose actions are accepted, _lastMove the one that may
 * report a result and end the move, and _logicalSimulationFinished keeps the coroutine waiting for
 * more. Complete applies what is left without animation, and Forget drops it. InitializeByContext
 * must come first, and RunInitializeBoardProcess settles a level's first board.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Simulates a move on a copy of the board, and plays the result back on the visible board.</summary>
public sealed class Match3SimulationPlayer : IContextInitializable
{
    private const int TurnForVictoryAction = 1;

    private const int RestartAttempts = 10;

    private IContext _context = null!;
    private PlaySimulationActionProxy _proxy = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IAssistParamsProvider _assistParamsProvider = null!;
    private ILevelAnalyticsReporter _levelAnalyticsReporter = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private M3SpawnSystem _spawnSystem = null!;
    /// <summary>
    /// Queue accepts actions only from this run, so a newer run shuts out a late part of an older
    /// one.
    /// </summary>
    private SimulationRun? _currentRun;

    // The last move of the player, until the level is left. Boosters that the game places meanwhile don't take its end away.
    private SimulationRun? _lastMove;
    /// <summary>
    /// Set from Start until the playback ends or is completed; null tells Complete that there is
    /// nothing to apply.
    /// </summary>
    private Grid? _currentlyPlayingGrid;
    /// <summary>
    /// True at rest, so the first move need not wait. While it is false, PlaySimulation keeps
    /// running even with nothing to play.
    /// </summary>
    private bool _logicalSimulationFinished = true;

    private readonly ActionPlayback _playback = new();
    private readonly Queue<List<Match3ActionBase>> _simulationTrackers = new();
    private Routine? _playRoutine;

    // True while the rest of a move is applied without animation.
    private bool _interrupted;

    /// <summary>How often the boards of this level were shuffled.</summary>
    public int ShuffleCount { get; set; }

    /// <summary>The board as it will be once the last move has played out; null before the first move.</summary>
    public Grid? SimulatedGrid => _currentRun?.SimulatedGrid;

    private IGameController GameController => _proxy.GameController;

    /// <summary>
    /// False both for no routine and for one that is done, so a finished routine left in the field
    /// doesn't count as playing.
    /// </summary>
    public bool IsPlayingVisualSimulation => _playRoutine is { Done: false };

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
    /// <remarks>A win that is shown goes on like a winning move: the ending plays, and then the level ends.</remarks>
    public SimulationResult SimulateSync(
        Grid originalGrid,
        Grid grid,
        ILevel level,
        IPlayerInput playerInput,
        int remainingMoves,
        PendingBoosters? pendingBoosters,
        bool visualSimulation)
    {
        // Two runs must not play on one grid, so the one in progress is brought to its end before
        // the next is prepared.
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
        // Without a show the run never becomes current, so SimulatedGrid still gives the board of
        // the run before.
        if (!visualSimulation)
            return simulation.Result;

        // The playback ends at once when it finds nothing to play and nothing to wait for.
        _logicalSimulationFinished = false;
        Start(run);
        Queue(run, run.TakeActions(simulation));
        if (simulation.Result.IsWin())
            PlayEnding(run);
        else
            _logicalSimulationFinished = true;

        return simulation.Result;
    }

    /// <summary>
    /// Lets the simulation of a shown win run on with empty input. Result and IsWinReported are set
    /// beforehand, so later parts can't change the win or report it again; HasActions and _lastMove
    /// let PlayMove call SimulationEnded once the playback is over.
    /// </summary>
    private void PlayEnding(SimulationRun run)
    {
        run.Result = SimulationResult.SuccessWin;
        run.IsWinReported = run.HasActions = true;
        _lastMove = run;
        PlayMove(run, new PlayerInputEmpty(), onResult: null).Forget();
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
        // The copied board is only complete once the previous move has been played back.
        if (!_logicalSimulationFinished || IsPlayingVisualSimulation)
            await Frames.Until(() => _logicalSimulationFinished && !IsPlayingVisualSimulation);

        SimulationRun run = Prepare(originalGrid, grid, level, remainingMoves, pendingBoosters);
        _proxy.GoalsSystem.StartNewTurn();
        run.GravitySystem.ClearQueue();
        _logicalSimulationFinished = false;
        // Both this and Start must come before PlayMove: SimulateMove gives up when the run isn't
        // _lastMove, and Queue drops parts of a run that isn't current.
        _lastMove = run;
        Start(run);
        PlayMove(run, playerInput, onSimulationResult).Forget();
        // Completes with the first part that holds actions, or in PlayMove's finally block when
        // there was none.
        return await run.FirstResult.Task;
    }

    /// <summary>
    /// Carries a run from its simulation to the end of its playback. A failure is logged and still
    /// ends the move, while a cancellation passes through: the finally block runs, but
    /// SimulationEnded isn't called.
    /// </summary>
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
            // However the simulation ends, the playback and everything that awaits it must end too.
            if (run == _currentRun)
                _logicalSimulationFinished = true;

            run.GravitySystem.Uninit();
            // A win was reported when it came up, so this covers the other results; a run that was
            // replaced or forgotten stays silent.
            if (!run.IsWinReported && run == _lastMove)
                onResult?.Invoke(run.Result);

            // Changes nothing if the first part has set it; otherwise it releases the caller of
            // SimulateAsync, which would wait forever.
            run.FirstResult.TrySetResult(run.Result);
        }

        await Frames.Until(() => !IsPlayingVisualSimulation);
        // The input is still the player's own here, as SimulateMove replaces only its local
        // parameter. A move without actions ends only if the input asks for it or the simulation
        // failed.
        if (run == _lastMove && (hasFailed || run.HasActions || input.ShouldEndSimulation))
            GameController.SimulationEnded();
    }

    /// <summary>
    /// Simulates part after part in the background and queues each as soon as it is ready. The
    /// first part gets the player's input, the later ones an empty one. The loop ends on an empty
    /// or failed part, when the run is no longer the last move, or when the turn check finds its
    /// action and no pending boosters were placed.
    /// </summary>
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
            // Once a win is reported the result is frozen: if a part with another result follows,
            // the run still counts as won. An empty part sets the result too, so that PlayMove can
            // report it.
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
            // Boosters are tried only when the loop would stop. If none are placed, goesOn is
            // false and continue leads to the loop condition, which ends it; if some are placed,
            // their actions are queued and another part is simulated.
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
        // Marks left by an earlier playback must not reach the run that is made from this grid.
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

    /// <summary>
    /// Every run and every restart attempt gets a system of its own, but they all work on the same
    /// goals system.
    /// </summary>
    private GravitySystem MakeGravitySystem(SimulationInputParams parameters) =>
        new(parameters, _proxy.GoalsSystem, _assistParamsProvider, _levelAnalyticsReporter);

    /// <summary>
    /// Derives what was achieved by taking the state that is left from the original one. The two
    /// are read from different boards, the original from originalGrid and the rest from
    /// GameController.Grid, which must be set by then.
    /// </summary>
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

    /// <summary>Settles the level's first board without animation, and shows its cells.</summary>
    public void RunInitializeBoardProcess(Grid grid, ILevel level, int remainingMoves, Action? onEventsManagersSetup)
    {
        ShuffleCount = 0;
        // Until the first move starts, SimulatedGrid answers null rather than a board of the
        // previous level.
        _currentRun = null;
        _spawnSystem.Setup(level);
        SetupEventManagers(level);
        onEventsManagersSetup?.Invoke();

        SimulationInputParams parameters = MakeParameters(level, pendingBoosters: null);
        (Grid board, GameSimulation simulation) = SimulateFirstBoard(grid, parameters, remainingMoves);
        if (simulation.Result == SimulationResult.SuccessShuffleLose)
            (board, simulation) = TryAgain(grid, parameters, remainingMoves);

        // Only the actions meant for the first board run here; the settled board is drawn whole
        // below, so the others need no playback.
        foreach ((int _, List<Match3ActionBase> actions) in simulation.GetAllSimulationSteps())
        {
            foreach (InitializeBoardProcessAction action in actions.OfType<InitializeBoardProcessAction>())
                action.ExecuteForBoardInitialize(_proxy);
        }

        _proxy.PendingCounts.Clear();
        _proxy.GridController.Clear(cleanupPools: false);
        level.Grid = board;
        _proxy.GridController.SetupGrid(board);
    }

    private void SetupEventManagers(ILevel level)
    {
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

        // Every path returns a board: the first that passes the shuffle, or after attempt 10 the
        // losing one, which the caller goes on to show.
        for (int attempt = 1; ; attempt++)
        {
            // What the discarded board collected does not count.
            _proxy.GoalsSystem.ResetGoalsProgressLeft();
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
        Grid board = grid.Clone();
        GameSimulation simulation = MakeGravitySystem(parameters)
            .CreateSimulationSync(board, new PlayerInputNone(), remainingMoves, assistParams: null, _spawnSystem);
        return (board, simulation);
    }

    /// <summary>Finishes the current move at once. Parts that are still being simulated are applied as they arrive.</summary>
    public void Complete()
    {
        // Set before the early return, so parts that arrive after this are applied by Queue at
        // once, as no coroutine is left to play them. Start and Forget clear it.
        _interrupted = true;
        _routineExecutor.StopCoroutine(_playRoutine);
        _playRoutine = null;
        if (_currentlyPlayingGrid is not { } grid)
            return;

        while (_simulationTrackers.TryDequeue(out List<Match3ActionBase>? actions))
            Take(actions);

        _currentlyPlayingGrid = null;
        CompleteActions(grid);
    }

    /// <summary>Describes the actions that are still playing, for error reports.</summary>
    public string Describe() => _playback.ToString();

    public void ForceCompleteCurrentSimulation() => Complete();

    /// <summary>Ends all play, as the level is left.</summary>
    public void Hide()
    {
        // Applies the rest while the grid and the queue are still there; Forget then clears both,
        // and late parts find their run no longer current.
        Complete();
        _proxy.DropDelayedCalls();
        Forget();
    }

    private void Forget()
    {
        if (_playRoutine is not null)
            _routineExecutor.StopCoroutine(_playRoutine);

        _playRoutine = null;
        _simulationTrackers.Clear();
        _playback.Clear();
        // With both cleared, a simulation still in the background finishes without queuing
        // actions, counting shuffles or reporting a result.
        _currentRun = _lastMove = null;
        _currentlyPlayingGrid = null;
        // Set here because PlayMove sets it only for the current run; otherwise the next
        // SimulateAsync would wait forever.
        _logicalSimulationFinished = true;
        _interrupted = false;
    }

    private static void EndTransitions(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
            cell.Tile?.Remove(TileState.InTransition);
    }

    private void Start(SimulationRun run)
    {
        _interrupted = false;
        _currentRun = run;
        _currentlyPlayingGrid = run.Grid;
        // A running coroutine is reused, since it takes its parts from the shared queue; a second
        // one would step the same playback twice a frame.
        if (!IsPlayingVisualSimulation)
            _playRoutine = _routineExecutor.StartCoroutine(PlaySimulation(run.Grid));
    }

    private void Queue(SimulationRun run, List<Match3ActionBase> actions)
    {
        if (run != _currentRun)
            return;

        if (_interrupted)
        {
            Take(actions);
            CompleteActions(run.Grid);
            return;
        }

        _simulationTrackers.Enqueue(actions);
    }

    private void Take(List<Match3ActionBase> actions)
    {
        _playback.Add(actions);
        _proxy.TileTickPlayer.BoardObjectFactory.BuildFreeFallTargetPriority(actions);
    }

    private IEnumerator PlaySimulation(Grid grid)
    {
        _proxy.TileTickPlayer.BoardObjectFactory.ClearFreeFallTargetPriority();
        _proxy.TileController.ForgetDestroyedTiles();
        while (!_playback.IsEmpty || !_logicalSimulationFinished || _simulationTrackers.Count > 0)
        {
            while (_simulationTrackers.TryDequeue(out List<Match3ActionBase>? actions))
                Take(actions);

            _playback.Step(grid, _proxy);
            yield return null;
            // Comes a frame after the step, so actions that finish in between are removed too.
            _playback.RemoveFinished();
        }

        while (_playback.HasAsyncActions)
        {
            yield return null;
            _playback.RemoveFinished();
        }

        EndTransitions(grid);
        // Empties the cell queues and restarts the priorities at 0 for the next move.
        _playback.Clear();
        SimulationPlayUtils.ClearDebugInfo();
        _currentlyPlayingGrid = null;
        _playRoutine = null;
        SendAssistUpdate();
    }

    private void CompleteActions(Grid grid)
    {
        // The order matters: the actions give the cells their last state, and only then can views
        // be matched to the tiles and put in their places.
        _playback.Complete(grid, _proxy);
        _proxy.TileTickPlayer.DeleteObjects(static _ => true);
        _proxy.PendingCounts.Clear();
        EndTransitions(grid);
        foreach (Cell cell in grid.Cells)
        {
            _proxy.CellController.Update(cell);
            if (_proxy.TileController.GetOrCreateTileView(cell.Tile, cell) is not { } view)
                continue;

            view.Transform.StopTweens();
            view.TileMotionController.SetPosAndFreeze(new Vector2(cell.Coords.X, cell.Coords.Y));
            view.Animator.Settle();
            view.ResetScale();
            view.SetAlpha(1);
        }

        _proxy.TileController.Update(grid, force: true);
        _proxy.GridController.DimBoard(isDim: false);
    }

    private void SendAssistUpdate()
    {
        if (GameController is not { Level: { } level, OriginalGrid: { } originalGrid })
            return;

        AssistParamsUpdated message = _eventDispatcher.GetMessage<AssistParamsUpdated>();
        (message.AssistParams, message.AssistProgressAchieved, message.OriginalAssistState) =
            GetAssistParams(originalGrid, level, GameController.RemainingMoves);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
