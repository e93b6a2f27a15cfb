namespace Tilewind.Meta.Wallet;

/// <summary>The one place where a change of what the player owns takes effect.</summary>
public interface IWalletTransactionController
{
    /// <summary>Applies it, also when the player has too little.</summary>
    void MakeTransaction(Transaction transaction);

    /// <summary>Only lets the change be shown.</summary>
    void MakeOnlyVisualTransaction(Transaction transaction);

    /// <summary>Whether the wallets cover what is spent. What they don't hold is never covered.</summary>
    bool CanMakeTransaction(Transaction transaction);

    /// <summary>Applies it if the wallets cover what is spent, and tells whether they did.</summary>
    bool TryToMakeTransaction(Transaction transaction);

    /// <summary>What is missing, as negative amounts.</summary>
    CurrencyDictionary GetInsufficientForTransaction(Transaction transaction);
}
