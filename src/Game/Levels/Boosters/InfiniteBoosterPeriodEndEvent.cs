using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>A booster is no longer free; brings its id.</summary>
[PooledMessage]
public sealed class InfiniteBoosterPeriodEndEvent : Message<string>;
