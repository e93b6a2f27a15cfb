using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>The map has shown everything that a level has brought.</summary>
[PooledMessage]
public sealed class FlowActionsEndedEvent : Message;
