using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>A cell and the colour it counts for.</summary>
public readonly partial record struct CellWithTileKinds(Cell Cell, TileKinds TileKinds);
