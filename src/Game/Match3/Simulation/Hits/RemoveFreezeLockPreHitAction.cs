using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Lets the tiles fall again that an effect has held still.</summary>
public sealed class RemoveFreezeLockPreHitAction(int lockId) : PreHitActionBase
{
    public override void Execute(
        SimulationInputParams simulationInputParams,
        IRootSimulationHandler handler,
        GoalsSystem goalsSystem,
        Grid grid,
        Queue cellsToDamageQueue,
        SettleTilesSystem settleTilesSystem) => settleTilesSystem.RemoveFreezeLock(lockId);
}
