using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>A level gets more moves. Brings their number, the boosters with them, the price, and whether it was paid.</summary>
[PooledMessage]
public sealed class MoreMovesAddedEvent : Message<int, string, Price, bool>;
