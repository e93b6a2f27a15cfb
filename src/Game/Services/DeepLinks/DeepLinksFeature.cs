using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Services.DeepLinks;

/// <summary>Links that open the game or a gift in it.</summary>
internal sealed class DeepLinksFeature : Feature
{
    public override void AddStartupManagers(IIncrementalContext context)
    {
        var links = new DeepLinkManager();
        context.AddServiceToRegister<IDeepLinkNotifier>(links);
        context.AddServiceToRegister<IDeepLinkManager>(links);
    }

    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new DeepLinkExecutionManager());
}
