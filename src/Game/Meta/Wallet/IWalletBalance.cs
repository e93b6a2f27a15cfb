namespace Tilewind.Meta.Wallet;

/// <summary>How much of each currency the player has.</summary>
public interface IWalletBalance
{
    /// <summary>Returns the player's balance of a currency, or 0 if no wallet holds it.</summary>
    long GetCurrencyDelta(string currencyUid);

    /// <summary>Returns the balance of each currency. The next call refills the same dictionary.</summary>
    CurrencyDictionary GetCurrenciesDelta();

    /// <summary>The totals of all wallets.</summary>
    Balance GetBalance();

    /// <summary>Writes all totals into the player's record, before that is saved.</summary>
    void SaveWallet();
}
