using System.Runtime.CompilerServices;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity.EndGame;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Plays one input on a board, which it changes, and records everything that happens.</summary>
/// <remarks>
/// The same board, input and random state give the same record. One system serves one move, on one thread; a move that the
/// player watches is simulated in several calls on the same board.
/// </remarks>
public sealed class GravitySystem
{
    private const int MostMatchSteps = M3Constants.LoopDetectorValue + 1;

    private static readonly ProcessValue<StrongBox<bool>> s_isSimulating =
        ProcessValue<StrongBox<bool>>.MadeBy(static () => new StrongBox<bool>());

    private readonly SimulationInputParams _inputParams;
    private readonly GoalsSystem _goalSystem;
    private readonly IAssistParamsProvider? _assistParamsProvider;
    private readonly ILevelAnalyticsReporter? _levelAnalyticsReporter;

    private readonly SettleTilesSystem _settleTileSystem = new();
    private readonly AssistSystem _assistSystem = new();
    private readonly PopSystem _popSystem = new();
    private readonly TileHitReactionHandler _reactionHandler = new();
    private readonly MechanicTargetingManager _mechanicTargetingManager;
    private readonly Queue _queue = new();
    private readonly MoveRecorder _recorder = new();
    private readonly SubTurns _subTurns;
    private readonly Swaps _swaps;
    private readonly Shuffler _shuffler;
    private readonly EndOfMove _endOfMove = new();
    private readonly EndOfLevel _endOfLevel = new();
    private readonly PendingBoosterPlacement _pendingBoosterPlacement = new();

    private SimulationContext _context = null!;
    private AssistParams? _assistParams;

    // The input whose move is being played, or null. A shown move goes on over several simulations, until the board rests.
    private PlayerInputType? _openMove;
    private bool _isAtRest;

    public GravitySystem(
        SimulationInputParams inputParams,
        GoalsSystem goalSystem,
        IAssistParamsProvider? assistParamsProvider = null,
        ILevelAnalyticsReporter? levelAnalyticsReporter = null)
    {
        _inputParams = inputParams;
        _goalSystem = goalSystem;
        _mechanicTargetingManager = new MechanicTargetingManager(inputParams.Settings.MechanicTargetingConfigs);
        _assistParamsProvider = assistParamsProvider;
        _levelAnalyticsReporter = levelAnalyticsReporter;
        _subTurns = new SubTurns(_recorder);
        _swaps = new Swaps(_subTurns);
        _shuffler = new Shuffler(_assistSystem);
    }

    /// <summary>Whether swapping two tiles, one of which may be missing, sets off a booster.</summary>
    /// <param name="type">Which combination it is; simple when only one tile goes off.</param>
    public static bool CheckForSpecialMove(Tile? tile, Tile? otherTile, out PossibleMoveType type) =>
        SpecialMoves.CheckForSpecialMove(tile, otherTile, out type);

    /// <summary>Plays an input to its end at once; a win is reported, but its celebration is left out.</summary>
    public GameSimulation CreateSimulationSync(
        Grid grid,
        IPlayerInput playerInput,
        int remainingMoves,
        AssistParams? assistParams,
        M3SpawnSystem spawnSystem)
    {
        try
        {
            return CreateSimulationInternal(grid, playerInput, remainingMoves, assistParams, spawnSystem, isAsync: false);
        }
        finally
        {
            Uninit();
        }
    }

    /// <summary>Plays an input as far as it can be shown without waiting for more.</summary>
    /// <remarks>
    /// For a worker thread. The caller goes on with <see cref="PlayerInputEmpty"/> on the same board until nothing happens
    /// any more, and then calls <see cref="Uninit"/>.
    /// </remarks>
    public GameSimulation CreateSimulationAsync(
        Grid grid,
        IPlayerInput playerInput,
        int remainingMoves,
        AssistParams? assistParams,
        M3SpawnSystem spawnSystem) =>
        CreateSimulationInternal(grid, playerInput, remainingMoves, assistParams, spawnSystem, isAsync: true);

    /// <summary>Ends a move: announces the goals that are left and releases the state of the move.</summary>
    public void Uninit()
    {
        _assistSystem.CleanDuplicatePutSet();
        _settleTileSystem.Clear();
        _goalSystem.OnEndTurn();
        _assistParams = null;
        _mechanicTargetingManager.UnInit();
        _subTurns.Clear();
    }

    public void ClearQueue() => _queue.Clear();

    /// <summary>Places the boosters that the level starts with, if there is room for all; true when it has.</summary>
    public bool ProcessPendingBoosters(SimulationInputParams inputParams, Grid grid) =>
        _pendingBoosterPlacement.ProcessPendingBoosters(_context with { InputParams = inputParams, Grid = grid });

