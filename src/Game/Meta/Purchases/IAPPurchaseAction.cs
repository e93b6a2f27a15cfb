/*
 * Turns a scripted action into a store purchase and keeps the action's task open until the
 * purchase reports back. The uid is checked against the product rows first, and a missing uid or
 * row is logged and ends the action at once. After that only the callbacks handed to
 * IapPurchaseProcessor end the task.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases;

/// <summary>Buys the product "store_item_uid". It ends when the goods are granted or the purchase has failed.</summary>
public sealed class IAPPurchaseAction : ISimpleAction
{
    public async Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (actionParams.Find("store_item_uid") is not { } uid)
        {
            QzvDebug.LogError(
                LogCat.SimpleAction, "Couldn't execute purchase because store_item_uid wasn't specified in simple action");
            return;
        }

        IAPStoreMarketItemConfig row = context.Resolve<IapManager>().GetIapConfig(uid);
        if (IapManager.IsDefaultOrNull(row))
        {
            QzvDebug.LogError(LogCat.SimpleAction, "IAPStoreMarketItemConfig is missing for: " + uid);
            return;
        }

        // A successful purchase can report twice, on the grant and at the end of the flow.
        // TrySetResult ignores the second report, where SetResult would throw.
        var ended = new TaskCompletionSource();
        context.Resolve<IapPurchaseProcessor>().Purchase(row.Uid, new IapPurchaseParams
        {
            PurchaseSource = "deeplink",
            ShowMode = ShowMode.Delayed,
            PurchaseCompletedCallback = () =>
            {
                Analytics.LogEvent(new SaleEngagementEvent(row.Uid, row.SaleBadgeText));
                ended.TrySetResult();
            },
            FlowCompletedCallback = () => ended.TrySetResult(),
            FlowFailedCallback = () => ended.TrySetResult(),
        });
        await ended.Task;
    }
}
