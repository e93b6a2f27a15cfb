/*
 * Answers lookups from two maps that are taken from the predefiner once, at construction. A
 * currency leads to a type and the type to its wallet, so a type named in the currency map must
 * also have a wallet.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>Looks wallets up among those that were made at the start.</summary>
public sealed class WalletsAggregator(IWalletPredefiner walletPredefiner) : IWalletsAggregator
{
    private readonly IReadOnlyDictionary<WalletType, IWallet> _walletByType = walletPredefiner.WalletByType;
    private readonly IReadOnlyDictionary<string, WalletType> _walletTypeByCurrency = walletPredefiner.WalletTypeByCurrency;
    private readonly List<IWallet> _allWallets = [.. walletPredefiner.WalletByType.Values];

    public IWallet GetWalletByType(WalletType walletType) => _walletByType[walletType];

    public bool HashWallet(WalletType walletType) => _walletByType.ContainsKey(walletType);

    public IWallet? GetWalletByCurrency(string currencyName) =>
        _walletTypeByCurrency.TryGetValue(currencyName, out WalletType type) ? _walletByType[type] : null;

    /// <summary>
    /// Throws for a currency without a type, where GetWalletByCurrency returns null.
    /// </summary>
    public WalletType GetWalletTypeByCurrency(string currencyName) => _walletTypeByCurrency[currencyName];

    public IReadOnlyList<IWallet> GetAllWallets() => _allWallets;
}
