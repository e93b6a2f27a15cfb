/*
 * Fills a transaction through chained calls that write to its balance, its type, its report data
 * and its visual options. Spend, Earn and Buy set amounts and also mark the type, while the Append
 * methods touch only the amounts. A balance given to the constructor is shared, so these calls
 * change the caller's object too. ToDelta reads the tag, extra data and visual options when it is
 * called, so they have to be set before that.
 */
namespace Tilewind.Meta.Wallet;

// Calls that fill a transaction; each gives back the transaction itself.
public sealed partial class Transaction
{
    public Transaction Spend(string uid, long number)
    {
        // The flag is added to those already set, so a purchase made with Spend and then Earn
        // carries both. No call here removes a flag.
        TransactionType |= TransactionType.Spend;
        Balance.SetSpent(uid, number);
        return this;
    }

    public Transaction Spend(IReadOnlyDictionary<string, long> amounts)
    {
        TransactionType |= TransactionType.Spend;
        Balance.SetSpent(amounts);
        return this;
    }

    public Transaction Earn(string uid, long number)
    {
        TransactionType |= TransactionType.Earn;
        Balance.SetEarned(uid, number);
        return this;
    }

    /// <summary>Replaces everything that was earned so far.</summary>
    public Transaction Earn(IReadOnlyDictionary<string, long> amounts)
    {
        TransactionType |= TransactionType.Earn;
        Balance.SetEarned(amounts);
        return this;
    }

    /// <summary>Keeps what was earned of other currencies.</summary>
    public Transaction Earn(IReadOnlyDictionary<string, int> amounts)
    {
        // The flag is set even if the dictionary is empty.
        TransactionType |= TransactionType.Earn;
        foreach ((string uid, int amount) in amounts)
            Balance.SetEarned(uid, amount);

        return this;
    }

    public Transaction Buy(string uid, long number)
    {
        TransactionType |= TransactionType.Buy;
        Balance.SetBought(uid, number);
        return this;
    }

    public Transaction Buy(IReadOnlyDictionary<string, long> amounts)
    {
        TransactionType |= TransactionType.Buy;
        Balance.SetBought(amounts);
        return this;
    }

    /// <summary>Adds to what was earned, without a change of the kind.</summary>
    public Transaction AppendEarned(IReadOnlyDictionary<string, long>? amounts)
    {
        // A transaction filled only this way has no Earn flag, so call Earn as well if the type
        // matters.
        Balance.AddEarned(amounts);
        return this;
    }

    /// <summary>Adds to what was spent, without a change of the kind.</summary>
    public Transaction AppendSpent(IReadOnlyDictionary<string, long>? amounts)
    {
        Balance.AddSpent(amounts);
        return this;
    }

    /// <summary>Adds to what was bought, without a change of the kind.</summary>
    public Transaction AppendBought(IReadOnlyDictionary<string, long>? amounts)
    {
        Balance.AddBought(amounts);
        return this;
    }

    /// <summary>
    /// A transaction has one tag, so a second call replaces the first.
    /// </summary>
    public Transaction AddTag(string tag)
    {
        Tag = tag;
        return this;
    }

    public Transaction SetExtraData(string extraData)
    {
        ExtraData = extraData;
        return this;
    }

    /// <summary>
    /// Sets the three values together. A non-empty category is what makes the change count as
    /// reported.
    /// </summary>
    public Transaction SetAnalyticsData(string category, string family, string item)
    {
        (Category, Family, Item) = (category, family, item);
        return this;
    }

    public Transaction SetDebug(bool debug)
    {
        IsDebug = debug;
        return this;
    }

    public Transaction SetIsHidden(bool isHidden)
    {
        _visualOptions.IsHidden = isHidden;
        return this;
    }

    public Transaction SetIsShowFlyingIcons(bool allow)
    {
        _visualOptions.IsShowFlyingIcons = allow;
        return this;
    }

    public Transaction SetIsShowFloatingIcons(bool allow)
    {
        _visualOptions.IsShowFloatingIcons = allow;
        return this;
    }

    public Transaction SetIsShowWalletBarIncrement(bool allow)
    {
        _visualOptions.IsShowWalletBarIncrement = allow;
        return this;
    }

    /// <summary>
    /// Replaces all options at once, including those set by earlier calls such as SetIsHidden, so
    /// call it before the single setters.
    /// </summary>
    public Transaction SetVisualOptions(VisualOptionsContainer visualOptions)
    {
        _visualOptions = visualOptions;
        return this;
    }
}
