using System.Runtime.CompilerServices;
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Diagnostics;
using Tilewind.Match3.Simulation.Goals;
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
public sealed partial class GravitySystem : IRootSimulationHandler, IAssistLogger
{
    private const int SettledTilesToRemember = 50;

    private static readonly ProcessValue<StrongBox<bool>> s_isSimulating =
        ProcessValue<StrongBox<bool>>.MadeBy(static () => new StrongBox<bool>());

    private readonly SimulationInputParams _inputParams;
    private readonly GoalsSystem _goalSystem;
    private readonly IAssistParamsProvider? _assistParamsProvider;
    private readonly ILevelAnalyticsReporter? _levelAnalyticsReporter;

    private readonly SettleTilesSystem _settleTileSystem = new();
    private readonly AssistSystem _assistSystem = new();
    private readonly M3DebugInfoSystem _debugSystem = new();
    private readonly PopSystem _popSystem = new();
    private readonly TileHitReactionHandler _reactionHandler = new();
    private readonly MechanicTargetingManager _mechanicTargetingManager;
    private readonly RouteMap _cellsAndDirections = new();
    private readonly Queue _queue = new();

    // New boosters stand where a tile has just come to rest.
    private readonly FixedSizeQueue<int> _lastSettledCoordinatesQueue = new(SettledTilesToRemember);

    private M3SpawnSystem _spawnSystem = null!;
    private GameSimulation _simulation = null!;
    private SimulationContext _context = null!;
    private AssistParams? _assistParams;

    // The input whose move is being played, or null. A shown move goes on over several simulations, until the board rests.
    private PlayerInputType? _openMove;
    private bool _isAtRest;
    private int _matchesCount;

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
    }

    private bool IsTurnSpent => _openMove is PlayerInputType.Swap or PlayerInputType.Tap or PlayerInputType.DTap;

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
        _cellsAndDirections.Clear();
    }

    public void ClearQueue() => _queue.Clear();

    public void Log(string text) => AddAction(new ActionAssistLog(text));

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
        _simulation = simulation;
        _spawnSystem = spawnSystem;
        _assistParams = assistParams;
        _inputParams.InitialLoop = playerInput.Type == PlayerInputType.None;
        Init(grid);
        spawnSystem.IsPreStartSpawnStage = _inputParams.InitialLoop;
        if (playerInput.Type != PlayerInputType.Empty)
            StartMove(playerInput.Type);

        if (!isAsync)
            _goalSystem.StartNewTurn();

        if (ApplyInput(grid, playerInput))
            simulation.Result = PlayToRest(grid, remainingMoves, isAsync);

        if (_isAtRest)
            EndMove();

        if (simulation.DebugInfo is { } debugInfo)
            debugInfo.MatchesHappened = _matchesCount;

        return simulation;
    }

    private void Init(Grid grid)
    {
        _spawnSystem.UpdateSpawnerCache(grid, _inputParams.InitialLoop);
        CurrentTurn = 0;
        _isAtRest = false;
        _movements.Clear();
        _deferredTargetSelections.Clear();
        _cellsAndDirections.Clear();
        grid.RefrehsAllCellsMultisizeCaches();

        _mechanicTargetingManager.Init(grid, _goalSystem);
        _popSystem.Init();
        _context = new SimulationContext
        {
            Grid = grid,
            InputParams = _inputParams,
            Handler = this,
            GoalSystem = _goalSystem,
            PopSystem = _popSystem,
            ReactionHandler = _reactionHandler,
            SpawnSystem = _spawnSystem,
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
        _matchesCount = 0;
        _isShuffleFailed = false;
        _hitTiles.Clear();
        _popSystem.Clear();
    }

    private void EndMove()
    {
        if (_openMove is not null && _matchesCount >= 2 && !_isEndGamePlayed)
            AddAction(new ActionAward(_matchesCount));

        _openMove = null;
    }

    private SimulationResult PlayToRest(Grid grid, int remainingMoves, bool isAsync)
    {
        (int movesLeft, SimulationResult result) = MainSimulationLoop(grid, remainingMoves, isAsync);
        if (!IsTurnSpent)
            return result;

        RememberHits(grid);
        if (!_isAtRest || _isEndGamePlayed)
            return result;

        PostProcess(grid, out bool hasSandGrown);

        // The new sand may have blocked the last move: the board is then shuffled.
        return hasSandGrown && !SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: false)
            ? MainSimulationLoop(grid, movesLeft, isAsync).Result
            : result;
    }

    /// <summary>Applies the player's input to the board. Returns false if it is refused.</summary>
    private bool ApplyInput(Grid grid, IPlayerInput playerInput)
    {
        switch (playerInput.Type)
        {
            case PlayerInputType.None:
            case PlayerInputType.Empty:
                return true;
            case PlayerInputType.Swap:
                CoordsPair pair = ((PlayerInputSwap)playerInput).CoordsPair;
                return SwapTilesIfPossible(grid, pair);
            case PlayerInputType.Tap:
                return TriggerBoosterAtCoordIfPossible(grid, ((PlayerInputSingleTap)playerInput).TargetCoords);
            case PlayerInputType.DTap:
                return TriggerBoosterAtCoordIfPossible(grid, ((PlayerInputDoubleTap)playerInput).TargetCoords);
            case PlayerInputType.Item:
                return UseItem(grid, (PlayerInputItemBase)playerInput);
            default:
                throw new ArgumentOutOfRangeException(nameof(playerInput), playerInput.Type, null);
        }
    }
}
