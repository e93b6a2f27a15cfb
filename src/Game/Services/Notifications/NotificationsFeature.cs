using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.App.Startup;
using Tilewind.Backend.FormPost;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Notifications.Push;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Services.Notifiers;
using Tilewind.Services.Settings;

namespace Tilewind.Services.Notifications;

/// <summary>Reminders, push messages and badges.</summary>
internal sealed class NotificationsFeature : Feature
{
    /// <summary>Gives the notification manager the hours of the night, once the configuration has loaded.</summary>
    public static void Configure(IContext context)
    {
        var timing = context.Resolve<IConfig>().TryGetDefaultFromDictionary<LocalPushNotificationsTimingConfig>();
        var filter = new NotificationFilter(timing);
        filter.LoadTimestamps();
        context.Resolve<INotificationManager>().Initialize(context.Resolve<IRPCService>(), filter, timing);
    }

    /// <summary>Connects the badges and the reminders with the features, once the application context is registered.</summary>
    public static void Start(IContext context)
    {
        context.Resolve<GameNotificationManager>().Init(context);
        var scheduler = context.Resolve<LocalNotificationsScheduler>();
        scheduler.Init(context);
        scheduler.ProvideNotificationManager(context.Resolve<INotificationManager>());
        scheduler.RemoveAllPendingNotifications();
        context.Resolve<INotificationService>().SetUserId(MultiDevice.GetUserId());
    }

    /// <summary>
    /// Replaces all pending reminders when the game is paused. A failure is logged and costs only the reminders.
    /// </summary>
    public static void ScheduleReminders(IContext context)
    {
        try
        {
            var scheduler = context.Resolve<LocalNotificationsScheduler>();
            scheduler.RemoveAllPendingNotifications();
            if (!context.Resolve<UserSettings>().NotificationsON)
                return;

            scheduler.Schedule();
            (context.Resolve<INotificationManager>() as NotificationManager)?.NotificationFilter?.SaveTimestamps();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    public override void AddInitialManagers(IIncrementalContext context)
    {
        var manager = new NotificationManager();
        context.Resolve<IDeepLinkManager>().AddProvider(manager);
        context.AddServiceToRegister<INotificationManager>(manager);
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new GameNotificationManager());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new LocalNotificationsScheduler());
}
