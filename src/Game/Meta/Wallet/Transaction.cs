namespace Tilewind.Meta.Wallet;

/// <summary>One change of what the player owns, and how it is shown and reported.</summary>
public sealed class Transaction(Balance balance)
{
    private VisualOptionsContainer _visualOptions = new(
        isShowFloatingIcons: false,
        isShowFlyingIcons: true,
        isShowWalletBarIncrement: true);

    public Transaction()
        : this(new Balance())
    {
    }

    /// <summary>The amounts. A balance given to the constructor is shared, not copied.</summary>
    public Balance Balance { get; } = balance;

    public TransactionType TransactionType { get; private set; }

    /// <summary>The tag under which the change is queued until a screen shows it.</summary>
    public string Tag { get; private set; } = "";

    /// <summary>The analytics category; empty if the change is not reported.</summary>
    public string Category { get; private set; } = "";

    public string Family { get; private set; } = "";

    public string Item { get; private set; } = "";

    /// <summary>The id of the timed event to which a score belongs.</summary>
    public string ExtraData { get; private set; } = "";

    /// <summary>Whether modals are held back while the change flies to its counters.</summary>
    public bool IsBlockingModalsDisplay { get; set; } = true;

    /// <summary>Whether a developer tool made the change.</summary>
    public bool IsDebug { get; private set; }

    /// <summary>Adds the amounts. No other property is copied.</summary>
    public static Transaction operator +(Transaction left, Transaction right) => new(left.Balance + right.Balance);

    /// <summary>Subtracts the amounts. No other property is copied.</summary>
    public static Transaction operator -(Transaction left, Transaction right) => new(left.Balance - right.Balance);

    public CurrencyDictionary GetSpendCurrencies() => Balance.SpentDictionary;

    public CurrencyDictionary GetEarnedCurrencies() => Balance.EarnedDictionary;

    public CurrencyDictionary GetBoughtCurrencies() => Balance.BoughtDictionary;

    /// <summary>Returns the change that the counters have to show.</summary>
    public TransactionDelta ToDelta() => new(Tag)
    {
        CurrenciesDelta = Balance.GetCurrenciesDelta(),
        GameEventUid = ExtraData,
        IsHidden = _visualOptions.IsHidden,
        IsShowFloatingIcons = _visualOptions.IsShowFloatingIcons,
        IsShowFlyingIcons = _visualOptions.IsShowFlyingIcons,
        IsShowWalletBarIncrement = _visualOptions.IsShowWalletBarIncrement,
        IsBlockingModalsDisplayDuringFlyAnimation = IsBlockingModalsDisplay,
    };

    public void Clear() => Balance.Clear();

    public override string ToString() =>
        $"TransactionType: {TransactionType} Tag: {Tag} Category: {Category} Family: {Family} "
        + $"Item: {Item} ExtraData: {ExtraData} IsBlockingModalsDisplay:{IsBlockingModalsDisplay} Balance: {Balance}";

    public Transaction Spend(string uid, long number)
    {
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

    /// <summary>Sets the earned amounts of these currencies, and keeps those of others.</summary>
    public Transaction Earn(IReadOnlyDictionary<string, int> amounts)
    {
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

    /// <summary>Adds to the earned amounts without changing the transaction's type.</summary>
    public Transaction AppendEarned(IReadOnlyDictionary<string, long>? amounts)
    {
        Balance.AddEarned(amounts);
        return this;
    }

    /// <summary>Adds to the spent amounts without changing the transaction's type.</summary>
    public Transaction AppendSpent(IReadOnlyDictionary<string, long>? amounts)
    {
        Balance.AddSpent(amounts);
        return this;
    }

    /// <summary>Adds to the bought amounts without changing the transaction's type.</summary>
    public Transaction AppendBought(IReadOnlyDictionary<string, long>? amounts)
    {
        Balance.AddBought(amounts);
        return this;
    }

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

    public Transaction SetVisualOptions(VisualOptionsContainer visualOptions)
    {
        _visualOptions = visualOptions;
        return this;
    }
}
