using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Plays random moves on one board.</summary>
public sealed class RandomGame
{
    private const int OneOddInputIn = 5;

    private readonly RandomLevel _level;
    private readonly SteadyAssist? _assist;
    private readonly Random _random;
    private readonly M3SpawnSystem _spawnSystem;
    private readonly SimulationInputParams _inputParams;
    private readonly PossibleMoveSet _moves = new();

    /// <param name="assist">Chooses the colours of new tiles; chance does without it.</param>
    public RandomGame(RandomLevel level, int seed, SteadyAssist? assist = null)
    {
        _level = level;
        _assist = assist;
        _random = new Random(seed);
        Goals.RefreshForLevel(level);
        _spawnSystem = new M3SpawnSystem(Goals);
        _spawnSystem.Setup(level);
        _inputParams = new SimulationInputParams
        {
            Settings = new M3Settings { MechanicTargetingConfigs = TargetWeights.OfAllMechanics },
            UsedKinds = level.UsedKinds,
            TurnsLimit = level.TurnsLimit,
            OriginalGrid = level.Grid.Clone(),
        };

        RandomSystem.Reset((uint)seed);
        Play(new PlayerInputNone());
    }

    public Grid Grid => _level.Grid;

    public GoalsSystem Goals { get; } = new();

    public IPlayerInput? LastInput { get; private set; }

    /// <summary>Plays one of the possible moves; null when there is none.</summary>
    public GameSimulation? PlayMove() => DrawMove() is { } input ? Play(input) : null;

    /// <summary>A possible move or, now and then, any input at all; null when there is no move.</summary>
    public IPlayerInput? DrawInput() => _random.Next(OneOddInputIn) == 0 ? RandomInputs.Draw(Grid, _random) : DrawMove();

    public GameSimulation Play(IPlayerInput input)
    {
        LastInput = input;
        GravitySystem system = new(_inputParams, Goals, _assist);
        return system.CreateSimulationSync(Grid, input, _level.TurnsLimit, _assist?.Params, _spawnSystem);
    }

    /// <summary>Plays an input in the steps in which it is shown, to the end of the level if it wins.</summary>
    public List<GameSimulation> PlayShown(IPlayerInput input)
    {
        LastInput = input;
        GravitySystem system = new(_inputParams, Goals, _assist);
        List<GameSimulation> steps = [];
        do
        {
            IPlayerInput next = steps.Count == 0 ? input : new PlayerInputEmpty();
            steps.Add(system.CreateSimulationAsync(Grid, next, _level.TurnsLimit, _assist?.Params, _spawnSystem));
        }
        while (steps[^1].IsNotEmpty && steps[^1].Result != SimulationResult.Fail && !IsLast(steps[^1]));

        system.Uninit();
        return steps;
    }

    private static bool IsLast(GameSimulation simulation) =>
        simulation.CheckTurnForAction(1, static action => action is ActionStarWave or ActionAssistLog);

    private IPlayerInput? DrawMove()
    {
        _moves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(Grid, _moves);
        return _moves.Count == 0 ? null : _moves[_random.Next(_moves.Count)].ToPlayerInput();
    }
}
