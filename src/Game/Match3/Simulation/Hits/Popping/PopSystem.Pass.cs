using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// The state of one pass over the hits.
public sealed partial class PopSystem
{
    /// <summary>The state shared by all steps of applying one queue.</summary>
    /// <param name="Queue">Takes busy cells.</param>
    /// <param name="CellsToDamageQueue">Holds the hits being applied, and takes those that follow from them.</param>
    /// <param name="Plan">The boosters that form in this sub-turn.</param>
    private readonly record struct Pass(
        Grid Grid,
        TileHitReactionHandler ReactionHandler,
        SimulationInputParams InputParams,
        GoalsSystem GoalSystem,
        Queue? Queue,
        Queue CellsToDamageQueue,
        SpecialTileCalculationResult? Plan);
}
