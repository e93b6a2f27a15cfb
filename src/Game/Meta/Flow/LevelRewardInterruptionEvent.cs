using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>
/// Sent when a tap or a screen change cuts the reward effects short. Flights and counters finish at once. <c>Arg0</c> is
/// never set.
/// </summary>
[PooledMessage]
public sealed class LevelRewardInterruptionEvent : Message<Action?>;
