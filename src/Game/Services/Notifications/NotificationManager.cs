using Tilewind.App.Logging;
using Tilewind.Core.Settings;

namespace Tilewind.Services.Notifications;

public sealed class NotificationManager : INotificationManager
{
    private readonly StringSetting _token = new("notification/token", "");

    public void SetNotificationToken(string token) => _token.Value = token;

    public void TrackMessageReceived(NotificationReceived notification) =>
        QzvDebug.Log(LogCat.Notification, $"Opened notification {notification.Id} of type {notification.Type}");
}
