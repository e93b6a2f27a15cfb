using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>Sent to fetch messages soon instead of at the usual interval.</summary>
[PooledMessage]
public sealed class GetAllMessagesTimerResetEvent : Message;
