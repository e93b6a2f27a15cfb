using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>A flight that is recorded before the simulation has chosen its target.</summary>
public interface IDeferredTargetSelection
{
    /// <summary>The effect that the flight belongs to.</summary>
    int UniqueId { get; }

    void SetTargetCell(Cell cell);
}
