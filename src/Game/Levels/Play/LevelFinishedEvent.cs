using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>The result of a level has been noted; brings the id of the level.</summary>
[PooledMessage]
public sealed class LevelFinishedEvent : Message<string>, IResettableEvent
{
    public bool isWin { get; set; }

    public LevelOutcome outcome { get; set; }

    public void Reset()
    {
        isWin = false;
        outcome = LevelOutcome.Lose;
    }
}
