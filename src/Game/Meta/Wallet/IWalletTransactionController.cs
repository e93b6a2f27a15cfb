namespace Tilewind.Meta.Wallet;

/// <summary>Applies transactions. Every change to what the player owns goes through it.</summary>
public interface IWalletTransactionController
{
    /// <summary>Applies a transaction, even if the player cannot afford it.</summary>
    void MakeTransaction(Transaction transaction);

    /// <summary>Shows a transaction without changing any balance.</summary>
    void MakeOnlyVisualTransaction(Transaction transaction);

    /// <summary>Whether the wallets cover what is spent. Items outside the wallets never count as covered.</summary>
    bool CanMakeTransaction(Transaction transaction);

    /// <summary>Applies a transaction if the wallets cover what is spent. Returns whether they did.</summary>
    bool TryToMakeTransaction(Transaction transaction);

    /// <summary>Returns the shortfall for a transaction, as negative amounts.</summary>
    CurrencyDictionary GetInsufficientForTransaction(Transaction transaction);
}
