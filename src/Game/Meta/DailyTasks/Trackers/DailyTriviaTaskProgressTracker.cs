using Tilewind.Meta.Trivia;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts correct answers to the daily question.</summary>
public sealed class DailyTriviaTaskProgressTracker : TaskProgressTracker
{
    public override string TaskType => "Trivia";

    private DailyTriviaManager Trivia => field ??= Context.Resolve<DailyTriviaManager>();

    public override void OnFlowRequested() => Trivia.Show(showStoreOnHide: false, autoPopup: false);

    protected override void StartListening() => Trivia.DailyTriviaAnswered += OnAnswered;

    protected override void StopListening() => Trivia.DailyTriviaAnswered -= OnAnswered;

    private void OnAnswered()
    {
        if (Trivia.IsAnsweredCorrectly)
            AddProgress(1);
    }
}
