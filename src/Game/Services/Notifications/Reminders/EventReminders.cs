/*
 * Computes reminders for the start and the end of events, with delays in whole seconds on the
 * clock of TimeManager. Starts come from both the events and the races, ends only from the events
 * and the weekly leaderboard. Both sequences are lazy, so the delays are measured when a caller
 * enumerates them. A moment that is not at least one second ahead gives no reminder.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Ui.Localization;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Works out the reminders of timed events, races and the weekly leaderboard.</summary>
internal sealed class EventReminders(IContext context)
{
    private const string Type = "event";
    private const string StartIdPrefix = "GAME_EVENT_START_NOTIFICATION_";
    private const string EndIdPrefix = "GAME_EVENT_END_NOTIFICATION_";

    /// <summary>
    /// Events and races may each be missing. Starts then come from the other source, but without
    /// events there are no end reminders, not even for the leaderboard.
    /// </summary>
    private readonly IEventReminderSource? _gameEvents = context.Resolve<IEventReminderSource?>(allowNull: true);
    private readonly IRaceReminderSource? _races = context.Resolve<IRaceReminderSource?>(allowNull: true);
    private readonly WeeklyLeaderboardManager _weeklyLeaderboard = context.Resolve<WeeklyLeaderboardManager>();
    private readonly ILocalizationManager _texts = context.Resolve<ILocalizationManager>();
    private readonly TimeManager _timeManager = context.Resolve<TimeManager>();

    /// <summary>
    /// Union drops a pair of event and time that occurs twice. The invariant upper case keeps the
    /// ids the same under every device language.
    /// </summary>
    public IEnumerable<Reminder> GetStartReminders() => (_gameEvents?.GetFutureStarts() ?? [])
        .Union(_races?.GetFutureStarts() ?? [])
        .Where(start => SecondsUntil(start.Time) > 0)
        .Select(start => new Reminder(StartIdPrefix + start.Event.Uid.ToUpperInvariant(), Type, SecondsUntil(start.Time))
        {
            Title = start.Event.GetStartNotificationTitle(),
            Message = start.Event.GetStartNotificationMessage(),
        });

    /// <summary>Only a player who is in a running weekly leaderboard is reminded of any end.</summary>
    public IEnumerable<Reminder> GetEndReminders()
    {
        if (_gameEvents is null)
            yield break;

        int leadSeconds = _gameEvents.TimeBeforeEventEndNotification;
        // The lead moves the reminder before the end: with 10000 seconds to go and a lead of 3600
        // it comes after 6400. A result of zero or less ends the whole sequence, including the
        // events below.
        long weeklySeconds = SecondsUntil(_weeklyLeaderboard.GetEndTimeOfLastJoinedPeriod()) - leadSeconds;
        if (weeklySeconds <= 0)
            yield break;

        yield return new Reminder(EndIdPrefix + "WEEKLYLEADERBOARD", Type, weeklySeconds)
        {
            Title = _texts.LocalizedNotificationTextForIOS("WEEKLY_LEADERBOARD_END_NOTIFICATION_TITLE"),
            Message = _texts.LocalizedNotificationTextForIOS("WEEKLY_LEADERBOARD_END_NOTIFICATION_MESSAGE"),
        };

        foreach ((INotifiableEvents gameEvent, DateTime end) in _gameEvents.GetFutureEnds())
        {
            long seconds = SecondsUntil(end) - leadSeconds;
            // Skips just this event, because a later entry may still end far enough ahead.
            if (seconds <= 0)
                continue;

            yield return new Reminder(EndIdPrefix + gameEvent.Uid.ToUpperInvariant(), Type, seconds)
            {
                Title = _texts.LocalizedNotificationTextForIOS("GAME_EVENT_END_NOTIFICATION_TITLE"),
                Message = _texts.LocalizedNotificationTextForIOS("GAME_EVENT_END_NOTIFICATION_MESSAGE", gameEvent.ShortNameText),
            };
        }
    }

    /// <summary>
    /// The cast cuts off the fraction, so 0.9 seconds becomes 0 and fails the callers' checks. A
    /// past time gives zero or a negative number.
    /// </summary>
    private long SecondsUntil(DateTime time) => (long)(time - _timeManager.GetCurrentDateTime()).TotalSeconds;
}
