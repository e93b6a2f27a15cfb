namespace Tilewind.Meta.Wallet;

/// <summary>How much of each currency the player has.</summary>
public partial interface IWalletBalance
{
    /// <summary>Writes all amounts into the player's record, before that is saved.</summary>
    void SaveWallet();
}
