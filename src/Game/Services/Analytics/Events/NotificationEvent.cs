/*
 * Records which notification was tapped, with its texts and whether notifications are enabled.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The player tapped a notification.</summary>
public sealed class NotificationEvent : BaseEvent
{
    /// <summary>
    /// The flag is supplied by the caller; nothing here asks the device for it.
    /// </summary>
    public NotificationEvent(
        string? notificationId,
        string? notificationType,
        string? notificationTitle,
        string? notificationMessage,
        bool enabled)
    {
        // Every key is present in each event, with a null value where the caller had no text.
        Initialize(EventNames.Notification, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.NotificationId] = notificationId,
            [CustomEventParameters.NotificationType] = notificationType,
            [CustomEventParameters.NotificationTitle] = notificationTitle,
            [CustomEventParameters.NotificationMessage] = notificationMessage,
            [CustomEventParameters.NotificationsEnabled] = enabled,
        });
    }
}
