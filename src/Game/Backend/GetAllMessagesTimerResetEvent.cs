using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Makes the next check for new configuration run almost at once instead of at its usual interval.</summary>
[PooledMessage]
public sealed class GetAllMessagesTimerResetEvent : Message;
