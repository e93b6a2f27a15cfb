using Tilewind.App.Messages;

namespace Tilewind.Backend;

/// <summary>News shall be fetched soon instead of at their usual time.</summary>
[PooledMessage]
public sealed class GetAllMessagesTimerResetEvent : Message;
