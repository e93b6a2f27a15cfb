namespace Tilewind.Meta.Wallet;

/// <summary>Running totals that come from the save and go back there.</summary>
public interface IWallet
{
    Balance Balance { get; set; }

    void SaveWallet();
}
