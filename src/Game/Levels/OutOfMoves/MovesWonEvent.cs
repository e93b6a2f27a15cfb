using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sent when the prize wheel awards moves. <c>Arg0</c> is their number.</summary>
[PooledMessage]
public sealed class MovesWonEvent : Message<int>;
