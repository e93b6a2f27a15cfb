/*
 * Checks the daily task rows and their settings for each day of the streak, and writes no output.
 * Run needs the settings row first and throws at once without it, since days and categories can't
 * be judged then. After that it collects faults of single rows and faults of the schedule, and
 * throws them together. The known task types come from the game's own trackers, not from a list
 * kept here.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Core.Extensions;
using Tilewind.Meta.DailyTasks.Trackers;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses daily tasks from which some day could not be filled with tasks that the player can finish.</summary>
/// <remarks>
/// The game skips its test of whether a task can be finished for a type with no history, and for the stand-in that it
/// picks when no row of a category fits. Neither may happen.
/// </remarks>
public sealed class DailyTaskStep(string tasksFile, string? settingsFile) : BuildStep
{
    private const string SettingsUid = "default";

    private static readonly string[] s_types = [.. TaskProgressTracker.CreateAll().Select(static tracker => tracker.TaskType)];

    /// <summary>The task types that cost money or need the collection, so the player gets them only by swapping.</summary>
    private static readonly string[] s_partnerTypes = ["IapPurchased", "CollectionCard"];

    /// <summary>
    /// Must stand below s_partnerTypes, since static fields are initialized in the order of the
    /// text.
    /// </summary>
    private static readonly string[] s_sometimesImpossibleTypes = [.. s_partnerTypes, "Meta", "Trivia"];

    public override string Name => "config-daily-tasks";

    public override IReadOnlyCollection<string> Inputs => settingsFile is null ? [tasksFile] : [tasksFile, settingsFile];

    /// <summary>
    /// The types come from code, so a new or removed tracker would not show in Inputs.
    /// </summary>
    public override string Settings => string.Join(' ', s_types);

    public override void Run(StepOutput output)
    {
        RowFile tasks = RowFile.Read(tasksFile);
        RowFile? table = settingsFile is null ? null : RowFile.Read(settingsFile);
        // A missing file, a missing row and a row of another type all end here.
        if (table?.Rows.GetValueOrDefault(SettingsUid) is not DailyTaskSettingsConfigT settings)
            throw new ContentException(settingsFile ?? tasksFile, $"Daily tasks need the settings row '{SettingsUid}'");

        DailyTasksConfigT[] rows = [.. tasks.Rows.Values.Cast<DailyTasksConfigT>()];
        List<ContentException> mistakes =
        [
            .. from row in rows
               from fault in FindRowFaults(row)
               select tasks.Mistake(row.Uid!, row.Uid!, $"The task {row.Uid} {fault}"),
            .. FindSettingsFaults(settings, rows).Select(fault => table.Mistake(SettingsUid, SettingsUid, fault)),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    private static IEnumerable<string> FindRowFaults(DailyTasksConfigT row)
    {
        if (!s_types.Contains(row.Type))
            yield return $"has the type '{row.Type}', which nothing counts";

        if (row.Amount < 1)
            yield return "needs an amount of at least 1";
    }

    private static IEnumerable<string> FindSettingsFaults(DailyTaskSettingsConfigT settings, DailyTasksConfigT[] rows)
    {
        // The number must be even because the first half of a day's slots is shown and the second
        // half is kept for swapping.
        if (settings.Streak < 1 || settings.ActiveTasks < 2 || settings.ActiveTasks % 2 != 0)
            yield return "Daily tasks need a streak, and an even number of active tasks";

        foreach (var history in (settings.HistoryDaysPerType ?? []).Where(static history => history.Value < 1))
            yield return $"The type {history.Key} needs a history of at least one day";

        // Days count from 1, while the list of categories starts at 0.
        for (int day = 1; day <= settings.Streak; day++)
        {
            // A day without an entry counts as having no categories, and so is reported below.
            List<string> categories = settings.Categories?.ElementAtOrDefault(day - 1)?.Group ?? [];
            if (categories.Count != settings.ActiveTasks)
                yield return $"Day {day} has {categories.Count} categories instead of {settings.ActiveTasks}";

            foreach ((int slot, string category) in categories.Index())
            {
                // Only rows of exactly this day and category can fill the slot.
                string?[] types = [.. rows.Where(row => row.Day == day && row.Category == category).Select(row => row.Type)];
                // With 6 active tasks, slots 0 to 2 are shown and 3 to 5 are not.
                if (FindCategoryFault(types, isShown: slot < settings.ActiveTasks / 2) is { } fault)
                    yield return $"The category {category} of day {day} {fault}";
            }
        }
    }

    /// <summary>
    /// Gives the first fault only. The count comes first, so a category without rows is reported as
    /// lacking types; All would be true for it. Repeated types count once: three rows of one type
    /// are still too few.
    /// </summary>
    private static string? FindCategoryFault(string?[] types, bool isShown) =>
        types.Distinct().Count() < 2 ? "needs two types of task, because the previous day's is avoided"
        : types.All(s_sometimesImpossibleTypes.Contains) ? "has no task that is always possible"
        : isShown && types.Any(s_partnerTypes.Contains) ? "is shown, so it can't hold a purchase or card task"
        : null;
}
