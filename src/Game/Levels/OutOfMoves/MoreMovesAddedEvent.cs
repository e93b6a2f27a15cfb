using FBConfig;
using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>
/// Sent when moves are added. <c>Arg0</c> is their number, <c>Arg1</c> the boosters that come with them, <c>Arg2</c> the price,
/// and <c>Arg3</c> whether it was paid.
/// </summary>
[PooledMessage]
public sealed class MoreMovesAddedEvent : Message<int, string, Price, bool>;
