using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>The player came to the map without having played.</summary>
[PooledMessage]
public sealed class ManualFlowRequestedEvent : Message;
