using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>The server has ended the session; brings what to do when the player may go on.</summary>
[PooledMessage]
public sealed class ServerSyncRequiredEvent : Message<Action>;
