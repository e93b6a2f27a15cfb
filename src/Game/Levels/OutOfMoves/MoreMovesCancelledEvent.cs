using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The player gives up a level instead of taking more moves.</summary>
public sealed class MoreMovesCancelledEvent : IEvent
{
    public LevelOutcome Outcome { get; set; }
}
