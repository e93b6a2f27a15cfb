/*
 * Carries the currency amounts of a transaction together with the flags that say how to show them.
 * TransactionsDeltaPool keeps one per visible transaction and folds several into one by calling
 * AddOther on an empty delta. UIWalletManager reads the merged flags and amounts to choose between
 * flights and instant counter updates.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>The part of one or more transactions that the counters have yet to show.</summary>
public sealed class TransactionDelta
{
    public TransactionDelta()
    {
    }

    public TransactionDelta(string? tag) => Tag = tag;

    public string? Tag { get; set; }

    public bool IsHidden { get; set; }

    public bool IsShowFloatingIcons { get; set; }

    public bool IsShowFlyingIcons { get; set; }

    public bool IsShowWalletBarIncrement { get; set; }

    public bool IsBlockingModalsDisplayDuringFlyAnimation { get; set; }

    public string? GameEventUid { get; set; }

    public CurrencyDictionary? CurrenciesDelta { get; set; } = [];

    /// <summary>Merges another delta into this one. Only a gain blocks modals.</summary>
    public void AddOther(TransactionDelta other)
    {
        // The last merged delta decides the tag and IsHidden, while the three IsShow flags stay on
        // once set.
        Tag = other.Tag;
        IsHidden = other.IsHidden;
        IsShowFloatingIcons |= other.IsShowFloatingIcons;
        IsShowFlyingIcons |= other.IsShowFlyingIcons;
        IsShowWalletBarIncrement |= other.IsShowWalletBarIncrement;
        IsBlockingModalsDisplayDuringFlyAnimation |= other.IsBlockingModalsDisplayDuringFlyAnimation;
        if (!string.IsNullOrEmpty(other.GameEventUid))
            GameEventUid = other.GameEventUid;

        if (other.CurrenciesDelta is null)
            return;

        CurrenciesDelta ??= [];
        CurrenciesDelta.Append(other.CurrenciesDelta);
        // The test runs on the merged amounts, so a total that only spends clears the flag that
        // was just combined.
        IsBlockingModalsDisplayDuringFlyAnimation &= CurrenciesDelta.ContainsIncome();
    }

    public override string ToString() => $"Tag= {Tag} ; Currencies = {CurrenciesDelta}";
}
