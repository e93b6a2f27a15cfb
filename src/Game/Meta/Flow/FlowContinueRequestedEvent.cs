using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map to go on with the next level.</summary>
[PooledMessage]
public sealed class FlowContinueRequestedEvent : Message;
