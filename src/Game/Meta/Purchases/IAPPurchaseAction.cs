using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.Meta.Purchases;

/// <summary>
/// The named action that buys the product "store_item_uid". The store has no products, so each is reported missing.
/// </summary>
public sealed class IAPPurchaseAction : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) => QzvDebug.LogError(
        LogCat.SimpleAction,
        actionParams.Find("store_item_uid") is { } uid
            ? $"IAPStoreMarketItemConfig is missing for: {uid}"
            : "Couldn't execute purchase because store_item_uid wasn't specified in simple action");
}
