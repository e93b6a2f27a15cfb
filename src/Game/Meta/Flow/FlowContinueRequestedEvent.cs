using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map screen to open the next level of the current kind of flow.</summary>
[PooledMessage]
public sealed class FlowContinueRequestedEvent : Message;
