/*
 * Holds the table of daily tasks and chooses a day's tasks from it. Load has to run first, because
 * without rows and categories nothing can be picked. PickTasks fills a new day, and Repair fills
 * gaps in a saved one; both walk the day's categories over a shuffled list of its rows. Take
 * removes a chosen row from that list, so one pass cannot pick it twice. Both methods need a state
 * whose Tasks list is not null.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.DailyTasks;

/// <summary>The configured tasks, and the rules by which a day's tasks are picked from them.</summary>
internal sealed class DailyTaskCatalogue(Func<DailyTasksConfig, bool> isCompletable)
{
    public const int FirstDayOfStreak = 1;

    private readonly Random _random = new(RandomSeeds.Next());
    private IDictionary<string, DailyTasksConfig> _rows = new Dictionary<string, DailyTasksConfig>();
    private Dictionary<string, int> _historyDaysPerType = [];
    /// <summary>
    /// Applies until a table gives a value above 0.
    /// </summary>
    private int _activeTasks = 6;
    private int _historyDays = 2;

    public DailyTaskSettingsConfig Settings { get; private set; }

    public int Streak { get; private set; } = 7;

    /// <summary>
    /// Half of the active tasks, rounded down: 6 give 3, and 7 give 3 too.
    /// </summary>
    public int VisibleTasks => _activeTasks / 2;

    /// <summary>Reads the tables. A setting of 0 keeps the value it had.</summary>
    public void Load(IConfig config)
    {
        Settings = config.TryGetDefaultFromDictionary<DailyTaskSettingsConfig>();
        _rows = config.Get<DailyTasksConfig>() ?? _rows;
        _activeTasks = Settings.ActiveTasks > 0 ? Settings.ActiveTasks : _activeTasks;
        _historyDays = Settings.HistoryDays > 0 ? Settings.HistoryDays : _historyDays;
        Streak = Settings.Streak > 0 ? Settings.Streak : Streak;
        if (Settings.HistoryDaysPerTypeLength > 0)
            _historyDaysPerType = FlatBufferHelper.ToDict(Settings.HistoryDaysPerType, Settings.HistoryDaysPerTypeLength);
    }

    public DailyTasksConfig? Find(string? uid) => _rows.TryGetValue(uid ?? "", out DailyTasksConfig row) ? row : null;

    /// <summary>Adds a task for each category of the day. Where none fits, any of the day's tasks stands in.</summary>
    public void PickTasks(DailyTaskState state)
    {
        List<DailyTasksConfig> candidates = ShuffledRowsOf(state.CurrentStreak);
        foreach (string category in CategoriesOf(state.CurrentStreak))
        {
            int index = FindFitting(candidates, category, state);
            if (candidates.Count > 0)
                Take(candidates, index >= 0 ? index : _random.Next(candidates.Count), state);
        }
    }

    /// <summary>Replaces the saved tasks whose rows are gone.</summary>
    public void Repair(DailyTaskState state)
    {
        if (state.Tasks!.RemoveAll(task => Find(task.TaskUid) is null) == 0)
            return;

        // The categories that the remaining tasks still cover. Just the others are refilled, so a
        // row that is still in the state cannot be added again. A gap that nothing fits is logged
        // and stays open, unlike in PickTasks.
        HashSet<string?> filled = [.. state.Tasks.Select(task => Find(task.TaskUid)?.Category)];
        List<DailyTasksConfig> candidates = ShuffledRowsOf(state.CurrentStreak);
        foreach (string category in CategoriesOf(state.CurrentStreak).Where(category => !filled.Contains(category)))
        {
            if (FindFitting(candidates, category, state) is >= 0 and var index)
                Take(candidates, index, state);
            else
                QzvDebug.LogError(LogCat.General, $"No suitable task found for category {category}.");
        }
    }

    private static void Take(List<DailyTasksConfig> candidates, int index, DailyTaskState state)
    {
        state.Tasks!.Add(new TaskState { TaskUid = candidates[index].Uid });
        candidates.RemoveAt(index);
    }

    private int FindFitting(List<DailyTasksConfig> candidates, string category, DailyTaskState state) =>
        candidates.FindIndex(row => row.Category == category && !ShouldAvoidTask(row, state));

    private bool ShouldAvoidTask(DailyTasksConfig row, DailyTaskState state)
    {
        // On the first day of a streak, the types picked earlier do not count.
        if (state.CurrentStreak == FirstDayOfStreak)
            return !isCompletable(row);

        // A type with its own number of history days uses that; other types use the general one.
        int days = _historyDaysPerType.GetValueOrDefault(row.Type ?? "", _historyDays);
        if (days == 0)
            return false;

        // Takes entries from the end, so the history has to be in order from oldest to newest.
        // With 2 days and five saved entries, a type picked in the fourth or fifth is avoided,
        // while one picked in the third may come again.
        return (state.LastTasksTypesPicked ?? []).TakeLast(days).Any(day => day.LastTasksTypesPicked?.Contains(row.Type!) == true)
            || !isCompletable(row);
    }

    /// <summary>
    /// Days count from 1 but the table from 0, so day 1 reads entry 0. A day outside the table has
    /// no categories and therefore gets no tasks.
    /// </summary>
    private IEnumerable<string> CategoriesOf(int day) =>
        day >= FirstDayOfStreak && day <= Settings.CategoriesLength && Settings.Categories(day - 1) is { } categories
            ? Enumerable.Range(0, categories.GroupLength).Select(i => categories.Group(i)!)
            : [];

    /// <summary>
    /// The order decides the choice, since FindFitting takes the first row that fits. The list is a
    /// new one, so Take can remove rows from it without changing _rows.
    /// </summary>
    private List<DailyTasksConfig> ShuffledRowsOf(int day)
    {
        List<DailyTasksConfig> rows = [.. _rows.Values.Where(row => row.Day == day)];
        for (int i = 0; i < rows.Count; i++)
        {
            int other = _random.Next(rows.Count);
            (rows[i], rows[other]) = (rows[other], rows[i]);
        }

        return rows;
    }
}
