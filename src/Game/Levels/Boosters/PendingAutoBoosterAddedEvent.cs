using Tilewind.App.Messages;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Levels.Boosters;

/// <summary>
/// Sent when chosen boosters have found no cell yet. It carries the boosters, and a callback that receives the id, cell and extra
/// data of each one that is placed later.
/// </summary>
[PooledMessage]
public sealed class PendingAutoBoosterAddedEvent
    : Message<List<AutoBoostInstance>, Action<string, Coords?, SimplifiedDirections?>>;
