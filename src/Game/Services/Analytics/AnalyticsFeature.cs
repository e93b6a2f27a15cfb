using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.Episodes;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.Analytics.Recording;

namespace Tilewind.Services.Analytics;

/// <summary>Analytics services and the monitors that feed them.</summary>
internal sealed class AnalyticsFeature : Feature
{
    /// <summary>Adds the services to <see cref="Analytics"/>, in the order in which they get every event.</summary>
    public static void AddAnalyticsServices()
    {
        LocalAnalytics clients = LocalAnalytics.Current;
        Analytics.AddService(new AmplitudeWrapper(clients.Product));
        Analytics.AddService(new LeanplumWrapper(clients.Marketing));
        if (AppDefinesConverter.MmpEnabled)
            Analytics.AddService(new SingularWrapper(clients.Attribution));
    }

    /// <summary>Takes the first look at the player, once the application context is set up.</summary>
    public static void Start(IContext context)
    {
        OfflineSessionTrackingManager.Initialize();
        context.Resolve<ScreenRecorder>().ConfigsReady();
        var monitor = context.Resolve<AnalyticsPropertiesMonitor>();
        monitor.ProvideEpisodeTasks(context.Resolve<IEpisodeTaskManager>());
        monitor.UpdatePlayerAnalyticsProperties();
    }

    public override void AddStartupManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new LeanplumManager(LocalAnalytics.Current.Marketing));

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new AnalyticsPropertiesMonitor());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new AnalyticsInventoryMonitor());
}
