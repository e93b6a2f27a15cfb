using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>A cell that lightning strikes, and its colour.</summary>
public readonly record struct LightningRecord(Coords Coords, TileKinds TileKind);
