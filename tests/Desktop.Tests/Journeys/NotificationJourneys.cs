/*
 * Checks which notifications reach a player who is away and what a click on one does. A test
 * prepares a state, calls StayAway to let time pass and reads the returned tray, then may call
 * ComeBack with the id of a message to return through it. Successive absences add up, so pairs of
 * them enclose the moment at which a message is due. The local hour of the start matters, because
 * reminders keep clear of the night.
 */
using Engine.Devices;
using Engine.Storage;
using Engine.Testing;
using Tilewind.Formats.Messages.Save;
using Tilewind.App.Languages;
using Tilewind.DevTools.Journeys;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Notifications;
using Tilewind.Services.Settings;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class NotificationJourneys
{
    private static JourneyStart AtNoon => new() { LevelsWon = 11, Date = LocalTime(hour: 12) };

    [Fact]
    public void A_lost_life_is_announced_in_the_language_of_the_player_and_a_click_leads_to_the_next_level()
    {
        // The language is stored before the game starts, so the notification has to be written in
        // German.
        using var journey = new Journey(AtNoon with
        {
            Prepare = static () => Preferences.Set("CurrentLanguage", (int)SystemLanguage.German),
        });
        journey.LoseLevel();
        journey.ClosePopups();

        // Nothing has come after 29 minutes and one message is there after 34, so the lives are
        // full again somewhere between the two.
        Assert.Empty(journey.StayAway(TimeSpan.FromMinutes(29)).Shown);
        (int id, string title, _) = Assert.Single(journey.StayAway(TimeSpan.FromMinutes(5)).Shown);
        Assert.Equal("Deine Leben sind voll!", title);
        journey.ComeBack(id);

        Assert.Equal("LIFES_REFILLED", Assert.Single(TapEvents).Values["notification_id"]);
        journey.WaitForModal(ModalsType.LevelStart);
    }

    [Fact]
    public void With_the_switch_off_nothing_comes()
    {
        using var journey = new Journey(AtNoon);
        // The lost life and the two days away would otherwise bring both a refill message and a
        // daily reminder.
        journey.LoseLevel();
        journey.StayAway(TimeSpan.FromMinutes(1));
        journey.ComeBack();
        journey.Resolve<UserSettings>().ToggleNotifications();

        Assert.Empty(journey.StayAway(TimeSpan.FromDays(2)).Shown);
    }

    [Fact]
    public void After_a_day_away_the_server_sends_one_reminder_and_coming_back_withdraws_it()
    {
        using var journey = new Journey(AtNoon);
        journey.ClosePopups();
        Assert.NotEmpty(journey.Resolve<INotificationManager>().GetNotificationToken());

        // From noon, 23.9 hours lead to 11:54 the next day, just short of a full day. Three more
        // hours take in the moment at which the reminder is due.
        Assert.Empty(journey.StayAway(TimeSpan.FromHours(23.9)).Shown);
        NotificationTray tray = journey.StayAway(TimeSpan.FromHours(3));
        (int id, string title, _) = Assert.Single(tray.Shown);
        Assert.Equal("The wind is just right", title);
        journey.ComeBack(id);

        Assert.Equal("DAILY_D1", Assert.Single(TapEvents).Values["notification_id"]);
        // The same tray is read again after the return, so the message must have been taken out of
        // it. A further day must not bring it back.
        Assert.Empty(tray.Shown);
        journey.MoveClock(TimeSpan.FromDays(1));
        Notifications.ShowDue();
        Assert.Empty(tray.Shown);
    }

    [Fact]
    public void A_reminder_that_is_due_at_night_waits_for_the_morning()
    {
        // A full day after 23:00 is night again. After 33.9 hours it is 08:54 and still quiet, and
        // by 09:54 the reminder has come.
        using var journey = new Journey(AtNoon with { Date = LocalTime(hour: 23) });
        journey.ClosePopups();

        Assert.Empty(journey.StayAway(TimeSpan.FromHours(33.9)).Shown);
        Assert.Single(journey.StayAway(TimeSpan.FromHours(1)).Shown);
    }

    [Fact]
    public void After_a_week_asleep_only_what_still_holds_is_shown()
    {
        using var journey = new Journey(AtNoon with
        {
            LevelsWon = 70,
            HasDailyTrivia = true,
            Save = static player => player.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true, CurrentStreak = 2 },
        });
        journey.WaitForSignIn();
        journey.ClosePopups();
        NotificationTray tray = journey.StayAway(TimeSpan.FromHours(5));
        Assert.Empty(tray.Shown);

        // The clock jumps a week in one step and the due messages are shown once afterwards.
        // Messages that have lapsed meanwhile must be missing from the three titles.
        journey.MoveClock(TimeSpan.FromDays(7));
        Notifications.ShowDue();

        Assert.Equal(["A postcard for you", "Snack Dash has begun!", "Today’s question is here"], tray.Shown.Select(static message => message.Title));
    }

    [Fact]
    public void Without_a_notification_service_the_switch_says_so_and_stays_as_it_is()
    {
        using var journey = new Journey(AtNoon);
        journey.OpenLevel();
        journey.Tap("Menu");
        journey.Run(1);
        journey.Tap("notifications");

        journey.WaitFor("SETTINGS_NOTIFICATIONS_UNAVAILABLE");
        journey.KeepPicture("notifications-unavailable");
        // The tap must leave the setting on, since the switch had no service to act on.
        Assert.True(journey.Resolve<UserSettings>().NotificationsON);
    }

    /// <summary>
    /// Reads the current journal on every use, so taps recorded after a return are included.
    /// </summary>
    private static IReadOnlyList<JournalEntry> TapEvents => LocalAnalytics.Current.Product.Journal.Named("notification");

    /// <summary>
    /// Takes the hour in the machine's time zone and converts it to UTC: at an offset of two hours,
    /// 12 becomes 10:00 UTC.
    /// </summary>
    private static DateTimeOffset LocalTime(int hour) =>
        new DateTimeOffset(TestStage.FirstDate.Date.AddHours(hour)).ToUniversalTime();
}
