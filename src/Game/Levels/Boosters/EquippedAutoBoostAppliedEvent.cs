using Tilewind.App.Messages;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>
/// Sent when an equipped booster has been placed. The arguments are its id, its cell, its direction, and whether the level has
/// just begun.
/// </summary>
[PooledMessage]
public sealed class EquippedAutoBoostAppliedEvent : Message<string, Coords?, SimplifiedDirections?, bool>;
