using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>A propeller, a rocket or a spray on its way to a cell.</summary>
public interface ITargetedFlightAction
{
    /// <summary>The default place while there is no target.</summary>
    Coords GetTargetCoords();

    /// <summary>Whether a hit comes from a flight of this kind.</summary>
    bool IsCauseOf(HitWaitParams hitWaitParams);
}
