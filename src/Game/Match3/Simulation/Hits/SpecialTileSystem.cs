using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>What boosters do to the board, and mechanics that act like them.</summary>
public static partial class SpecialTileSystem
{
    /// <summary>The spray of a skunk that was hit.</summary>
    public static Queue RemoveWithSkunkHit(
        Tile tile,
        Hit hit,
        Cell cell,
        HitWaitParams hitWaitParams,
        SettleTilesSystem settleTilesSystem,
        IRootSimulationHandler handler) => new("SkunkHit");

    /// <summary>The rockets of fireworks that go off.</summary>
    public static Queue RemoveWithFireWorks(
        Cell cell,
        M3SpawnSystem spawnSystem,
        SimulationInputParams inputParams,
        SettleTilesSystem settleTilesSystem,
        IRootSimulationHandler handler,
        HitWaitParams hitWaitParams) => new("FireWorksHit");
}
