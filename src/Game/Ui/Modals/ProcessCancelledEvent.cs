using Tilewind.App.Messages;

namespace Tilewind.Ui.Modals;

/// <summary>The player did not want to wait any longer.</summary>
[PooledMessage]
public sealed class ProcessCancelledEvent : Message;
