/*
 * Splits a wallet transaction into its spent, earned and bought currencies and logs one
 * CurrencyFlowEvent for each currency in each group.
 */
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.Analytics;

/// <summary>Reports every change of the wallet that has a category.</summary>
public sealed class AnalyticsWalletMonitor : IWalletTransactionObserver
{
    public bool IgnoreVisualTransactions => true;

    public void TransactionMade(Transaction transaction)
    {
        if (transaction.IsDebug || string.IsNullOrEmpty(transaction.Category))
            return;

        Report(transaction, TransactionType.Spend, transaction.GetSpendCurrencies());
        Report(transaction, TransactionType.Earn, transaction.GetEarnedCurrencies());
        Report(transaction, TransactionType.Buy, transaction.GetBoughtCurrencies());
    }

    private static void Report(Transaction transaction, TransactionType movement, CurrencyDictionary amounts)
    {
        foreach ((string uid, long amount) in amounts)
        {
            // The movement gives the direction, so the sign is dropped, and the amount is capped
            // before the cast so that it cannot overflow: -50 is reported as 50, and 3,000,000,000
            // as 2,147,483,647.
            int reported = (int)Math.Min(Math.Abs(amount), int.MaxValue);
            Analytics.LogEvent(new CurrencyFlowEvent(
                transaction.Category, transaction.Family, transaction.Item, movement.ToString(), uid, reported));
        }
    }
}
