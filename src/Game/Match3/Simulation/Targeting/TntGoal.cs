using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>What some TNT on the board waits for.</summary>
public readonly record struct TntGoal(TntTargetType TargetType, TileKinds TntKind);
