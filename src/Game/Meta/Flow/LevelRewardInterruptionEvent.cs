using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Effects on their way to a counter go, because something else is shown.</summary>
[PooledMessage]
public sealed class LevelRewardInterruptionEvent : Message<Action?>;
