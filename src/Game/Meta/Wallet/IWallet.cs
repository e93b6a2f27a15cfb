namespace Tilewind.Meta.Wallet;

/// <summary>Running totals that are loaded from the save and written back to it.</summary>
public interface IWallet
{
    Balance Balance { get; set; }

    void SaveWallet();
}
