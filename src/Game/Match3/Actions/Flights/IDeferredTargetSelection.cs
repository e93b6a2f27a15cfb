using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A flight that is recorded before the simulation has chosen its target.</summary>
public interface IDeferredTargetSelection
{
    /// <summary>The effect that the flight belongs to.</summary>
    int UniqueId { get; }

    void SetTargetCell(Cell cell);
}
