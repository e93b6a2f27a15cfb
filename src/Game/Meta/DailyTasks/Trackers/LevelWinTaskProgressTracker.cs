using Tilewind.Levels.Play;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the levels won at the first try.</summary>
public sealed class LevelWinTaskProgressTracker : MessageTaskProgressTracker<LevelWonEvent>
{
    public override string TaskType => "LevelFirstTry";

    protected override bool Counts(LevelWonEvent message) => message.Arg0 == 1;
}
