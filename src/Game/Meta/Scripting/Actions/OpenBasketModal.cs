/*
 * Looks a basket up by the uid in the parameters and passes it to the basket manager to be bought.
 * CanBeExecuted and Execute share the same lookup, so a basket that was bought between the two
 * calls is not offered.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Offers the basket "basketUid" unless it is bought. With the key "show_store_on_hide" the store follows.</summary>
public sealed class OpenBasketModal : InstantAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        context.Resolve<IapManager>().Ready && FindUnpurchasedBasket(context, parameters) is not null;

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (FindUnpurchasedBasket(context, actionParams) is not { } basket)
            return;

        PurchasePath.Append(PurchaseStep);
        context.Resolve<IAPBasketManager>().BuyBasket(basket, actionParams.Has("show_store_on_hide"), actionParams.GetShowMode());
    }

    private static IAPBasket? FindUnpurchasedBasket(IContext context, IReadOnlyDictionary<string, string>? parameters)
    {
        string? uid = parameters.Find("basketUid");
        IAPBasket? basket = context.Resolve<IAPBasketManager>().GetBaskets().FirstOrDefault(known => known.Uid == uid);
        // The state is refreshed before it is read, as the next line decides by it. An unknown uid
        // leaves the basket null, and the method returns null.
        basket?.RefreshState();
        return basket?.State == BasketState.NotPurchased ? basket : null;
    }
}
