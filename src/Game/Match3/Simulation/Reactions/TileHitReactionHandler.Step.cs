using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions;

public sealed partial class TileHitReactionHandler
{
    /// <summary>What all reactions of a sub-turn share.</summary>
    private readonly record struct Step(
        Grid Grid,
        IRootSimulationHandler Events,
        SimulationInputParams InputParams,
        GoalsSystem GoalSystem,
        PopSystem PopSystem);
}
