using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Services.DeepLinks;

/// <summary>Links that open the game or a gift in it.</summary>
internal sealed class DeepLinksFeature : Feature
{
    public override void AddStartupManagers(IIncrementalContext context) =>
        context.AddServiceToRegister<IDeepLinkNotifier>(new DeepLinkManager());

    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new DeepLinkExecutionManager());
}
