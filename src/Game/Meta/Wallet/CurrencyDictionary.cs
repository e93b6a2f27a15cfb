/*
 * Adds arithmetic to a dictionary of amounts. Both operators go through Combine, which copies the
 * left side and lets Append add the right side with a factor of 1 or -1, so the operands stay
 * unchanged.
 */
using System.Globalization;
using System.Text;

namespace Tilewind.Meta.Wallet;

/// <summary>Amounts by currency, in insertion order.</summary>
public sealed class CurrencyDictionary : Dictionary<string, long>
{
    public CurrencyDictionary()
    {
    }

    /// <summary>
    /// Copies the entries, so the new dictionary is independent of the source.
    /// </summary>
    public CurrencyDictionary(IReadOnlyDictionary<string, long> source)
    {
        foreach ((string uid, long amount) in source)
            Add(uid, amount);
    }

    public static CurrencyDictionary operator +(CurrencyDictionary left, CurrencyDictionary right) => Combine(left, right, 1);

    public static CurrencyDictionary operator -(CurrencyDictionary left, CurrencyDictionary right) => Combine(left, right, -1);

    /// <summary>
    /// One positive amount is enough, even beside negative ones: -3 and 2 give true. An empty
    /// dictionary gives false.
    /// </summary>
    public bool ContainsIncome()
    {
        foreach (long amount in Values)
        {
            if (amount >= 1)
                return true;
        }

        return false;
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach ((string uid, long amount) in this)
            text.Append(CultureInfo.InvariantCulture, $"{uid}:{amount} ");

        return text.ToString();
    }

    /// <summary>Adds to what there is of each currency.</summary>
    internal void Append(IReadOnlyDictionary<string, long> amounts, int factor = 1)
    {
        // A missing currency starts at 0. Subtracting a:2 and b:3 from a:5 therefore gives a:3 and
        // b:-3.
        foreach ((string uid, long amount) in amounts)
            this[uid] = this.GetValueOrDefault(uid) + (factor * amount);
    }

    private static CurrencyDictionary Combine(CurrencyDictionary left, CurrencyDictionary right, int factor)
    {
        var result = new CurrencyDictionary(left);
        result.Append(right, factor);
        return result;
    }
}
