/*
 * Checks the wallets for negative currency amounts and sends a report about the first one found.
 * The constructor checks the loaded state, and WalletTransactionController calls AssessBalances
 * after each transaction it applies. Finding a negative amount changes no balance and stops no
 * transaction.
 */
using Tilewind.Backend.Rpc;

namespace Tilewind.Meta.Wallet;

/// <summary>Reports a negative balance to the server, once.</summary>
public sealed class WalletDoctor
{
    private readonly IWalletsAggregator _walletsAggregator;
    /// <summary>
    /// Lives as long as this instance, so a newly built WalletDoctor can report again.
    /// </summary>
    private bool _alreadyFoundThisSession;

    public WalletDoctor(IWalletsAggregator walletsAggregator)
    {
        _walletsAggregator = walletsAggregator;
        AssessBalances(transaction: null);
    }

    public void AssessBalances(Transaction? transaction)
    {
        foreach (WalletType type in Enum.GetValues<WalletType>())
        {
            if (_walletsAggregator.HashWallet(type))
                AssessWallet(_walletsAggregator.GetWalletByType(type), transaction);
        }
    }

    private void AssessWallet(IWallet wallet, Transaction? transaction)
    {
        if (_alreadyFoundThisSession)
            return;

        foreach (string uid in WalletCurrencies.CurrenciesUids)
        {
            long amount = wallet.Balance.GetCurrencyDelta(uid);
            // Zero is a valid balance; only -1 and below are reported.
            if (amount >= 0)
                continue;

            // Set before sending, and the send is not awaited, so later checks do not report again
            // whatever becomes of the call.
            _alreadyFoundThisSession = true;
            string report = $"For wallet {wallet.GetType().Name} currency {uid} has negative value {amount} "
                + $"Balance: {wallet.Balance}\n"
                + $"Caught while making transaction: {transaction?.ToString() ?? "initial wallet state"}\n"
                + $"StackTrace: {Environment.StackTrace}\n";
            RpcCommands.SendAsync<ClientIssueCommand>(report).Forget();
            return;
        }
    }
}
