/*
 * Stands between the game and the Android adapter. Schedule fixes the final delay, asks the filter
 * and passes the notification on. Taps come back through OnApplicationInForeground, which follows
 * their deep link and reports them to analytics. The two Initialize methods are independent: one
 * brings the server connection, filter and timing row, the other the deep link notifier, and links
 * tapped before the notifier arrives are kept until then.
 */
using Engine.Storage;
using FBConfig;
using Tilewind.App.Platform;
using Tilewind.Backend.FormPost;
using Tilewind.Config;
using Tilewind.Core.Settings;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.DeepLinks;

namespace Tilewind.Services.Notifications;

/// <summary>The game's front to notifications. It keeps them out of the night and leaves the posting to the platform.</summary>
public sealed class NotificationManager : INotificationManager, IDeepLinkProvider
{
    private const string NotificationsOnKey = "NotificationsOn";

    private readonly INotificationManager _platform = new NotificationManagerAndroid();
    private readonly StringSetting _token = new("notification/token", "");

    /// <summary>Taps whose deep link waits for the notifier.</summary>
    private readonly List<NotificationReceived> _waiting = [];

    private IRPCService? _rpcService;
    private LocalPushNotificationsTimingConfig _timingConfig;
    private IDeepLinkNotifier? _deepLinkNotifier;

    /// <summary>
    /// Picks up the tap that started the game. No notifier is set yet, so its link goes into the
    /// waiting list.
    /// </summary>
    public NotificationManager() => OnApplicationInForeground(null);

    /// <summary>The player's own switch, which is known before the settings are.</summary>
    public static bool IsSwitchedOn => Preferences.GetInt(NotificationsOnKey, missing: 1) == 1;

    public INotificationFilter? NotificationFilter { get; private set; }

    public void Initialize(
        IRPCService rpcService, INotificationFilter? filter, LocalPushNotificationsTimingConfig timingConfig) =>
        (_rpcService, NotificationFilter, _timingConfig) = (rpcService, filter, timingConfig);

    public void Initialize(IDeepLinkNotifier notifier)
    {
        // Set before the waiting taps are followed, because FollowLink would otherwise add them
        // again to the list that is being walked, which throws.
        _deepLinkNotifier = notifier;
        _waiting.ForEach(FollowLink);
        _waiting.Clear();
    }

    /// <summary>
    /// Later taps wait again until another notifier is given.
    /// </summary>
    public void Release() => _deepLinkNotifier = null;

    public void OnApplicationFocus(bool hasFocus)
    {
    }

    public void RequestNotificationsAuthorization(string callbackId) => _platform.RequestNotificationsAuthorization(callbackId);

    public void RemoveAllPendingNotifications()
    {
        // The filter forgets its times as well, so that new notifications are not judged by those
        // that were just removed.
        NotificationFilter?.RemoveAllTimestamps();
        _platform.RemoveAllPendingNotifications();
    }

    public void SetNotificationToken(string token, string fcmToken)
    {
        _token.Value = token;
        _rpcService?.AddRequest(RPCFactory.SaveNotificationToken(token, fcmToken, null));
        _rpcService?.ExecuteRequests(null);
    }

    public string GetNotificationToken() => _token.Value;

    public void Schedule(Notification notification)
    {
        int seconds = ValidateSchedulingTime(notification.Time);
        // Compared with the lengthened delay, so a shift into the day can void a notification.
        // Without an expiry the comparison with null is false and it goes on.
        if (notification.ExpiresIn <= seconds)
            return;

        long timestamp = GameLoop.Current.Clock.GetUtcNow().AddSeconds(seconds).ToUnixTimeSeconds();
        // Only an explicit false stops it; with no filter the result is null and the notification
        // passes.
        if (NotificationFilter?.TrySetTimestamp(notification.Id, timestamp) == false)
            return;

        // Written into the caller's own object, so scheduling that object again starts from the
        // lengthened delay.
        notification.Time = seconds;
        _platform.Schedule(notification);
    }

    public void SetPushNotificationEnabled(bool enabled) => _platform.SetPushNotificationEnabled(enabled);

    public bool GetNotificationStatus() => PlatformUtil.IsPushNotificationEnabled();

    public void TrackMessageReceived(NotificationReceived notification)
    {
        // A tap without an action opens no link but is still reported below.
        if (!string.IsNullOrEmpty(notification.Action))
            FollowLink(notification);

        bool isEnabled = GetNotificationStatus() && IsSwitchedOn;
        Analytics.Analytics.LogEvent(
            new NotificationEvent(notification.Id, notification.Type, notification.Title, notification.Body, isEnabled));
    }

    public void OnApplicationInForeground(Action<NotificationReceived>? trackingCallback) =>
        _platform.OnApplicationInForeground(notification =>
        {
            TrackMessageReceived(notification);
            trackingCallback?.Invoke(notification);
        });

    /// <summary>
    /// Returns the delay in seconds, lengthened by the night shift if it would end at night on the device's clock.
    /// </summary>
    private int ValidateSchedulingTime(int seconds)
    {
        if (_timingConfig.IsNull())
            return seconds;

        GameClock clock = GameLoop.Current.Clock;
        // The hour at which it would appear decides, not the present one. MinHour belongs to the
        // day and MaxHour to the night: with 9 and 21, 20:59 is day and 21:00 is night.
        int hour = TimeZoneInfo.ConvertTime(clock.GetUtcNow().AddSeconds(seconds), clock.LocalTimeZone).Hour;
        bool isDay = hour >= _timingConfig.MinHour && hour < _timingConfig.MaxHour;
        // The shift is in hours and added to the delay: with an offset of 10, a delay of 3600
        // becomes 39600.
        return isDay ? seconds : (int)(seconds + TimeSpan.FromHours(_timingConfig.NightShiftOffset).TotalSeconds);
    }

    private void FollowLink(NotificationReceived notification)
    {
        if (_deepLinkNotifier is null)
        {
            _waiting.Add(notification);
            return;
        }

        // The action is not null here, because TrackMessageReceived lets only taps with an action
        // through, and the waiting ones passed it too.
        string url = DeepLinkFactory.GenerateUrl(notification.Action!, notification.ActionParams ?? "");
        _deepLinkNotifier.Notify(url, DeepLinkSource.PlatformNotificationManager);
    }
}
