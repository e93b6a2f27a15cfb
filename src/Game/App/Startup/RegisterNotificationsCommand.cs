using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Services.Notifications;

namespace Tilewind.App.Startup;

/// <summary>Makes messages from servers arrive.</summary>
public sealed class RegisterNotificationsCommand : CommandBase
{
    private INotificationManager? _notificationManager;
    private bool _tokenSent;

    public override void Execute(IContext context)
    {
        var service = new NotificationService();
        var incremental = (IIncrementalContext)context;
        incremental.AddServiceToRegister<INotificationService>(service);
        incremental.RegisterContext();
        _notificationManager = context.Resolve<INotificationManager>();
        service.RegisterNotificationToken(OnToken);
        CurrentStatus = CommandStatus.Success;
    }

    private void OnToken(string token)
    {
        if (_tokenSent)
            return;

        _tokenSent = true;
        _notificationManager!.SetNotificationToken(token);
    }
}
