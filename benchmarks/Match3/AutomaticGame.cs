using Tilewind.Match3.Evaluation;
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

/// <summary>Plays one level to its end, as well as can be or as someone who follows the hints.</summary>
internal sealed class AutomaticGame : IGameController
{
    public const string MovesLeft = "MovesLeft";

    private const string IsWin = "IsWin";

    private readonly ILevel _level;
    private readonly GoalsSystem _goals = new();
    private readonly M3SpawnSystem _spawnSystem;
    private readonly M3SpawnSystem _trialSpawnSystem;

    /// <param name="level">A freshly loaded level, which the game plays on.</param>
    /// <param name="spawners">The spawners that all levels share.</param>
    /// <param name="seed">Decides what falls in.</param>
    /// <param name="settings">What the game plays with.</param>
    public AutomaticGame(ILevel level, SpawnerSettingsManager spawners, uint seed, M3Settings settings)
    {
        Settings = settings;
        _level = level;
        Grid = level.Grid!;
        OriginalGrid = Grid.Clone();
        RemainingMoves = level.TurnsLimit;
        _goals.RefreshForLevel(level);
        _spawnSystem = new M3SpawnSystem(_goals, spawners);
        _spawnSystem.Setup(level);
        _trialSpawnSystem = new M3SpawnSystem(_goals, spawners);
        RandomSystem.Reset(seed);
        Play(new PlayerInputNone());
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
            PossibleMove move = PickMove(statistics.PickLogic);
            if (move == default)
            {
                lossReason = "stuck";
                break;
            }

            RemainingMoves--;
            Play(move.ToPlayerInput());
        }

        bool isWon = _goals.HasCompletedGoals();
        statistics.Add(IsWin, isWon ? 1 : 0, isGoal: false);
        statistics.Add(MovesLeft, isWon ? RemainingMoves : 0, isGoal: false);
        if (!isWon)
            statistics.AddLossReason(lossReason);
    }

    private PossibleMove PickMove(PickLogic pickLogic)
    {
        if (pickLogic == PickLogic.Optimal)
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
        new GravitySystem(inputParams, _goals)
            .CreateSimulationSync(Grid, input, _level.TurnsLimit, assistParams: null, _spawnSystem);
    }
}
