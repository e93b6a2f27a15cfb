using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when a booster from the inventory is spent. <c>Arg0</c> is its id.</summary>
[PooledMessage]
public sealed class InventoryBoosterSpentEvent : Message<string>;
