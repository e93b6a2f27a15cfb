using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Plays random moves on one board.</summary>
public sealed class RandomGame
{
    private readonly RandomLevel _level;
    private readonly Random _random;
    private readonly M3SpawnSystem _spawnSystem;
    private readonly SimulationInputParams _inputParams;
    private readonly PossibleMoveSet _moves = new();

    public RandomGame(RandomLevel level, int seed)
    {
        _level = level;
        _random = new Random(seed);
        Goals.RefreshForLevel(level);
        _spawnSystem = new M3SpawnSystem(Goals);
        _spawnSystem.Setup(level);
        _inputParams = new SimulationInputParams
        {
            Settings = new M3Settings(),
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
    public GameSimulation? PlayMove()
    {
        _moves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(Grid, _moves);
        return _moves.Count == 0 ? null : Play(_moves[_random.Next(_moves.Count)].ToPlayerInput());
    }

    public GameSimulation Play(IPlayerInput input)
    {
        LastInput = input;
        GravitySystem system = new(_inputParams, Goals);
        return system.CreateSimulationSync(Grid, input, _level.TurnsLimit, assistParams: null, _spawnSystem);
    }
}
