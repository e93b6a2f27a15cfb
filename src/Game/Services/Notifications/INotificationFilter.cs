namespace Tilewind.Services.Notifications;

/// <summary>Decides whether a notification may be scheduled, by the times of those that are scheduled already.</summary>
public interface INotificationFilter
{
    void LoadTimestamps();

    void SaveTimestamps();

    void RemoveTimestamp(string? notificationUid);

    void RemoveAllTimestamps();

    /// <summary>Returns false to keep the notification from the device. The time is in Unix seconds.</summary>
    bool TrySetTimestamp(string? notificationUid, long timestamp);
}
