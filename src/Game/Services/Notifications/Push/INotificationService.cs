using Engine.Devices;
using Tilewind.App.Contexts;

namespace Tilewind.Services.Notifications.Push;

/// <summary>Obtains the push tokens and receives push messages.</summary>
public interface INotificationService : IContextInitializable
{
    void RegisterNotificationToken(NotificationTokenCallback tokenCallback);

    void RegisterNotificationMessage(Action<PushMessage> messageCallback);

    void UnRegisterNotificationToken();

    void UnRegisterNotificationMessage();

    void SetUserId(string userId);

    /// <summary>Reports the tokens of the last run, asks for the permission, and then reports the current token.</summary>
    void RefreshNotificationToken();

    void Release();
}
