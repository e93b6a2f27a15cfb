using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>A tile that must still react to its death or to a hit.</summary>
public readonly record struct TileReactRecord(
    HitWaitParams? HitWaitParams,
    int TileId,
    Coords TileCoords,
    TileSpeciality Speciality,
    TileState State,
    TileKinds Kind,
    int? Skin,
    Coords? CoordsOffset,
    Tile? Tile);