    internal static void ThrowSimulationLoopException(SimulationContext context, bool isEndGame)
    {
        const string Message = "[GravitySystem] Looped in MainSimulationLoop on new matches:\n";
        Exception exception = isEndGame ? new EndGameInfiniteLoopException(Message) : new InvalidOperationException(Message);
        exception.Data["Replay Data"] = context.LevelAnalyticsReporter?.GetReplayData();
        throw exception;
    }

    private bool IsTurnSpent => _openMove is PlayerInputType.Swap or PlayerInputType.Tap or PlayerInputType.DTap;

    private GameSimulation CreateSimulationInternal(
        Grid grid,
        IPlayerInput playerInput,
        int remainingMoves,
        AssistParams? assistParams,
        M3SpawnSystem spawnSystem,
        bool isAsync)
    {
        if (Interlocked.Exchange(ref s_isSimulating.Value.Value, true))
            throw new InvalidOperationException("Another simulation is running: all draw from one random source");

        try
        {
            return Simulate(grid, playerInput, remainingMoves, assistParams, spawnSystem, isAsync);
        }
        finally
        {
            s_isSimulating.Value.Value = false;
        }
    }

    private GameSimulation Simulate(
        Grid grid,
        IPlayerInput playerInput,
        int remainingMoves,
        AssistParams? assistParams,
        M3SpawnSystem spawnSystem,
        bool isAsync)
    {
        GameSimulation simulation = new(playerInput);
        _recorder.Start(simulation);
        _assistParams = assistParams;
        _inputParams.InitialLoop = playerInput.Type == PlayerInputType.None;
        Init(grid, spawnSystem);
        spawnSystem.IsPreStartSpawnStage = _inputParams.InitialLoop;
        if (playerInput.Type != PlayerInputType.Empty)
            StartMove(playerInput.Type);

        if (!isAsync)
            _goalSystem.StartNewTurn();

        if (ApplyInput(playerInput))
            simulation.Result = PlayToRest(remainingMoves, isAsync);

        if (_isAtRest)
            EndMove();

        if (simulation.DebugInfo is { } debugInfo)
            debugInfo.MatchesHappened = _subTurns.MatchesCount;

        return simulation;
    }

    private void Init(Grid grid, M3SpawnSystem spawnSystem)
    {
        spawnSystem.UpdateSpawnerCache(grid, _inputParams.InitialLoop);
        _isAtRest = false;
        _subTurns.Clear();
        grid.RefrehsAllCellsMultisizeCaches();

        _mechanicTargetingManager.Init(grid, _goalSystem);
        _popSystem.Init();
        _context = new SimulationContext
        {
            Grid = grid,
            InputParams = _inputParams,
            Handler = _recorder,
            GoalSystem = _goalSystem,
            PopSystem = _popSystem,
            ReactionHandler = _reactionHandler,
            SpawnSystem = spawnSystem,
            SettleTileSystem = _settleTileSystem,
            MechanicTargetingManager = _mechanicTargetingManager,
            LevelAnalyticsReporter = _levelAnalyticsReporter,
            Queue = _queue,
            CellsToDamageQueue = _queue,
        };
    }

    private void StartMove(PlayerInputType inputType)
    {
        _openMove = inputType;
        _subTurns.StartMove();
        _shuffler.StartMove();
        _endOfMove.StartMove();
        _popSystem.Clear();
    }

    private void EndMove()
    {
        if (_openMove is not null && _subTurns.MatchesCount >= 2 && !_endOfLevel.IsPlayed)
            _recorder.AddAction(new ActionAward(_subTurns.MatchesCount));

        _openMove = null;
    }

    private SimulationResult PlayToRest(int remainingMoves, bool isAsync)
    {
        (int movesLeft, SimulationResult result) = MainSimulationLoop(remainingMoves, isAsync);
        if (!IsTurnSpent)
            return result;

        _endOfMove.RememberHits(_context.Grid, _recorder.Simulation);
        if (!_isAtRest || _endOfLevel.IsPlayed)
            return result;

        _endOfMove.PostProcess(_context, _recorder.Simulation, out bool hasSandGrown);

        // The new sand may have blocked the last move: the board is then shuffled.
        return hasSandGrown && !SearchMatchesSystem.SearchForAnyPossibleMove(_context.Grid, leaveOutColorBomb: false)
            ? MainSimulationLoop(movesLeft, isAsync).Result
            : result;
    }

    /// <summary>Applies the player's input to the board. Returns false if it is refused.</summary>
    private bool ApplyInput(IPlayerInput playerInput)
    {
        switch (playerInput.Type)
        {
            case PlayerInputType.None:
            case PlayerInputType.Empty:
                return true;
            case PlayerInputType.Swap:
                CoordsPair pair = ((PlayerInputSwap)playerInput).CoordsPair;
                return _swaps.SwapTilesIfPossible(_context, pair);
            case PlayerInputType.Tap:
                return BoosterTaps.TriggerBoosterAtCoordIfPossible(_context, ((PlayerInputSingleTap)playerInput).TargetCoords);
            case PlayerInputType.DTap:
                return BoosterTaps.TriggerBoosterAtCoordIfPossible(_context, ((PlayerInputDoubleTap)playerInput).TargetCoords);
            case PlayerInputType.Item:
                PlayerInputItemBase item = (PlayerInputItemBase)playerInput;
                return item.Item == BoosterItem.Reshuffle
                    ? _shuffler.Shuffle(_context, _recorder.Simulation, byBooster: true)
                    : ItemInputs.UseItem(_context, item);
            default:
                throw new ArgumentOutOfRangeException(nameof(playerInput), playerInput.Type, null);
        }
    }

