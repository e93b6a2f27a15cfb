using Tilewind.Core.Components;

namespace Tilewind.Services.Notifications.Push;

/// <summary>The scene object to which native iOS code hands the device's own push token.</summary>
public sealed class FirebaseNotificationServiceGo : QzvComponent
{
    public event Action<string>? OnNotificationTokenEvent;

    public void OnNotificationToken(string token) => OnNotificationTokenEvent?.Invoke(token);

    /// <summary>Native code may send log lines here. They are dropped.</summary>
    public void OnLog(string text)
    {
    }
}
