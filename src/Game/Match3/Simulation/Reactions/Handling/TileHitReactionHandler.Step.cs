using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits.Popping;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// The state of one step of reactions.
public sealed partial class TileHitReactionHandler
{
    /// <summary>The state shared by all reactions of a sub-turn.</summary>
    private readonly record struct Step(
        Grid Grid,
        IRootSimulationHandler Events,
        SimulationInputParams InputParams,
        GoalsSystem GoalSystem,
        PopSystem PopSystem);
}
