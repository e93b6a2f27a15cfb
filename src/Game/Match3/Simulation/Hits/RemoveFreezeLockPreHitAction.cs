namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Lets the tiles fall again that an effect has held still.</summary>
public sealed class RemoveFreezeLockPreHitAction(int lockId) : PreHitActionBase
{
    public override void Execute(SimulationContext context) => context.SettleTileSystem.RemoveFreezeLock(lockId);
}
