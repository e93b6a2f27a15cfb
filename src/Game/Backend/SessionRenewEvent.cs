using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Asks for a new sign-in. It is sent at every screen change while the backend's session has expired.</summary>
[PooledMessage]
public sealed class SessionRenewEvent : Message;
