using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>Plain tiles of a colour, or drop items, that a spawner gives first.</summary>
public sealed class PreSpawnedTile
{
    public TileSpeciality Speciality { get; set; }

    public TileKinds TileKind { get; set; }

    public int Count { get; set; }
}
