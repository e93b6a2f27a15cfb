/*
 * Connects the card collection to the app: its modals, the manager of its pictures and the manager
 * of its state are each registered in the hook meant for them. Other code then reaches both
 * managers through their interfaces.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.Collection.Packs;
using Tilewind.Meta.Collection.Sets;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection;

/// <summary>Registers the card collection's services and modals.</summary>
internal sealed class CollectionFeature : Feature
{
    /// <summary>
    /// Each entry ties a ModalsType to the controller that runs it and the presenter interface of
    /// its view. A new modal of the collection needs all three here.
    /// </summary>
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<CollectionMainModalController, ICollectionMainModalViewPresenter>(ModalsType.CollectionMainModal);
        modals.RegisterView<CollectionContentModalController, ICollectionContentModalViewPresenter>(
            ModalsType.CollectionContentModal);
        modals.RegisterView<CardsRewardScreenController, ICardsRewardScreenViewPresenter>(ModalsType.CardsRewardModal);
        modals.RegisterView<WildCardModalController, IWildCardModalViewPresenter>(ModalsType.WildCardModal);
        modals.RegisterView<WildCardUseModalController, IWildCardUseModalViewPresenter>(ModalsType.WildCardUseModal);
        modals.RegisterView<WildCardTokenModalController, IWildCardTokenModalViewPresenter>(ModalsType.WildCardTokenModal);
        modals.RegisterView<WildCardRewardScreenController, IWildCardRewardScreenViewPresenter>(ModalsType.WildCardRewardModal);
        modals.RegisterView<WildCardTransformScreenController, IWildCardTransformScreenViewPresenter>(
            ModalsType.WildCardTransformModal);
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        // The same instance goes to both places, so the object that cards ask for pictures is also
        // the one in the list of screen resources. Two instances would not share their state.
        var resources = new CollectionResourceManager();
        context.AddServiceToRegister<ICollectionResourceManager>(resources);
        screenResources.Add(resources);
    }

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<ICollectionManager>(new CollectionManager());
}
