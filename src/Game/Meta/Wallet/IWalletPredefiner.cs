namespace Tilewind.Meta.Wallet;

/// <summary>Which wallets there are and what belongs into them.</summary>
public interface IWalletPredefiner
{
    IReadOnlyDictionary<WalletType, IWallet> WalletByType { get; }

    IReadOnlyDictionary<string, WalletType> WalletTypeByCurrency { get; }
}
