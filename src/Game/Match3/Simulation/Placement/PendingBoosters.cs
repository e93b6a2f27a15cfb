using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>The boosters that the simulation still has to place, and the callback that learns their cells.</summary>
public sealed class PendingBoosters
{
    public List<AutoBoostInstance> Boosters { get; set; } = [];

    public Action<string, Coords?, SimplifiedDirections?>? BoosterAddedCallback { get; set; }
}
