/*
 * Copies saved resources into a balance when constructed, and writes the balance's totals back
 * into the same saved objects on SaveWallet; until then the save keeps its old numbers.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Wallet;

/// <summary>Resources; what is exchanged for them counts as bought.</summary>
public sealed class ResourceWallet : IWallet
{
    private readonly Dictionary<string, PBWalletResource?> _resources;

    public ResourceWallet(Dictionary<string, PBWalletResource?> resources)
    {
        _resources = resources;
        foreach ((string uid, PBWalletResource? saved) in resources)
        {
            // A resource without a saved record is left out of the balance.
            if (saved is not null)
                Balance.SetCurrency(uid, saved.Spent, saved.Earned, saved.Exchanged);
        }
    }

    public Balance Balance { get; set; } = new();

    public void SaveWallet()
    {
        // Each currency in the balance needs a non-null record here, as no record is created while
        // saving.
        foreach ((string uid, long amount) in Balance.SpentDictionary)
            _resources[uid]!.Spent = amount;

        foreach ((string uid, long amount) in Balance.EarnedDictionary)
            _resources[uid]!.Earned = amount;

        foreach ((string uid, long amount) in Balance.BoughtDictionary)
            _resources[uid]!.Exchanged = amount;
    }
}
