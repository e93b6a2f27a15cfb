using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>The server wants the game to log in again.</summary>
[PooledMessage]
public sealed class ForceSyncEvent : Message;
