/*
 * Builds the single currency wallet on top of the saved record and maps each wallet currency to
 * it. WalletsAggregator receives the result from WalletManager.Init.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Wallet;

/// <summary>Makes the wallets of a saved game.</summary>
public sealed class WalletPredefiner : IWalletPredefiner
{
    private readonly Dictionary<WalletType, IWallet> _walletByType;
    private readonly Dictionary<string, WalletType> _walletTypeByCurrency;

    public WalletPredefiner(PBWallet wallet)
    {
        // A missing map is created and stored in the message itself, so the records added below
        // become part of the save.
        Dictionary<string, PBWalletCurrency?> saved = wallet.WalletCurrency ??= [];
        _walletTypeByCurrency = WalletCurrencies.CurrenciesUids.ToDictionary(
            static uid => uid,
            static _ => WalletType.CurrencyWallet);
        _walletByType = new() { [WalletType.CurrencyWallet] = new CurrencyWallet(saved) };

        // Saving finds a record for whatever the wallet may hold.
        foreach (string uid in _walletTypeByCurrency.Keys)
        {
            // Covers a key that is absent as well as one whose value is null.
            if (saved.GetValueOrDefault(uid) is null)
                saved[uid] = new PBWalletCurrency();
        }
    }

    public IReadOnlyDictionary<WalletType, IWallet> WalletByType => _walletByType;

    public IReadOnlyDictionary<string, WalletType> WalletTypeByCurrency => _walletTypeByCurrency;
}
