/*
 * With this filter, NotificationManager.Schedule drops a notification only because of its expiry,
 * since TrySetTimestamp agrees to any id and time; the timing row is merely held for reading.
 */
using FBConfig;

namespace Tilewind.Services.Notifications;

/// <summary>Accepts every notification, and so has no times to keep.</summary>
public sealed class NotificationFilter(LocalPushNotificationsTimingConfig timingConfig) : INotificationFilter
{
    public LocalPushNotificationsTimingConfig TimingConfig => timingConfig;

    public void LoadTimestamps()
    {
    }

    public void SaveTimestamps()
    {
    }

    public void RemoveTimestamp(string? notificationUid)
    {
    }

    public void RemoveAllTimestamps()
    {
    }

    public bool TrySetTimestamp(string? notificationUid, long timestamp) => true;
}
