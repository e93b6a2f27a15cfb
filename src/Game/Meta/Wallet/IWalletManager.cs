namespace Tilewind.Meta.Wallet;

/// <summary>Holds the player's money.</summary>
public partial interface IWalletManager
{
    IWalletBalance Balance { get; }
}
