using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks for the next level on behalf of an event: its round on a side map, and a main level elsewhere.</summary>
[PooledMessage]
public sealed class EventFlowRequestedEvent : Message;
