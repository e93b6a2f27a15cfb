using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Collection;

/// <summary>The card collection.</summary>
internal sealed class CollectionFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<ICollectionManager>(new CollectionManager());
}
