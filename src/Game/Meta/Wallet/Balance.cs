/*
 * Keeps three separate totals for each currency, from which the net change is worked out as earned
 * plus bought minus spent. Set methods overwrite and Add methods accumulate, while the operators
 * build new balances. GetInsufficient uses the net change to tell which spent currencies are not
 * covered.
 */
using System.Globalization;
using System.Text;

namespace Tilewind.Meta.Wallet;

/// <summary>The amounts spent, earned and bought of each currency.</summary>
public sealed class Balance
{
    /// <summary>
    /// Spending is held as a positive amount, and the sign is applied only when a delta is
    /// computed.
    /// </summary>
    public CurrencyDictionary SpentDictionary { get; set; } = [];

    /// <summary>The amounts that were received for free.</summary>
    public CurrencyDictionary EarnedDictionary { get; set; } = [];

    public CurrencyDictionary BoughtDictionary { get; set; } = [];

    /// <summary>
    /// The sums go into new dictionaries, so neither operand changes.
    /// </summary>
    public static Balance operator +(Balance left, Balance right) => new()
    {
        SpentDictionary = left.SpentDictionary + right.SpentDictionary,
        EarnedDictionary = left.EarnedDictionary + right.EarnedDictionary,
        BoughtDictionary = left.BoughtDictionary + right.BoughtDictionary,
    };

    /// <summary>
    /// A currency found only on the right appears in the result with its sign turned.
    /// </summary>
    public static Balance operator -(Balance left, Balance right) => new()
    {
        SpentDictionary = left.SpentDictionary - right.SpentDictionary,
        EarnedDictionary = left.EarnedDictionary - right.EarnedDictionary,
        BoughtDictionary = left.BoughtDictionary - right.BoughtDictionary,
    };

    /// <summary>Negates every amount.</summary>
    public static void Reverse(IDictionary<string, long> dictionary)
    {
        // The keys are copied first, because the loop writes to the dictionary while it walks
        // through them.
        foreach (string uid in dictionary.Keys.ToArray())
            dictionary[uid] = -dictionary[uid];
    }

    /// <summary>
    /// Empties the dictionaries in place, so whoever holds a reference to one sees it emptied too.
    /// </summary>
    public void Clear()
    {
        SpentDictionary.Clear();
        EarnedDictionary.Clear();
        BoughtDictionary.Clear();
    }

    public void SetCurrency(string name, long spent, long earned, long bought)
    {
        SetSpent(name, spent);
        SetEarned(name, earned);
        SetBought(name, bought);
    }

    public void SetSpent(string name, long amount) => SpentDictionary[name] = amount;

    public void SetEarned(string name, long amount) => EarnedDictionary[name] = amount;

    public void SetBought(string name, long amount) => BoughtDictionary[name] = amount;

    /// <summary>
    /// Replaces the whole dictionary with a copy, so currencies missing from the argument are
    /// dropped and later changes to the argument have no effect here.
    /// </summary>
    public void SetSpent(IReadOnlyDictionary<string, long> amounts) => SpentDictionary = new CurrencyDictionary(amounts);

    public void SetEarned(IReadOnlyDictionary<string, long> amounts) => EarnedDictionary = new CurrencyDictionary(amounts);

    public void SetBought(IReadOnlyDictionary<string, long> amounts) => BoughtDictionary = new CurrencyDictionary(amounts);

    /// <summary>
    /// Adds to the existing dictionary in place. Null counts as nothing to add.
    /// </summary>
    public void AddSpent(IReadOnlyDictionary<string, long>? amounts) => AppendToCurrencyDictionary(SpentDictionary, amounts);

    public void AddEarned(IReadOnlyDictionary<string, long>? amounts) => AppendToCurrencyDictionary(EarnedDictionary, amounts);

    public void AddBought(IReadOnlyDictionary<string, long>? amounts) => AppendToCurrencyDictionary(BoughtDictionary, amounts);

    /// <summary>
    /// A currency without an entry counts as 0.
    /// </summary>
    public long GetSpent(string uid) => SpentDictionary.GetValueOrDefault(uid);

    public long GetEarned(string uid) => EarnedDictionary.GetValueOrDefault(uid);

    public long GetBought(string uid) => BoughtDictionary.GetValueOrDefault(uid);

    /// <summary>
    /// With 50 earned, 20 bought and 90 spent, the delta is 50 + 20 - 90 = -20.
    /// </summary>
    public long GetCurrencyDelta(string uid) => GetEarned(uid) + GetBought(uid) - GetSpent(uid);

    public CurrencyDictionary GetCurrenciesDelta() => EarnedDictionary + BoughtDictionary - SpentDictionary;

    /// <summary>Returns the shortfall of the spent currencies, as negative amounts.</summary>
    public CurrencyDictionary GetInsufficient()
    {
        var missing = new CurrencyDictionary();
        // Only currencies with an entry for spending are examined. With 30 earned and 45 spent the
        // result holds -15, while a currency that is exactly covered is left out.
        foreach (string uid in SpentDictionary.Keys)
        {
            long delta = GetCurrencyDelta(uid);
            if (delta < 0)
                missing[uid] = delta;
        }

        return missing;
    }

    public override string ToString() => new StringBuilder()
        .Append(CultureInfo.InvariantCulture, $"\nSpent:\n{SpentDictionary}")
        .Append(CultureInfo.InvariantCulture, $"\nEarned:\n{EarnedDictionary}")
        .Append(CultureInfo.InvariantCulture, $"\nBought:\n{BoughtDictionary}")
        .ToString();

    private static void AppendToCurrencyDictionary(CurrencyDictionary dictionary, IReadOnlyDictionary<string, long>? amounts)
    {
        if (amounts is not null)
            dictionary.Append(amounts);
    }
}
