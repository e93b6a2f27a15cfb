namespace Tilewind.Meta.Wallet;

/// <summary>Defines the wallets and their currencies.</summary>
public interface IWalletPredefiner
{
    IReadOnlyDictionary<WalletType, IWallet> WalletByType { get; }

    IReadOnlyDictionary<string, WalletType> WalletTypeByCurrency { get; }
}
