using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>The board of a running simulation and everything that plays it.</summary>
/// <remarks>
/// One is made for each simulation and handed on to whatever takes part. A step that applies other hits, or the hits of new
/// matches, hands on a copy: <c>context with { CellsToDamageQueue = effect }</c>.
/// </remarks>
public sealed record SimulationContext
{
    public required Grid Grid { get; init; }

    public required SimulationInputParams InputParams { get; init; }

    /// <summary>Records what happens.</summary>
    public required IRootSimulationHandler Handler { get; init; }

    public required GoalsSystem GoalSystem { get; init; }

    public required PopSystem PopSystem { get; init; }

    public required TileHitReactionHandler ReactionHandler { get; init; }

    public required M3SpawnSystem SpawnSystem { get; init; }

    public required SettleTilesSystem SettleTileSystem { get; init; }

    public required MechanicTargetingManager MechanicTargetingManager { get; init; }

    public ILevelAnalyticsReporter? LevelAnalyticsReporter { get; init; }

    /// <summary>The simulation's own queue, which takes busy cells.</summary>
    public required Queue Queue { get; init; }

    /// <summary>The queue whose hits are being applied, and which takes those that follow from them.</summary>
    public required Queue CellsToDamageQueue { get; init; }

    /// <summary>The boosters that form from the matches being popped.</summary>
    public SpecialTileCalculationResult? FormingBoosters { get; init; }

    /// <summary>Kills the tile of a cell outright.</summary>
    public void KillTile(Cell cell, HitWaitParams? hitWaitParams) =>
        PopSystem.KillTile(this, cell, hitWaitParams, forceSkipDestroyAnim: false);
}
