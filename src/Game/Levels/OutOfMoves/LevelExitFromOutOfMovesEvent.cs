using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>A level is lost for good.</summary>
[PooledMessage]
public sealed class LevelExitFromOutOfMovesEvent : IEvent
{
    public bool IsDebug { get; set; }
}
