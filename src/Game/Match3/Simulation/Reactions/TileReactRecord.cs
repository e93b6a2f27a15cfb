using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>A tile that must still react to its death or to a hit.</summary>
public readonly record struct TileReactRecord(Coords TileCoords)
{
    /// <summary>Records a tile with its present state.</summary>
    public TileReactRecord(Tile tile, Coords coords)
        : this(coords)
    {
        Tile = tile;
        TileId = tile.Id;
        Asset = tile.Asset;
        Speciality = tile.Speciality;
        State = tile.State;
        Kind = tile.Kind;
    }

    /// <summary>Null if the record stands for something that a tile held.</summary>
    public Tile? Tile { get; init; }

    public int TileId { get; init; }

    public TileAsset Asset { get; init; }

    public TileSpeciality Speciality { get; init; }

    public TileState State { get; init; }

    public TileKinds Kind { get; init; }

    public HitWaitParams? HitWaitParams { get; init; }

    public int? Skin { get; init; }

    /// <summary>Where a large tile was hit.</summary>
    public Coords? CoordsOffset { get; init; }
}
