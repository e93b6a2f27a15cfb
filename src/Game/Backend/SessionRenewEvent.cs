using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Asks for a new sign-in. <see cref="ConnectionKeeper"/> sends it while there is no session.</summary>
[PooledMessage]
public sealed class SessionRenewEvent : Message;
