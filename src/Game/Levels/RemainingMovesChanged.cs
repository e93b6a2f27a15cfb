using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>Sent when the number of remaining moves changes. <c>Arg0</c> is the new number.</summary>
[PooledMessage]
public sealed class RemainingMovesChanged : Message<int>;
