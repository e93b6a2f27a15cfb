using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Goals;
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

    public static Queue PopRowBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        HitWaitParams? hitWaitParams) => new("PopLineBreaker");

    public static Queue PopColumnBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        HitWaitParams? hitWaitParams) => new("PopLineBreaker");

    public static Queue PopSquareClearer(
        IRootSimulationHandler events,
        Grid grid,
        Cell targetCell,
        Cell? otherCell,
        float radius,
        HitWaitParams? hitWaitParams) => new("PopSquareClearer");

    public static Queue RemoveAllColorTiles(
        HashSet<Tile>? immuneTiles,
        SimulationInputParams inputParams,
        IRootSimulationHandler handler,
        Grid grid,
        GoalsSystem goalSystem,
        SettleTilesSystem settleTilesSystem,
        Cell colorBombCell,
        List<TileKinds> tileKindsList) => new("RemoveAllColorTiles");

    public static Queue DynamiteBlastAllTiles(IRootSimulationHandler events, Grid grid, Cell sourceCell) =>
        new("DynamiteAllTiles");

    /// <param name="noRealDamage">Whether the cross is only shown.</param>
    public static Queue PopSmallCross(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        bool noRealDamage,
        HitWaitParams? hitWaitParams) => new("SmallCross");

    /// <param name="propellerComboIndex">The place among the propellers of two swapped ones; -1 for a lone one.</param>
    public static Queue RemoveWithPropellerAttack(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler handler,
        int sourceTileId,
        Coords sourceCoords,
        HitWaitParams? hitWaitParams,
        int propellerComboIndex) => new("SmallCross");
}
