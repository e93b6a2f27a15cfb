/*
 * Passes the push token and incoming messages to callbacks, and lets the game ask for the token
 * anew.
 */
using Engine.Devices;

namespace Tilewind.Services.Notifications;

/// <summary>Receives messages from servers.</summary>
public interface INotificationService
{
    void RegisterNotificationToken(Action<string> tokenCallback);

    void RegisterNotificationMessage(Action<PushMessage> messageCallback);

    void RefreshNotificationToken();
}
