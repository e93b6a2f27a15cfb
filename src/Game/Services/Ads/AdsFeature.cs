using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Services.Ads;

/// <summary>Rewarded videos.</summary>
internal sealed class AdsFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new VideoAdManager());
}
