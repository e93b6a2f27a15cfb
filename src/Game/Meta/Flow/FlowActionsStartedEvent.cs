using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Sent when a map screen's flow starts, before its effect steps.</summary>
[PooledMessage]
public sealed class FlowActionsStartedEvent : Message;
