using Tilewind.App.Messages;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Levels;

/// <summary>Sent once the outcome is certain, even if the board is still moving. <c>Arg0</c> is the outcome.</summary>
[PooledMessage]
public sealed class LevelResultPredicted : Message<LevelOutcome>, IResettableEvent
{
    /// <summary>Whether the moves may be recorded for a replay.</summary>
    public bool AllowRecording { get; set; }

    public Ui.Screens.ScreenType ScreenType { get; set; }

    public ILevel? level { get; set; }

    public void Reset()
    {
        level = null;
        AllowRecording = false;
    }
}
