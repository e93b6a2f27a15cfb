namespace Tilewind.Meta.Wallet;

/// <summary>The kinds of wallet. Only currencies have one; resources are items of the inventory.</summary>
public enum WalletType
{
    CurrencyWallet = 0,
    ResourcesWallet = 1,
    LocalResourcesWallet = 2,
}
