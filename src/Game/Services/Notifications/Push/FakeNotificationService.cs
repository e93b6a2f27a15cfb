/*
 * Fulfils the push interface with empty methods, so callers can register, refresh and release
 * without reaching the device.
 */
using Engine.Devices;
using Tilewind.App.Contexts;

namespace Tilewind.Services.Notifications.Push;

/// <summary>A push service that never has a token or a message.</summary>
public sealed class FakeNotificationService : INotificationService
{
    public void InitializeByContext(IContext context)
    {
    }

    /// <summary>
    /// The callback is not kept, so the caller gets no report at all, not even one with a false
    /// status.
    /// </summary>
    public void RegisterNotificationToken(NotificationTokenCallback tokenCallback)
    {
    }

    public void RegisterNotificationMessage(Action<PushMessage> messageCallback)
    {
    }

    public void UnRegisterNotificationToken()
    {
    }

    public void UnRegisterNotificationMessage()
    {
    }

    public void SetUserId(string userId)
    {
    }

    public void RefreshNotificationToken()
    {
    }

    public void Release()
    {
    }
}
