using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when a level's result has been recorded. <c>Arg0</c> is the level's uid.</summary>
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