    /// <summary>Lets the board fall, match and fill up until nothing more happens.</summary>
    private (int RemainingMoves, SimulationResult Result) MainSimulationLoop(int remainingMoves, bool isAsync)
    {
        LoopState state = new() { RemainingMoves = remainingMoves, Result = SimulationResult.Success };
        _endOfLevel.Clear();

        try
        {
            while (RunMainStep(isAsync, ref state))
            {
            }
        }
        catch (InfiniteLoopException exception) when (_inputParams.SimulateLoopException)
        {
            EngineLog.Exception(exception);
        }
        catch (EndGameInfiniteLoopException)
        {
            // The level is won all the same.
        }
        catch (Exception exception) when (exception is not InfiniteLoopException)
        {
            QzvDebug.LogError(LogCat.Match3, $"GravitySystem exception: {exception.Message}");
            throw;
        }

        return (state.RemainingMoves, state.Result);
    }

    /// <summary>Runs one round from gravity to a board at rest. Returns false when the move is over.</summary>
    private bool RunMainStep(bool isAsync, ref LoopState state)
    {
        bool hasActed = SettleAndDefine(isAsync, ref state);
        _isAtRest |= !isAsync || !hasActed;

        // The move that has won the level is still among the remaining ones.
        int movesLeft = IsTurnSpent ? state.RemainingMoves - 1 : state.RemainingMoves;
        if (_endOfLevel.RunEndGameActions(_context, Math.Max(movesLeft, 0), ref state.Steps))
        {
            state.RemainingMoves = 0;
            return _endOfLevel.TryGoOn(_context, state.Steps);
        }

        if (_endOfLevel.IsPlayed)
        {
            state.Result = SimulationResult.SuccessWin;
            return false;
        }

        if (!_goalSystem.HasCompletedGoals())
            return _isAtRest && Shuffler.IsDead(_context.Grid) && ShuffleDeadBoard(ref state);

        _recorder.LastSettledTiles.Clear();
        _endOfLevel.WinLevel(_context);
        state.Result = SimulationResult.SuccessWin;

        // Play back the actions so far first; the caller then asks for the rest.
        if (hasActed)
            return false;

        state.IsWon = true;
        if (state.Steps >= EndOfLevel.MostEndGameSteps)
            ThrowSimulationLoopException(_context, isEndGame: true);

        state.Steps++;
        return true;
    }

    /// <summary>Repeats gravity and colouring until no new match comes of it; true when the last pass did something.</summary>
    private bool SettleAndDefine(bool isAsync, ref LoopState state)
    {
        int mostSteps = Math.Max(state.Steps, MostMatchSteps);
        int step = state.Steps;

        while (true)
        {
            bool hasActed = _subTurns.RunGravitySimulation(_context, state.RemainingMoves, state.IsWon, isAsync);
            RefreshAssistParams(state.RemainingMoves);
            _assistSystem.DefineTiles(_context.Grid, _recorder, _inputParams, _assistParams, _goalSystem, step);

            if (isAsync)
                return hasActed;

            if (!_subTurns.CheckAndProcessNewMatches(_context, preferredCoords: null, filterUndefinedMatch: false))
            {
                state.Steps = step;
                return hasActed;
            }

            if (step == mostSteps)
                ThrowSimulationLoopException(_context, isEndGame: false);

            step++;
        }
    }

    private void RefreshAssistParams(int remainingMoves)
    {
        if (_assistParamsProvider is null || _assistParams is null || _inputParams.OriginalGrid is null)
            return;

        AssistState start = new(_goalSystem.OriginalGoals, _inputParams.OriginalGrid);
        AssistState present = new(_goalSystem.GoalProgressLeft, _context.Grid);
        _assistParams = _assistParamsProvider.GetAssistParams(
            remainingMoves - 1,
            _inputParams.TurnsLimit,
            start - present,
            start);
    }

    private bool ShuffleDeadBoard(ref LoopState state)
    {
        if (_shuffler.ShuffleDeadBoard(_context, _recorder.Simulation))
            return true;

        if (!SearchMatchesSystem.AreAnyBoost(_context.Grid))
            state.Result = SimulationResult.SuccessShuffleLose;

        return false;
    }

    private struct LoopState
    {
        public int Steps;
        public int RemainingMoves;
        public SimulationResult Result;

        /// <summary>Whether the level was won in this simulation.</summary>
        public bool IsWon;
    }
}
