using FBConfig;
using Tilewind.Backend.FormPost;

namespace Tilewind.Services.Notifications;

/// <summary>Schedules local notifications, registers the push token, and turns a tap into a deep link.</summary>
/// <remarks>A platform adapter implements what its platform does; the rest does nothing there.</remarks>
public interface INotificationManager
{
    void RequestNotificationsAuthorization(string callbackId)
    {
    }

    void RemoveAllPendingNotifications();

    /// <summary>Keeps the token and registers both tokens at the game server.</summary>
    void SetNotificationToken(string token, string fcmToken)
    {
    }

    string GetNotificationToken() => "";

    void Schedule(Notification notification);

    /// <summary>With an empty timing row, notifications are not moved out of the night.</summary>
    void Initialize(IRPCService rpcService, INotificationFilter? filter, LocalPushNotificationsTimingConfig timingConfig)
    {
    }

    void SetPushNotificationEnabled(bool enabled);

    /// <summary>Returns whether the system shows the game's notifications.</summary>
    bool GetNotificationStatus();

    /// <summary>Follows the deep link of a tapped notification and reports the tap.</summary>
    void TrackMessageReceived(NotificationReceived notification)
    {
    }

    /// <summary>Handles the local notification that brought the game back, if there is one. Each tap is handled once.</summary>
    void OnApplicationInForeground(Action<NotificationReceived>? trackingCallback);
}
