/*
 * Gives the token modal's view the player's token amount. The amount is read in OnShow and not
 * kept, so a reopened modal shows the current one; the context must be initialized before.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The modal that a tap on the token bar opens.</summary>
public sealed class WildCardTokenModalController : BaseModalsController<IWildCardTokenModalViewPresenter>
{
    private ICollectionManager _collectionManager = null!;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _collectionManager = context.Resolve<ICollectionManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_collectionManager.WildCardTokenAmount);
    }
}
