namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The currencies that one call to the wallet display flies, from the call until they have landed.</summary>
internal sealed class WalletShowing(TransactionDelta delta, Action? callback, CurrencyFlightSettings? settingsOverride)
{
    /// <summary>In the order of the delta.</summary>
    public List<(string CurrencyUid, int Amount)> Currencies { get; } = [];

    /// <summary>The currencies whose flight has started, so that the counters may show them.</summary>
    public HashSet<string> AlreadyVisualized { get; } = [];

    public Action? Callback => callback;

    public CurrencyFlightSettings? SettingsOverride => settingsOverride;

    public bool ShowsWalletBarIncrement => delta.IsShowWalletBarIncrement;

    public bool BlocksModals => !delta.IsHidden && delta.IsBlockingModalsDisplayDuringFlyAnimation;

    /// <summary>The reward flow was interrupted while this showing waited, so it lands as soon as it starts.</summary>
    public bool IsInterrupted { get; set; }

    /// <summary>Returns the amount of a currency that the counters must not show yet.</summary>
    public int GetHeldBack(string currencyUid) =>
        AlreadyVisualized.Contains(currencyUid) ? 0 : Currencies.Find(entry => entry.CurrencyUid == currencyUid).Amount;
}
