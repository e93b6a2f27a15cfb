namespace Tilewind.Meta.Wallet;

/// <summary>The amounts stand in the player's record and are changed there.</summary>
public sealed partial class WalletManager : IWalletManager, IWalletBalance
{
    public IWalletBalance Balance => this;

    public void SaveWallet()
    {
        // Nothing is kept beside the record.
    }
}
