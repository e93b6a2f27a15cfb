using Tilewind.App.Messages;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Levels.Boosters;

/// <summary>
/// Chosen boosters found no place yet. Brings them, and whom to tell the id, cell and further data of each that finds one later.
/// </summary>
[PooledMessage]
public sealed class PendingAutoBoosterAddedEvent
    : Message<List<AutoBoostInstance>, Action<string, Coords?, SimplifiedDirections?>>;
