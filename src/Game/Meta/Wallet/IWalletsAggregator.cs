namespace Tilewind.Meta.Wallet;

/// <summary>Finds wallets.</summary>
public interface IWalletsAggregator
{
    /// <summary>Returns the wallet of that type, which must exist.</summary>
    IWallet GetWalletByType(WalletType walletType);

    bool HashWallet(WalletType walletType);

    /// <summary>Returns the wallet that holds the currency, or null.</summary>
    IWallet? GetWalletByCurrency(string currencyName);

    /// <summary>Returns the type of the currency's wallet. The currency must belong to one.</summary>
    WalletType GetWalletTypeByCurrency(string currencyName);

    IReadOnlyList<IWallet> GetAllWallets();
}
