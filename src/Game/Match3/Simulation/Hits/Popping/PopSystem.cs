using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Applies matches and hits to the board: layers, hit points, deaths.</summary>
public sealed partial class PopSystem
{
    // Which cause has already hit which tile in this simulation.
    private readonly HashSet<HitIdentifier> _hitFilter = new(20);

    private int _matchesCounter;
    private IRootSimulationHandler _handler = null!;
    private MechanicTargetingManager _mechanicTargetingManager = null!;
    private SettleTilesSystem _settleTileSystem = null!;
    private ILevelAnalyticsReporter? _levelAnalyticsReporter;

    public M3SpawnSystem SpawnSystem { get; private set; } = null!;

    /// <summary>Runs at the start of every simulation: between two of them a cause damages a tile at most once.</summary>
    public void Init(
        IRootSimulationHandler handler,
        MechanicTargetingManager mechanicTargetingManager,
        M3SpawnSystem spawnSystem,
        SettleTilesSystem settleTilesSystem,
        ILevelAnalyticsReporter? levelAnalyticsReporter)
    {
        _hitFilter.Clear();
        _handler = handler;
        _mechanicTargetingManager = mechanicTargetingManager;
        SpawnSystem = spawnSystem;
        _settleTileSystem = settleTilesSystem;
        _levelAnalyticsReporter = levelAnalyticsReporter;
    }

    /// <summary>Runs at the start of every move, which may take several simulations.</summary>
    public void Clear()
    {
        _matchesCounter = 0;
        _hitFilter.Clear();
    }
}
