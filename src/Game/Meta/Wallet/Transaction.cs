namespace Tilewind.Meta.Wallet;

/// <summary>One change of what the player owns, and how it is shown and reported.</summary>
public sealed partial class Transaction(Balance balance)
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

    /// <summary>The change waits under this name until a screen shows it.</summary>
    public string Tag { get; private set; } = "";

    /// <summary>Empty when the change is not reported.</summary>
    public string Category { get; private set; } = "";

    public string Family { get; private set; } = "";

    public string Item { get; private set; } = "";

    /// <summary>The id of the timed event to which a score belongs.</summary>
    public string ExtraData { get; private set; } = "";

    /// <summary>No modal opens while the change flies to its counters.</summary>
    public bool IsBlockingModalsDisplay { get; set; } = true;

    /// <summary>A tool of the developers made the change.</summary>
    public bool IsDebug { get; private set; }

    /// <summary>The sum of the amounts; nothing else is taken over.</summary>
    public static Transaction operator +(Transaction left, Transaction right) => new(left.Balance + right.Balance);

    /// <summary>The difference of the amounts; nothing else is taken over.</summary>
    public static Transaction operator -(Transaction left, Transaction right) => new(left.Balance - right.Balance);

    public CurrencyDictionary GetSpendCurrencies() => Balance.SpentDictionary;

    public CurrencyDictionary GetEarnedCurrencies() => Balance.EarnedDictionary;

    public CurrencyDictionary GetBoughtCurrencies() => Balance.BoughtDictionary;

    /// <summary>What the counters have to show of it.</summary>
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
}
