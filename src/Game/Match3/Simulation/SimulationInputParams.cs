using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Simulation;

/// <summary>The level's parameters for every simulation of its moves.</summary>
public sealed class SimulationInputParams
{
    /// <summary>Whether a board that does not come to rest is logged instead of ending the simulation with an error.</summary>
    public bool SimulateLoopException { get; set; }

    public required M3Settings Settings { get; set; }

    /// <summary>The colours of the level.</summary>
    public List<TileKinds> UsedKinds { get; set; } = [];

    public int TurnsLimit { get; set; }

    public bool IsBatchMode { get; set; }

    /// <summary>Whether the first board of the level is being settled; set by the simulation.</summary>
    public bool InitialLoop { get; set; }

    /// <summary>The board with which the level started.</summary>
    public Grid? OriginalGrid { get; set; }

    public PendingBoosters? PendingBoosters { get; set; }

    /// <summary>Whether bonus time has begun; set by the simulation.</summary>
    public bool GoalsCompleted { get; set; }
}
