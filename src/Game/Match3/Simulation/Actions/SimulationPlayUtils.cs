using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

public static partial class SimulationPlayUtils
{
    /// <summary>Whether the shown board no longer has the tile that an action wants to change.</summary>
    public static bool CheckTileForRemoval(Tile? tile, Coords coords) => tile is null;
}
