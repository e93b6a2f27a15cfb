/*
 * Checks when local notifications are planned and how a tap on one becomes a deep link. The test
 * class is itself the notifier: it passes itself to a manager's Initialize and collects the links
 * it is given. The device side is static, so a test plants the opened notification there and reads
 * the planned ones back, even across several managers.
 */
using Engine.Devices;
using Engine.Testing;
using FBConfig;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Notifications;
using Tilewind.Tests.Config;
using DeviceNotifications = Engine.Devices.Notifications;

namespace Tilewind.Tests.Services.Notifications;

public sealed class NotificationManagerTests : IDeepLinkNotifier, IDisposable
{
    private readonly TestStage _stage = new();
    private readonly List<string> _links = [];

    public void Notify(string url, DeepLinkSource source) => _links.Add(url[(url.IndexOf(':') + 3)..]);

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(8, 12, null)]
    [InlineData(9, 0, null)]
    [InlineData(20, 0, 3)]
    [InlineData(21, 12, 13)]
    [InlineData(21, null, 3)]
    public void A_notification_that_is_due_at_night_is_moved_unless_it_is_void_by_then(
        int dueHour, int? shiftHours, int? validHours)
    {
        // Hours from 9 up to but not including 21 count as day. A message due at 8 moves 12 hours
        // to 20, and one due at 21 moves to 9 the next morning. There a validity of 13 hours is
        // enough, while one of 3 hours has run out and nothing is planned.
        var row = new LocalPushNotificationsTimingConfigT { Uid = "default", MinHour = 9, MaxHour = 21, NightShiftOffset = 12 };
        var timing = ConfigTables
            .Of(ConfigTables.Table<LocalPushNotificationsTimingConfig, LocalPushNotificationsTimingConfigT>(row))
            .TryGetDefaultFromDictionary<LocalPushNotificationsTimingConfig>();
        var manager = new NotificationManager();
        manager.Initialize(null!, null, timing);
        // Hours from now to dueHour tomorrow. The added 24 keeps the result positive at any time
        // of day: at 23 o'clock, hour 8 gives 9. A null validHours makes the whole expiry null.
        int hours = 24 + dueHour - _stage.Clock.GetLocalNow().Hour;

        manager.Schedule(new NotificationBuilder().ScheduleIn(hours * 3600).ExpiresIn((hours + validHours) * 3600).Build());

        DateTimeOffset[] expected = shiftHours is { } shift ? [_stage.Clock.GetUtcNow().AddHours(hours + shift)] : [];
        Assert.Equal(expected, DeviceNotifications.Planned.Select(static message => message.Time));
    }

    [Fact]
    public void A_tap_waits_for_the_notifier_and_is_followed_once_also_after_a_restart()
    {
        new NotificationManager().Schedule(new NotificationBuilder().WithLoadingAction("modal", "action=Store").Build());
        DeviceNotifications.OpenedBy = DeviceNotifications.Planned[0];

        var manager = new NotificationManager();
        manager.Initialize(this);
        // Neither coming to the foreground nor a new manager may follow the same tap again.
        manager.OnApplicationInForeground(null);
        new NotificationManager().Initialize(this);

        Assert.Equal(["modal?action=Store"], _links);
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData("""{"id":"DAILY_D1","action":""}""", 0)]
    [InlineData("{damaged", 1)]
    [InlineData("""{"action":"modal","is_local":"perhaps"}""", 1)]
    public void A_tap_without_a_readable_action_makes_no_link(string? payload, int errors)
    {
        DeviceNotifications.OpenedBy = new LocalNotification(1, "Title", "Text", default) { Data = payload };

        new NotificationManager().Initialize(this);

        Assert.Equal((0, errors), (_links.Count, _stage.Errors.Count));
    }
}
