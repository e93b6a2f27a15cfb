using Tilewind.App.Messages;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Levels;

/// <summary>It is certain how the level ends, though the board may still move; brings the outcome.</summary>
[PooledMessage]
public sealed class LevelResultPredicted : Message<LevelOutcome>, IResettableEvent
{
    /// <summary>Whether the moves may be kept, to be shown again.</summary>
    public bool AllowRecording { get; set; }

    public Ui.Screens.ScreenType ScreenType { get; set; }

    public ILevel? level { get; set; }

    public void Reset()
    {
        level = null;
        AllowRecording = false;
    }
}
