using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map for the next level of an event.</summary>
[PooledMessage]
public sealed class EventFlowRequestedEvent : Message;
