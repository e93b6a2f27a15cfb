/*
 * Turns a product row into wallet transactions, choosing by the row's type between one currency
 * amount and a pack. IapManager calls it within a grant; a row of another type books nothing here.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Purchases;

/// <summary>Books what a product gives.</summary>
public sealed class IapRewardApplier : IContextInitializable
{
    private LuaManager _luaManager = null!;
    private IWalletManager _walletManager = null!;

    /// <summary>
    /// IapManager calls this before it subscribes to the store, so both services are set when a
    /// purchase arrives.
    /// </summary>
    public void InitializeByContext(IContext context)
    {
        _luaManager = context.Resolve<LuaManager>();
        _walletManager = context.Resolve<IWalletManager>();
    }

    /// <summary>Makes one transaction of the row's amounts, and then evaluates a pack's expression.</summary>
    public void AssignIapReward(IAPStoreMarketItemConfig row, VisualOptionsContainer visualOptions, string transactionTag)
    {
        switch ((IapType)row.Type)
        {
            case IapType.RegularCurrency:
                Book(new Transaction().Buy(WalletCurrencies.RegularCurrency, row.Amount));
                break;
            case IapType.Other:
                // A pack without amounts makes no transaction, yet its expression is still
                // evaluated below.
                if (row.GetPackReward() is { Count: > 0 } amounts)
                    Book(new Transaction().Buy(amounts));

                if (row.RewardOrdered?.Expression is { Length: > 0 } expression)
                    _luaManager.Evaluate(expression);

                break;
        }

        // The tag is what IapPurchaseProcessor later uses to show these transactions, so both must
        // be given the same one.
        void Book(Transaction transaction) => _walletManager.TransactionController.MakeTransaction(transaction
            .SetAnalyticsData(CurrencyFlow.IAP.Name, CurrencyFlow.IAP.GetTypeFromIapConfig(row), row.Uid)
            .AddTag(transactionTag)
            .SetVisualOptions(visualOptions));
    }
}
