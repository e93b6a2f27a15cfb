using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Services.Notifiers;

namespace Tilewind.Services.Notifications;

/// <summary>Reminders, push messages and badges.</summary>
internal sealed class NotificationsFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister<INotificationManager>(new NotificationManager());

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new GameNotificationManager());
}
