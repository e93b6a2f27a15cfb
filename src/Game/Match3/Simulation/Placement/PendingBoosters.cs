using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>Boosters that the simulation still has to place, and who wants to know where each went.</summary>
public sealed class PendingBoosters
{
    public List<AutoBoostInstance> Boosters { get; set; } = [];

    public Action<string, Coords?, SimplifiedDirections?>? BoosterAddedCallback { get; set; }
}
