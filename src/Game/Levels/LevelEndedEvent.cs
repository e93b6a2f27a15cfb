using Tilewind.App.Messages;

namespace Tilewind.Levels;

/// <summary>Sent when the last move of a level has been played.</summary>
[PooledMessage]
public sealed class LevelEndedEvent : IResettableEvent
{
    public LevelOutcome LevelOutcome { get; set; }

    /// <summary>Whether the player may be offered more moves.</summary>
    public bool AllowShowOutOfMovesModal { get; set; }

    public int ShuffleCount { get; set; }

    public void Reset()
    {
        LevelOutcome = LevelOutcome.Lose;
        AllowShowOutOfMovesModal = false;
        ShuffleCount = 0;
    }
}
