using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sent when the player gives up instead of taking more moves.</summary>
public sealed class MoreMovesCancelledEvent : IEvent
{
    public LevelOutcome Outcome { get; set; }
}
