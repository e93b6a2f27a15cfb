using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Sent when the session at the backend has ended.</summary>
[PooledMessage]
public sealed class SessionRenewEvent : Message;
