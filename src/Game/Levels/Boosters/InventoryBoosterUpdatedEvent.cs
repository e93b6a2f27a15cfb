using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the amount of a booster in the inventory changes. <c>Arg0</c> is its id.</summary>
[PooledMessage]
public sealed class InventoryBoosterUpdatedEvent : Message<string>;
