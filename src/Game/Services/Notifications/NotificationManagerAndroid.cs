/*
 * Turns game notifications into device notifications and reports the one the player tapped to open
 * the game. The constructor registers the channel that Schedule posts on. Schedule packs the id,
 * type and action into a JSON payload under the keys of NotificationReceived, and
 * OnApplicationInForeground reads that payload back from the tapped notification. The number of
 * the last handled tap is shared by the whole process, so a tap is reported once even across
 * several managers.
 */
using System.Text.Json;
using Engine.Devices;
using Engine.Storage;
using DeviceNotifications = Engine.Devices.Notifications;

namespace Tilewind.Services.Notifications;

/// <summary>Posts local notifications on the device, all on one channel.</summary>
public sealed class NotificationManagerAndroid : INotificationManager
{
    public const string DefaultChannelId = "channel_id";
    public const string SmallIcon = "ic_icon_notif";
    public const string LargeIcon = "large_icon_generic";

    private const string PermissionKey = "NOTIFICATIONS_PERMISSIONS";
    private const int HighImportance = 4;

    /// <summary>The device keeps its last tap when the game restarts, so this must last as long.</summary>
    private static readonly ProcessValue<string?> s_lastHandledUuid = new(null);

    public NotificationManagerAndroid()
    {
        // Android shows a notification only on a channel that exists, so this has to run before
        // the first Schedule.
        DeviceNotifications.RegisterChannel(new NotificationChannel(DefaultChannelId, "Default Channel", "Generic notifications")
        {
            Importance = HighImportance,
            EnablesLights = true,
            EnablesVibration = true,
            IsPublicOnLockScreen = true,
        });
    }

    public void RemoveAllPendingNotifications() => DeviceNotifications.CancelAll();

    /// <summary>Every post gets a number of its own, so two notifications with one id are both shown.</summary>
    public void Schedule(Notification notification)
    {
        var payload = new Dictionary<string, string?>
        {
            [NotificationReceived.IdKey] = notification.Id,
            [NotificationReceived.TypeKey] = notification.NotifType,
            [NotificationReceived.ActionKey] = notification.LoadingAction,
            [NotificationReceived.ActionParamsKey] = notification.LoadingActionParams,
        };
        // Read once, so that the delivery time and the expiry count from the same moment. With
        // Time 60 and ExpiresIn 3600 the notification appears after one minute and expires 3540
        // seconds later.
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        var posted =
            new LocalNotification(
                Guid.NewGuid().GetHashCode(),
                notification.Title ?? "",
                notification.Message ?? "",
                now.AddSeconds(notification.Time))
        {
            Expiry = notification.ExpiresIn is { } seconds ? now.AddSeconds(seconds) : null,
            Channel = DefaultChannelId,
            SmallIcon = SmallIcon,
            LargeIcon = notification.LargeIcon ?? LargeIcon,
            HasBigTextStyle = true,
            Data = JsonSerializer.Serialize(payload),
        };
        DeviceNotifications.Plan(posted);
    }

    public void SetPushNotificationEnabled(bool enabled)
    {
        Preferences.Set(PermissionKey, enabled);
        Preferences.Save();
    }

    public bool GetNotificationStatus() => Preferences.GetInt(PermissionKey) == 1;

    public void OnApplicationInForeground(Action<NotificationReceived>? trackingCallback)
    {
        if (DeviceNotifications.OpenedBy is not { } tapped)
            return;

        try
        {
            // A tap without a payload gives the default value, whose null Uuid becomes an empty
            // text below. That still differs from the initial null, so the first such tap is
            // reported.
            NotificationReceived received = NotificationReceived.FromAndroidNotification(tapped);
            string uuid = received.Uuid ?? "";
            if (uuid == s_lastHandledUuid.Value)
                return;

            // Stored before the callback runs, so a callback that throws is logged and not called
            // again for the same tap. A payload that can't be read fails earlier, stores nothing
            // and is tried again next time.
            s_lastHandledUuid.Value = uuid;
            trackingCallback?.Invoke(received);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
        }
    }
}
