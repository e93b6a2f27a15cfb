using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The prize wheel has given moves; brings their number.</summary>
[PooledMessage]
public sealed class MovesWonEvent : Message<int>;
