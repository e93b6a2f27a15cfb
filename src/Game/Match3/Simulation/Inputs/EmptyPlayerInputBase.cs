/*
 * Base for inputs without data; they end the move unless overridden.
 */
namespace Tilewind.Match3.Simulation.Inputs;

public abstract class EmptyPlayerInputBase : IPlayerInput
{
    public abstract PlayerInputType Type { get; }

    public virtual bool ShouldEndSimulation => true;
}
