using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Render.Hints;

/// <summary>Decides when to hint at a booster that the player owns, and where it would help.</summary>
public abstract class HintConditionBase
{
    public abstract bool IsSatisfiedBy(Grid grid, GoalsSystem goalsSystem);

    public abstract IEnumerable<Coords> FindTargetCoords(Grid grid);
}
