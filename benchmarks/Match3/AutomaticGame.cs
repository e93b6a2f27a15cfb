/*
 * Plays a level without a display: the constructor prepares the board, and Play then picks and
 * simulates moves until the goals are met, the moves run out or no move is found. The grid, the
 * goals and the spawn system carry the state from one move to the next, so an object serves for
 * one game. The private Play is the only way to the simulation, for the opening as well as for
 * each move. The class is also the game controller that two of the move pickers ask for.
 */
using Tilewind.Config;
using Tilewind.DevTools.Bots;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.LevelAim;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Plays one level to its end, as well as can be, as someone who follows the hints, or as a beginner.</summary>
/// <remarks>Only the beginner plays with the game's dynamic difficulty; the others measure the bare level.</remarks>
internal sealed class AutomaticGame : IGameController
{
    public const string MovesLeft = "MovesLeft";

    /// <summary>Stands for the moves of <see cref="Beginner"/>.</summary>
    public const PickLogic BeginnerLogic = PickLogic.Heuristic;

    private const string IsWin = "IsWin";
    private const int LevelDecidesAim = -1;

    private readonly ILevel _level;
    private readonly GoalsSystem _goals = new();
    private readonly M3SpawnSystem _spawnSystem;
    /// <summary>
    /// Goes only to the optimal picker, for trying moves; the moves that are really played spawn
    /// from the other system.
    /// </summary>
    private readonly M3SpawnSystem _trialSpawnSystem;
    private readonly PickLogic _pickLogic;
    private readonly Random _random;
    /// <summary>
    /// Null unless the beginner plays, and then the simulation gets neither an assist system nor
    /// its parameters.
    /// </summary>
    private readonly AssistSystem? _assist;

    /// <param name="level">A freshly loaded level, which the game plays on.</param>
    /// <param name="config">Holds the settings of the dynamic difficulty.</param>
    /// <param name="spawners">The spawners that all levels share.</param>
    /// <param name="seed">Decides what falls in.</param>
    /// <param name="settings">What the game plays with.</param>
    /// <param name="pickLogic">Who plays.</param>
    public AutomaticGame(
        ILevel level,
        IConfig config,
        SpawnerSettingsManager spawners,
        uint seed,
        M3Settings settings,
        PickLogic pickLogic)
    {
        _pickLogic = pickLogic;
        _random = new Random((int)seed);
        Settings = settings;
        _level = level;
        Grid = level.Grid!;
        // Cloned before the first simulation changes the grid, since progress is later measured
        // against this state.
        OriginalGrid = Grid.Clone();
        RemainingMoves = level.TurnsLimit;
        _goals.RefreshForLevel(level);
        _spawnSystem = new M3SpawnSystem(_goals, spawners);
        _spawnSystem.Setup(level);
        _trialSpawnSystem = new M3SpawnSystem(_goals, spawners);
        // The random state is shared by the process, so it has to be reset before the first
        // simulation for the seed to decide the game.
        RandomSystem.Reset(seed);
        // Lets the board settle without a player's move. It costs no move and runs before the
        // assist system exists, so the opening is the same with and without the dynamic
        // difficulty.
        Play(new PlayerInputNone());
        if (pickLogic != BeginnerLogic)
            return;

        _assist = new AssistSystem();
        _assist.SetupAssistConfig(config, changedConfigs: null);
        _assist.RefreshForLevel(level, LevelDecidesAim, overrideAssistUid: null);
    }

    public ILevel Level => _level;

    public Grid Grid { get; }

    public Grid OriginalGrid { get; }

    public M3Settings Settings { get; }

    public int RemainingMoves { get; private set; }

    public bool IsBonusTime { get; set; }

    public bool GameEnded => RemainingMoves == 0 || _goals.HasCompletedGoals();

    public bool IsLevelEnded => false;

    public bool IsInputLocked => false;

    public bool SimulateLoopException => false;

    public void LockInput(bool isLocked) => throw new NotSupportedException();

    public void SimulationEnded() => throw new NotSupportedException();

    public void Play(Match3Statistics statistics)
    {
        string lossReason = "moves";
        while (!GameEnded)
        {
            PossibleMove move = PickMove();
            // A default move is the pickers' sign that nothing can be played; without this exit
            // the loop would go on with an empty move.
            if (move == default)
            {
                lossReason = "stuck";
                break;
            }

            Play(move.ToPlayerInput());
            // Counted down only after the simulation, which therefore sees the current move as
            // still left: with a limit of 20, the first move runs with 20 and the last with 1.
            RemainingMoves--;
        }

        // Asked again after the loop, because the last move can also meet the goals. Such a game
        // is a win with 0 moves left, not a loss.
        bool isWon = _goals.HasCompletedGoals();
        statistics.Add(IsWin, isWon ? 1 : 0, isGoal: false);
        // A lost game adds 0, so an average over all games also counts the losses.
        statistics.Add(MovesLeft, isWon ? RemainingMoves : 0, isGoal: false);
        if (!isWon)
            statistics.AddLossReason(lossReason);
    }

    private PossibleMove PickMove()
    {
        if (_pickLogic == BeginnerLogic)
            return Beginner.PickMove(Grid, _goals, _random);

        if (_pickLogic == PickLogic.Optimal)
            return OptimalMovePicker.GetBestPossibleMove(_level, Grid, _goals, _trialSpawnSystem, this);

        PossibleMoveSet moves = new();
        return HintSystemMovePicker.GetBestPossibleMoves(moves, out _, Grid, _goals, this) ? moves[0] : default;
    }

    private void Play(IPlayerInput input)
    {
        SimulationInputParams inputParams = new()
        {
            Settings = Settings,
            UsedKinds = _level.UsedKinds,
            TurnsLimit = _level.TurnsLimit,
            OriginalGrid = OriginalGrid,
        };
        // The start is made anew from the original goals and grid, and progress is the difference
        // between it and what is left now. Both go to the assist system with the moves that
        // remain.
        AssistState start = new(_goals.OriginalGoals, OriginalGrid);
        AssistState progress = start - new AssistState(_goals.GoalProgressLeft, Grid);
        AssistParams? assistParams = _assist?.GetAssistParams(RemainingMoves, _level.TurnsLimit, progress, start);
        new GravitySystem(inputParams, _goals, _assist)
            .CreateSimulationSync(Grid, input, RemainingMoves, assistParams, _spawnSystem);
    }
}
