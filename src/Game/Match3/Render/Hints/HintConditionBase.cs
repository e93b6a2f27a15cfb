using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Render.Hints;

/// <summary>Decides when to hint at a booster that the player owns, and where it would help.</summary>
public abstract class HintConditionBase
{
    /// <summary>Returns the cells to hint at. Without any, there is no hint.</summary>
    public abstract IReadOnlyCollection<Coords> FindTargets(Grid grid, GoalsSystem goalsSystem);
}
