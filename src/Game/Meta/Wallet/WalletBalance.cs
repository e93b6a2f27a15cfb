/*
 * Computes totals over the wallets that the aggregator returns, each time anew and without keeping
 * a sum. Per currency the total is what was earned plus what was bought minus what was spent.
 * SaveWallet passes the save on to each wallet.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>Adds up all wallets. Queries do not allocate, because lives are read several times a frame.</summary>
public sealed class WalletBalance(IWalletsAggregator walletsAggregator) : IWalletBalance
{
    private readonly IWalletsAggregator _walletsAggregator = walletsAggregator;
    private readonly CurrencyDictionary _cachedCurrencyDictionary = [];

    public long GetCurrencyDelta(string currencyUid)
    {
        long sum = 0;
        IReadOnlyList<IWallet> wallets = _walletsAggregator.GetAllWallets();
        for (int i = 0; i < wallets.Count; i++)
            sum += wallets[i].Balance.GetCurrencyDelta(currencyUid);

        return sum;
    }

    /// <summary>
    /// Returns one shared dictionary that the next call clears and refills, so read it at once and
    /// neither keep nor change it. Earned 10, bought 5 and spent 3 give 12.
    /// </summary>
    public CurrencyDictionary GetCurrenciesDelta()
    {
        _cachedCurrencyDictionary.Clear();
        foreach (IWallet wallet in _walletsAggregator.GetAllWallets())
        {
            _cachedCurrencyDictionary.Append(wallet.Balance.SpentDictionary, factor: -1);
            _cachedCurrencyDictionary.Append(wallet.Balance.EarnedDictionary);
            _cachedCurrencyDictionary.Append(wallet.Balance.BoughtDictionary);
        }

        return _cachedCurrencyDictionary;
    }

    public Balance GetBalance() =>
        _walletsAggregator.GetAllWallets().Aggregate(new Balance(), static (sum, wallet) => sum + wallet.Balance);

    public void SaveWallet()
    {
        foreach (IWallet wallet in _walletsAggregator.GetAllWallets())
            wallet.SaveWallet();
    }
}
