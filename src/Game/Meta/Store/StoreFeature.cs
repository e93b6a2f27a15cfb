using Tilewind.App.Startup;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Store;

/// <summary>The store.</summary>
internal sealed class StoreFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<StoreModalController, IStoreModalViewPresenter>(ModalsType.Store);
    }
}
