using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>The map begins to show what a level has brought.</summary>
[PooledMessage]
public sealed class FlowActionsStartedEvent : Message;
