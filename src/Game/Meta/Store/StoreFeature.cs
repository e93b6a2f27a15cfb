/*
 * Ties the store's modal type to its controller and view presenter, so that the modal can be made
 * by type.
 */
using Tilewind.App.Startup;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Store;

/// <summary>Registers the store's services and modals.</summary>
internal sealed class StoreFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<StoreModalController, IStoreModalViewPresenter>(ModalsType.Store);
    }
}
