using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A cell that lightning strikes, and its colour.</summary>
public readonly record struct LightningRecord(Coords Coords, TileKinds TileKind);
