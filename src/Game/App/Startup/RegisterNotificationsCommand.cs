/*
 * Registers the push service in the context, then hands it two callbacks that go on working after
 * the command has succeeded. One passes the device token to the notification manager and to
 * analytics; the other turns an opened message into a deep link. Both rely on managers that
 * Execute resolves before it attaches them.
 */
using Engine.Devices;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Notifications;
using Tilewind.Services.Notifications.Push;

namespace Tilewind.App.Startup;

/// <summary>Sets up the reception of push messages.</summary>
public sealed class RegisterNotificationsCommand : CommandBase
{
    private INotificationManager _notificationManager = null!;
    private IDeepLinkNotifier _deepLinkNotifier = null!;
    private bool _tokenSent;

    public override void Execute(IContext context)
    {
        var service = new NotificationService(new FirebaseNotificationService());
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister<INotificationService>(service);
        incremental.RegisterContext();
        _notificationManager = context.Resolve<INotificationManager>();
        _deepLinkNotifier = context.Resolve<IDeepLinkNotifier>();
        // The callbacks are attached last because they read the two manager fields, which stay
        // null until the lines above have run.
        service.RegisterNotificationToken(OnToken);
        service.RegisterNotificationMessage(OnMessage);
        CurrentStatus = CommandStatus.Success;
    }

    private void OnToken(bool status, string token, string fcmToken)
    {
        // Only the first call gets through; this command object drops later tokens.
        if (_tokenSent)
            return;

        _tokenSent = true;
        _notificationManager.SetNotificationToken(token, fcmToken);
        Analytics.SetNotificationToken(token);
    }

    /// <summary>Follows the link of a notification that the player has opened.</summary>
    private void OnMessage(PushMessage message)
    {
        if (!message.WasOpened)
            return;

        // Tracked before the action is looked at, so an opened message without an action is still
        // recorded, although it leads to no link.
        _notificationManager.TrackMessageReceived(NotificationReceived.FromFirebaseMessage(message));
        string action = message.Data.GetValueOrDefault(NotificationReceived.ActionKey, "");
        if (action.Length == 0)
            return;

        string parameters = message.Data.GetValueOrDefault(NotificationReceived.ActionParamsKey, "");
        _deepLinkNotifier.Notify(DeepLinkFactory.GenerateUrl(action, parameters), DeepLinkSource.NotificationService);
    }
}
