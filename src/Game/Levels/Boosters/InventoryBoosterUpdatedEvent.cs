using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player owns another number of a booster; brings its id.</summary>
[PooledMessage]
public sealed class InventoryBoosterUpdatedEvent : Message<string>;
