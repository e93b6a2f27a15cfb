using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>The target that a TNT overlay on the board is counting.</summary>
public readonly record struct TntGoal(TntTargetType TargetType, TileKinds TntKind);
