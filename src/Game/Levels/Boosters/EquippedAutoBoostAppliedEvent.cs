using Tilewind.App.Messages;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>A chosen booster lies on the board. Brings its id, cell, further data, and whether the level just began.</summary>
[PooledMessage]
public sealed class EquippedAutoBoostAppliedEvent : Message<string, Coords?, SimplifiedDirections?, bool>;
