using Tilewind.App.Messages;

namespace Tilewind.Ui.Transitions;

/// <summary>The screen opens in a circle: false when it begins, true when it is open.</summary>
[PooledMessage]
public sealed class TransitionIrisOutroEvent : Message<bool>;
