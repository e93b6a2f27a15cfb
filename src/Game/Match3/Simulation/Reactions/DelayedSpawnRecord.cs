using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>A tile that another one has produced and that still needs a cell.</summary>
/// <param name="From">The producer's cell.</param>
/// <param name="Delay">Sub-turns to wait; below 0 it counts those without a free cell.</param>
/// <param name="GoalType">The goal that grows by the new tile.</param>
public readonly record struct DelayedSpawnRecord(
    Coords From,
    Tile Tile,
    TileAsset TileAsset,
    int Delay,
    int SourceTileId,
    GoalType GoalType,
    Tile SourceTile);
