using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A propeller, a rocket or a spray on its way to a cell.</summary>
public interface ITargetedFlightAction
{
    /// <summary>Returns the target cell, or the default coordinates while there is none.</summary>
    Coords GetTargetCoords();

    /// <summary>Whether a hit comes from a flight of this kind.</summary>
    bool IsCauseOf(HitWaitParams hitWaitParams);
}
