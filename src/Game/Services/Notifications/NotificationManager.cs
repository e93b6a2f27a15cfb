using Tilewind.Core.Settings;

namespace Tilewind.Services.Notifications;

public sealed partial class NotificationManager : INotificationManager
{
    private readonly StringSetting _token = new("notification/token", "");

    public void SetNotificationToken(string token) => _token.Value = token;
}
