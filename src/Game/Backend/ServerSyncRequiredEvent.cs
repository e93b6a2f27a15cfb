using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Sent when the server has ended the session. <c>Arg0</c> is the action to run when the player may continue.</summary>
[PooledMessage]
public sealed class ServerSyncRequiredEvent : Message<Action>;
