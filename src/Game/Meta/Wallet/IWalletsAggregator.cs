namespace Tilewind.Meta.Wallet;

/// <summary>Finds wallets.</summary>
public interface IWalletsAggregator
{
    /// <summary>The type must have a wallet.</summary>
    IWallet GetWalletByType(WalletType walletType);

    bool HashWallet(WalletType walletType);

    /// <summary>Null for what no wallet holds.</summary>
    IWallet? GetWalletByCurrency(string currencyName);

    /// <summary>The currency must belong to a wallet.</summary>
    WalletType GetWalletTypeByCurrency(string currencyName);

    IReadOnlyList<IWallet> GetAllWallets();
}
