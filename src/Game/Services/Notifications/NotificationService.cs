/*
 * Adds token and message callbacks directly to the listeners of PushMessages, and starts a token
 * request whose result is not awaited.
 */
using Engine.Devices;

namespace Tilewind.Services.Notifications;

public sealed class NotificationService : INotificationService
{
    public void RegisterNotificationToken(Action<string> tokenCallback) => PushMessages.TokenChanged.Add(tokenCallback);

    public void RegisterNotificationMessage(Action<PushMessage> messageCallback) => PushMessages.Received.Add(messageCallback);

    public void RefreshNotificationToken() => PushMessages.GetToken().Forget();
}
