/*
 * Bridges the saved currency records and a Balance. The constructor reads the records into the
 * Balance, and changes made there reach the records only when SaveWallet is called.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Wallet;

/// <summary>Coins and lives.</summary>
public sealed class CurrencyWallet : IWallet
{
    /// <summary>
    /// The caller's own dictionary, not a copy, so saving writes into the caller's records.
    /// </summary>
    private readonly Dictionary<string, PBWalletCurrency?> _currencies;

    public CurrencyWallet(Dictionary<string, PBWalletCurrency?> currencies)
    {
        _currencies = currencies;
        foreach ((string uid, PBWalletCurrency? saved) in currencies)
        {
            // A null record leaves its currency without entries, which the Balance reads as 0.
            if (saved is not null)
                Balance.SetCurrency(uid, saved.Spent, saved.Earned, saved.Bought);
        }
    }

    public Balance Balance { get; set; } = new();

    /// <summary>
    /// Fills existing records and creates none, so each currency in the Balance needs a record that
    /// is not null.
    /// </summary>
    public void SaveWallet()
    {
        foreach ((string uid, long amount) in Balance.SpentDictionary)
            _currencies[uid]!.Spent = amount;

        foreach ((string uid, long amount) in Balance.EarnedDictionary)
            _currencies[uid]!.Earned = amount;

        foreach ((string uid, long amount) in Balance.BoughtDictionary)
            _currencies[uid]!.Bought = amount;
    }
}
