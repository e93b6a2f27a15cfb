using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>An action that runs just before the hits of a sub-turn are applied.</summary>
public abstract class PreHitActionBase
{
    public abstract void Execute(
        SimulationInputParams simulationInputParams,
        IRootSimulationHandler handler,
        GoalsSystem goalsSystem,
        Grid grid,
        Queue cellsToDamageQueue,
        SettleTilesSystem settleTilesSystem);
}
