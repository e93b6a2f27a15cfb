/*
 * Checks which reminders LocalNotificationsScheduler plans when features supply their events and
 * tasks. Each test registers its own source in an EngineContext and then calls Schedule, which
 * joins that context to the running game's services, makes one pass and returns what the local
 * server holds for the player's device. Sources must be registered before Schedule, because it
 * registers the context first of all. Times are compared in seconds from the moment of the pass.
 */
using Engine.Devices;
using Engine.Scene;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Features;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Notifications;
using Tilewind.Services.Notifications.Reminders;

namespace Tilewind.Desktop.Tests;

/// <summary>The reminders that other features feed, with sources of the test's own in the running game.</summary>
public sealed class ReminderSchedulerTests : IDisposable
{
    /// <summary>
    /// In seconds, the unit of the expected times and of the time spans that the sources return.
    /// </summary>
    private const int Hour = 3600;

    private readonly Journey _journey = new(new JourneyStart { LevelsWon = 11 });
    private readonly EngineContext _context = new();

    private DateTime Now => _journey.Resolve<TimeManager>().GetCurrentDateTime();

    public void Dispose() => _journey.Dispose();

    /// <summary>
    /// The start lies 2 hours ahead, 7200 seconds. The ends are announced an hour early: 10 hours
    /// give 36000 - 3600 = 32400, and a leaderboard of 4 hours gives 14400 - 3600 = 10800. With 1
    /// hour left nothing remains after that hour is taken off, and neither end is announced.
    /// </summary>
    [Theory]
    [InlineData(0, "START_NOTIFICATION_REGATTA 7200")]
    [InlineData(1, "START_NOTIFICATION_REGATTA 7200")]
    [InlineData(
        4, "START_NOTIFICATION_REGATTA 7200", "END_NOTIFICATION_WEEKLYLEADERBOARD 10800", "END_NOTIFICATION_REGATTA 32400")]
    public void A_start_is_announced_once_and_ends_only_during_a_weekly_leaderboard(int weeklyHours, params string[] expected)
    {
        // The half second keeps the expected times off the edge of a whole second, where a
        // fraction could turn 7200 into 7199.
        DateTime now = Now.AddSeconds(0.5);
        var regatta = new Regatta(now.AddHours(2), now.AddHours(10));
        // One object is registered under two interfaces, so its start reaches the scheduler twice
        // and must still be announced once.
        _context.AddServiceToRegister<IEventReminderSource>(regatta);
        _context.AddServiceToRegister<IRaceReminderSource>(regatta);
        // The state counts milliseconds since the Unix epoch. Zero hours has to stay a plain 0, as
        // now plus nothing would be a real moment.
        _journey.Player.WeeklyLeaderboardState.EndTimeOfLastJoinedPeriod =
            weeklyHours == 0 ? 0 : (long)(now.AddHours(weeklyHours) - DateTime.UnixEpoch).TotalMilliseconds;

        // Other reminders of the game may be in the list, so only game events are kept. The prefix
        // is cut off to leave the short form used in the cases.
        IEnumerable<string> sent = Schedule()
            .Where(static entry => entry.Id!.StartsWith("GAME_EVENT_", StringComparison.Ordinal))
            .Select(static entry => $"{entry.Id!["GAME_EVENT_".Length..]} {entry.Time}");

        Assert.Equal(expected, sent);
    }

    /// <summary>
    /// A reminder needs both a completed task and the first streak day: without the task, or on day
    /// 2, none is planned.
    /// </summary>
    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(1, false, 0)]
    [InlineData(2, true, 0)]
    public void Begun_daily_tasks_are_recalled_only_before_a_streak(int streakDay, bool isAnyCompleted, int reminders)
    {
        _context.AddServiceToRegister<IDailyTasksReminderSource>(new Tasks(streakDay, isAnyCompleted));

        // The returned list isn't needed, as this test looks at what is planned on the device.
        Schedule();

        Assert.Equal(reminders, Notifications.Planned.Count(static planned => planned.Data!.Contains("DailyTasksModal")));
    }

    /// <summary>Runs one pass and returns the list that has reached the server.</summary>
    private List<NotificationData> Schedule()
    {
        // The order matters: the services are registered before Init receives the context, and the
        // notification manager is handed over before the pass.
        _context.RegisterContext(new SceneObject("Services").Add<RootServices>().Found);
        var scheduler = new LocalNotificationsScheduler();
        scheduler.Init(_context);
        scheduler.ProvideNotificationManager(_journey.Resolve<INotificationManager>());
        scheduler.Schedule();
        // Gives the list time to reach the server, which is read next. Single holds because the
        // journey has one account there.
        _journey.Run(0.2);
        return _journey.Server.Run(static world =>
            world.Feature<Devices>().Of(world.Feature<Accounts>().All.Single().UserKey).Notifications.ToList());
    }

    /// <summary>
    /// Plays both kinds of source with one event, whose start and end the test chooses.
    /// </summary>
    private sealed class Regatta(DateTime start, DateTime end) : INotifiableEvents, IEventReminderSource, IRaceReminderSource
    {
        public string Uid => "regatta";

        public string ShortNameText => "Regatta";

        public int TimeBeforeEventEndNotification => Hour;

        public string GetStartNotificationTitle() => "Set sail";

        public string GetStartNotificationMessage() => "The regatta has begun";

        public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts() => [(this, start)];

        public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureEnds() => [(this, end)];
    }

    /// <summary>
    /// Leaves the streak day and the completed task to the test. Five hours remain and the offset
    /// is one, so the time left doesn't stand in the way of a reminder.
    /// </summary>
    private sealed class Tasks(int streakDay, bool isAnyCompleted) : IDailyTasksReminderSource
    {
        public int CurrentStreakDay => streakDay;

        public IReadOnlyList<DailyTasksLocalNotifierSettings> NotifierSettingsList => [];

        public bool AreAllTasksClaimed() => false;

        public bool IsAnyTaskCompleted() => isAnyCompleted;

        public double GetTimeLeft() => 5 * Hour;

        public double GetLocalNotificationTimeOffsetInSeconds() => Hour;
    }
}
