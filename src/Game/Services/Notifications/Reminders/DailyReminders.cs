/*
 * Computes reminders as values and posts nothing itself; each carries its delay in seconds from
 * now. The sources of trivia and tasks are optional, and a missing one yields no reminders. The
 * trivia and task methods are iterators, so their checks, clock readings and log messages happen
 * only when the result is enumerated. Texts are localized at that moment too.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Ui.Localization;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Works out the reminders that go by the day: to come back, of the daily trivia and of the daily tasks.</summary>
internal sealed class DailyReminders(IContext context)
{
    private const string TasksId = "DAILY_TASKS_PENDING";
    private const string TasksType = "dailyTasks";
    private const int DebugTriviaDaySeconds = 600;
    private const int SecondsPerMinute = 60;

    /// <summary>
    /// Days of absence, each of which gives one reminder with the day in its id.
    /// </summary>
    private static readonly int[] s_reminderDays = [1, 2, 3, 4, 5, 6, 7, 14, 15, 21, 30, 45, 60, 75, 90];

    private readonly ITriviaReminderSource? _trivia = context.Resolve<ITriviaReminderSource?>(allowNull: true);
    private readonly IDailyTasksReminderSource? _tasks = context.Resolve<IDailyTasksReminderSource?>(allowNull: true);
    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly ILocalizationManager _texts = context.Resolve<ILocalizationManager>();

    public IEnumerable<Reminder> GetComeBackReminders()
    {
        var timing = _config.TryGetDefaultFromDictionary<LocalPushNotificationsTimingConfig>();
        long daySeconds = timing.IsNull() ? 0 : timing.SecondsInNotifDay;
        // Covers a missing configuration as well as a zero or negative value, which would make the
        // reminders due at once. With 86400 seconds, day 7 gives DAILY_D7 after 604800 seconds.
        if (daySeconds < 1)
        {
            QzvDebug.LogError(LogCat.Notification, "Seconds in notif day is 0, 86400 is set instead");
            daySeconds = Util.SECONDS_IN_A_DAY;
        }

        return s_reminderDays.Select(day => new Reminder($"DAILY_D{day}", "daily", day * daySeconds));
    }

    /// <summary>One for each question after today's.</summary>
    public IEnumerable<Reminder> GetTriviaReminders()
    {
        // The pattern also fails for a missing source, so null and trivia that is not scheduled
        // locally both end here.
        if (_trivia is not { IsLocallyScheduled: true } trivia)
            yield break;

        if (!trivia.IsInitialized)
        {
            QzvDebug.LogWarning(LogCat.Notification, "Can't schedule daily trivia notifications as it is not initialized");
            yield break;
        }

        int day = trivia.GetTotalDaysSinceTriviaStart();
        double daySeconds = trivia.IsDebugEnabled ? DebugTriviaDaySeconds : Util.SECONDS_IN_A_DAY;
        // A Unix time in seconds: the reminder's moment on day 0 of the cycle. Later days are
        // added to it below.
        double firstReminderTime = trivia.CycleStartDate + trivia.GetLocalNotificationTimeOffsetInSeconds();
        // The first remaining question is today's and is skipped, so the day is raised before its
        // first use.
        foreach (DailyTriviaConfig question in trivia.GetRemainingTrivias(day).Skip(1))
        {
            day++;
            // On day 3 with an offset of 36000, at 50000 seconds into the day, the next reminder
            // is for day 4. It comes after 36000 + 345600 - 309200 = 72400 seconds and has the id
            // DAILY_TRIVIA_5.
            double seconds = firstReminderTime + (day * daySeconds) - Util.UnixUtcTimestampWithMillis();
            yield return new Reminder($"DAILY_TRIVIA_{day + 1}", "trivia", (long)Math.Round(seconds))
            {
                Title = _texts.getLocalizedText("DAILY_TRIVIA_NOTIFICATION_TITLE"),
                Message = _texts.getLocalizedText(question.NotificationDescription ?? ""),
                LargeIcon = question.NotificationImageUrl is { Length: > 0 } url
                    ? url
                    : GameConstants.DailyTriviaDefaultNotificationImageUrl,
                Action = LocalNotificationsScheduler.ModalAction,
                ActionParams = "action=notify_daily_trivia",
            };
        }
    }

    /// <summary>
    /// One for a player who has begun the tasks and has no streak yet, and one for each streak that is at stake.
    /// </summary>
    public IEnumerable<Reminder> GetTaskReminders()
    {
        if (_tasks is not { } tasks || tasks.AreAllTasksClaimed())
            yield break;

        // With 20000 seconds left and an offset of 7200, the reminder comes after 12800 seconds.
        // Zero or less means that its moment has passed, and it is left out.
        double seconds = tasks.GetTimeLeft() - tasks.GetLocalNotificationTimeOffsetInSeconds();
        if (tasks.IsAnyTaskCompleted() && tasks.CurrentStreakDay <= 1 && seconds > 0)
        {
            yield return TaskReminder(seconds, "DAILY_TASKS_NOTIFICATION_TITLE", "DAILY_TASKS_NOTIFICATION_BODY") with
            {
                Action = LocalNotificationsScheduler.ModalAction,
                ActionParams = "action=DailyTasksModal",
            };
        }

        // Rows are judged independently, so several can match one streak. A row of 90 minutes with
        // 20000 seconds left gives 20000 - 5400 = 14600 seconds.
        foreach (DailyTasksLocalNotifierSettings row in tasks.NotifierSettingsList)
        {
            seconds = tasks.GetTimeLeft() - (row.TimeOffsetInMinutes * SecondsPerMinute);
            if (tasks.CurrentStreakDay >= row.StreakToNotify && seconds > 0)
                yield return TaskReminder(seconds, row.NotifierHeaderLocalizedKey ?? "", row.NotifierBodyLocalizedKey ?? "");
        }
    }

    /// <summary>
    /// The delay is rounded to whole seconds. The expiry is the full time left, also counted from
    /// now, so the reminder disappears when the task day ends.
    /// </summary>
    private Reminder TaskReminder(double seconds, string titleId, string messageId) =>
        new(TasksId, TasksType, (long)Math.Round(seconds))
        {
            Title = _texts.getLocalizedText(titleId),
            Message = _texts.getLocalizedText(messageId),
            IsLocalOnly = true,
            ExpiresInSeconds = (long?)_tasks?.GetTimeLeft(),
        };
}
