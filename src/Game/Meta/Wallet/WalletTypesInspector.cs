/*
 * Divides a balance into one part per wallet, and tests currencies for a wallet type, asking the
 * aggregator about each uid. Amounts whose currency has no wallet go into a separate rest.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>Splits changes by the wallets that they concern.</summary>
public sealed class WalletTypesInspector(IWalletsAggregator walletsAggregator) : IWalletTypesInspector
{
    private readonly IWalletsAggregator _walletsAggregator = walletsAggregator;

    public IReadOnlyDictionary<IWallet, Balance> SplitBalanceByWallets(Balance balance, out Balance? notForWalletBalance)
    {
        // Each wallet gets a part up front, so one that nothing concerns still appears, with an
        // empty balance.
        Dictionary<IWallet, Balance> parts = _walletsAggregator.GetAllWallets()
            .ToDictionary(static wallet => wallet, static _ => new Balance());
        // A local function can't capture an out parameter, so the rest is gathered here and handed
        // over after the loops.
        Balance? rest = null;

        foreach ((string uid, long amount) in balance.SpentDictionary)
            PartFor(uid).SetSpent(uid, amount);

        foreach ((string uid, long amount) in balance.EarnedDictionary)
            PartFor(uid).SetEarned(uid, amount);

        foreach ((string uid, long amount) in balance.BoughtDictionary)
            PartFor(uid).SetBought(uid, amount);

        notForWalletBalance = rest;
        return parts;

        // The rest is created at the first uid without a wallet, and stays null if there is none.
        Balance PartFor(string uid) =>
            _walletsAggregator.GetWalletByCurrency(uid) is { } wallet ? parts[wallet] : rest ??= new Balance();
    }

    public bool ContainsType(CurrencyDictionary currencyDictionary, WalletType walletType)
    {
        foreach (string uid in currencyDictionary.Keys)
        {
            if (_walletsAggregator.GetWalletTypeByCurrency(uid) == walletType)
                return true;
        }

        return false;
    }
}
