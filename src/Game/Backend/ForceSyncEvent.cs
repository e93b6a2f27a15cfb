using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Sent when the server requires the game to log in again.</summary>
[PooledMessage]
public sealed class ForceSyncEvent : Message;
