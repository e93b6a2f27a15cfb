using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Applies matches and hits to the board: layers, hit points, deaths.</summary>
public sealed partial class PopSystem
{
    private GoalsSystem _goalSystem = null!;
    private IRootSimulationHandler _handler = null!;

    public void Init(IRootSimulationHandler handler, GoalsSystem goalSystem)
    {
        _handler = handler;
        _goalSystem = goalSystem;
    }
}
