using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>The running simulation, as a hit tile sees it.</summary>
public sealed class SimulationContext(
    Grid grid,
    SimulationInputParams inputParams,
    IRootSimulationHandler handler,
    PopSystem popSystem,
    M3SpawnSystem spawnSystem,
    SettleTilesSystem settleTileSystem,
    Queue? queue,
    TileHitReactionHandler reactionHandler,
    GoalsSystem goalSystem,
    Queue? cellsToDamageQueue)
{
    public Grid Grid { get; } = grid;

    public SimulationInputParams InputParams { get; } = inputParams;

    public IRootSimulationHandler Handler { get; } = handler;

    public PopSystem PopSystem { get; } = popSystem;

    public M3SpawnSystem SpawnSystem { get; } = spawnSystem;

    public SettleTilesSystem SettleTileSystem { get; } = settleTileSystem;

    public Queue? Queue { get; } = queue;

    public TileHitReactionHandler ReactionHandler { get; } = reactionHandler;

    public GoalsSystem GoalSystem { get; } = goalSystem;

    /// <summary>The queue whose hits are being applied.</summary>
    public Queue? CellsToDamageQueue { get; } = cellsToDamageQueue;

    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(Cell cell, HitWaitParams hitWaitParams) => PopSystem.KillTile(
        Grid,
        ReactionHandler,
        InputParams,
        GoalSystem,
        Queue,
        CellsToDamageQueue,
        cell,
        hitWaitParams,
        forceSkipDestroyAnim: false);
}
