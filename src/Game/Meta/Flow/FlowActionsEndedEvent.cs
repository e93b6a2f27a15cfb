using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Sent when a map screen's flow has ended. It is not sent if leaving the screen cuts the flow off.</summary>
[PooledMessage]
public sealed class FlowActionsEndedEvent : Message;
