using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Services.Analytics.Clients;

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

    public override void AddStartupManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new LeanplumManager(LocalAnalytics.Current.Marketing));

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new AnalyticsInventoryMonitor());
}
