using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map screen to open the next level of the event flow.</summary>
[PooledMessage]
public sealed class EventFlowRequestedEvent : Message;
