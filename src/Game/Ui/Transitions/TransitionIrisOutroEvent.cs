using Tilewind.App.Messages;

namespace Tilewind.Ui.Transitions;

/// <summary>Sent with false when the iris transition starts to open, and with true when it is open.</summary>
[PooledMessage]
public sealed class TransitionIrisOutroEvent : Message<bool>;
