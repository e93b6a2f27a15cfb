using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>A booster that the player owned is spent; brings its id.</summary>
[PooledMessage]
public sealed class InventoryBoosterSpentEvent : Message<string>;
