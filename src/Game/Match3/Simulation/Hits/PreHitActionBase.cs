namespace Tilewind.Match3.Simulation.Hits;

/// <summary>An action that runs just before the hits of a sub-turn are applied.</summary>
public abstract class PreHitActionBase
{
    public abstract void Execute(SimulationContext context);
}
