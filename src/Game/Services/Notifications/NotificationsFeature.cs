using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Services.Notifications;

/// <summary>Reminders, push messages and badges.</summary>
internal sealed class NotificationsFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister<INotificationManager>(new NotificationManager());
}
