using Tilewind.App.Messages;

namespace Tilewind.Meta.Episodes;

/// <summary>Sent when a star leaves the top bar for a task.</summary>
[PooledMessage]
public sealed class StarFlyEvent : Message;
