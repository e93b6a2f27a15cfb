namespace Tilewind.Services.Notifications;

/// <summary>Knows which notifications the player gets.</summary>
public interface INotificationManager
{
    void SetNotificationToken(string token);

    /// <summary>Records that the player opened a notification.</summary>
    void TrackMessageReceived(NotificationReceived notification);
}
