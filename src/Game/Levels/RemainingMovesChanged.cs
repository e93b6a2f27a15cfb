using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>Brings the number of moves that are left.</summary>
[PooledMessage]
public sealed class RemainingMovesChanged : Message<int>;
