using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>The view of the daily tasks modal. Its events carry a task's uid.</summary>
public interface IDailyTasksModalViewPresenter : IViewPresenter
{
    event Action<string>? OnSwapped;

    event Action<string>? OnClaimed;

    event Action<string>? OnFlowRequested;

    void Setup(Func<double> timeLeftFunc);

    /// <summary>Shows the streak. The days finished since <paramref name="lastStreak"/> are animated.</summary>
    void SetupStreak(int currentStreak, int lastStreak);

    void SetupItems(IReadOnlyList<TaskState> dailyTasks);

    /// <summary>Gives the row of <paramref name="taskUid"/> what it shows once its animation turns it.</summary>
    void UpdateItem(string taskUid, TaskState dailyTask);

    void RefreshModalHeader();
}
