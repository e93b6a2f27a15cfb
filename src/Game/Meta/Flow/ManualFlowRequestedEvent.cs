using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map screen to switch to the manual flow, in which no level opens by itself.</summary>
[PooledMessage]
public sealed class ManualFlowRequestedEvent : Message;
