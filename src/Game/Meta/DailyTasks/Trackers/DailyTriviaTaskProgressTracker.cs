using FBConfig;
using Tilewind.Meta.Trivia;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts correct answers to the daily question.</summary>
public sealed class DailyTriviaTaskProgressTracker : TaskProgressTracker
{
    public override string TaskType => "Trivia";

    private DailyTriviaManager Trivia => field ??= Context.Resolve<DailyTriviaManager>();

    /// <summary>There is one question a day, and a wrong answer counts for nothing.</summary>
    public override bool CheckIfTaskIsCompletable(DailyTasksConfig taskConfig) => !Trivia.IsLocked && !Trivia.IsAnswered;

    public override void OnFlowRequested() => Trivia.Show(showStoreOnHide: false, autoPopup: false);

    protected override void StartListening() => Trivia.DailyTriviaAnswered += OnAnswered;

    protected override void StopListening() => Trivia.DailyTriviaAnswered -= OnAnswered;

    private void OnAnswered()
    {
        if (Trivia.IsAnsweredCorrectly)
            AddProgress(1);
    }
}
