using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when a booster's unlimited period ends. <c>Arg0</c> is its id.</summary>
[PooledMessage]
public sealed class InfiniteBoosterPeriodEndEvent : Message<string>;
