using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>The session at the account server has ended.</summary>
[PooledMessage]
public sealed class SessionRenewEvent : Message;
