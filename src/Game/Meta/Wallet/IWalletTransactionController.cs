namespace Tilewind.Meta.Wallet;

/// <summary>The one place where a change of what the player owns takes effect.</summary>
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

    /// <summary>What is missing, as negative amounts.</summary>
    CurrencyDictionary GetInsufficientForTransaction(Transaction transaction);
}
