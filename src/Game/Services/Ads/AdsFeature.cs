/*
 * Puts the ad services into the application context and later starts them. AddAppServices has to
 * run first, because Start resolves the IAdsManager that it registers.
 */
using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Services.Ads.Mediation;
using Tilewind.Services.Settings;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Ads;

/// <summary>Registers the services and modals of rewarded videos.</summary>
internal sealed class AdsFeature : Feature
{
    /// <summary>Starts the ad service, once the application context is registered.</summary>
    public static void Start(IContext context)
    {
        // User settings are resolved anew whenever a clip is presented, not once at the start.
        RewardedVideos.Current.Presenter = () => RewardedClip.PlayAsync(context.Resolve<UserSettings>());
        // Service and listener are added before Initialize, which passes the context only to
        // services already in the manager's list.
        var ads = context.Resolve<IAdsManager>();
        ads.AddService(new IronSourceService());
        ads.AddListener(new AnalyticsAdsListener(context));
        ads.Initialize(context);
    }

    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<WatchVideoAdController, IWatchVideoAdViewPresenter>(ModalsType.WatchVideoAdModal);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new VideoAdManager());
        context.AddServiceToRegister<IAdsManager>(new AdsManager());
        context.AddServiceToRegister(new VideoAdsPlayer());
        context.AddServiceToRegister(new AdCapManager());
    }
}
