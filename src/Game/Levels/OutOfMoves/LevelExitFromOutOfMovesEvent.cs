using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sent when a level is finally lost.</summary>
[PooledMessage]
public sealed class LevelExitFromOutOfMovesEvent : IEvent
{
    public bool IsDebug { get; set; }
}
