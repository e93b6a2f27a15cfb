using Tilewind.App.Messages;

namespace Tilewind.Ui.Modals;

/// <summary>Sent when the player cancels a wait.</summary>
[PooledMessage]
public sealed class ProcessCancelledEvent : Message;
