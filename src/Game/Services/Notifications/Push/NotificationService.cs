/*
 * Stands between the context and the push implementation it was given. Each call is forwarded, and
 * with a null implementation each does nothing, so callers need no check of their own. When the
 * context is released, the implementation is shut down in a fixed order.
 */
using Engine.Devices;
using Tilewind.App.Contexts;

namespace Tilewind.Services.Notifications.Push;

/// <summary>The push service of the context. It forwards to an implementation, and ends that with the context.</summary>
public sealed class NotificationService(INotificationService? implementation) : INotificationService, IContextReleasable
{
    public void InitializeByContext(IContext context) => implementation?.InitializeByContext(context);

    public void ReleaseByContext(IContext context)
    {
        // Tokens and messages are unsubscribed before Release, so the listeners no longer hold the
        // implementation's handlers once it lets go of its own resources.
        UnRegisterNotificationToken();
        UnRegisterNotificationMessage();
        Release();
    }

    public void RegisterNotificationToken(NotificationTokenCallback tokenCallback) =>
        implementation?.RegisterNotificationToken(tokenCallback);

    public void RegisterNotificationMessage(Action<PushMessage> messageCallback) =>
        implementation?.RegisterNotificationMessage(messageCallback);

    public void UnRegisterNotificationToken() => implementation?.UnRegisterNotificationToken();

    public void UnRegisterNotificationMessage() => implementation?.UnRegisterNotificationMessage();

    public void SetUserId(string userId) => implementation?.SetUserId(userId);

    public void RefreshNotificationToken() => implementation?.RefreshNotificationToken();

    public void Release() => implementation?.Release();
}
