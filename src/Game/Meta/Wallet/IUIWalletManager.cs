using Tilewind.Meta.Wallet.Flights;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.Wallet;

/// <summary>Brings changes of the wallet to the counters when their screen is ready.</summary>
public interface IUIWalletManager
{
    /// <summary>Raised before currencies fly. The list is cleared afterwards, so listeners must copy what they keep.</summary>
    event Action<IReadOnlyCollection<(string CurrencyUid, int Amount)>> CurrenciesScheduledToVisualizeEvent;

    /// <summary>Raised when the flights start, with the amounts and the seconds until the first icon lands.</summary>
    event Action<CurrencyDictionary, float> CurrenciesVisualizationStartedEvent;

    event Action CurrenciesVisualizationEndedEvent;

    /// <summary>The controller at which counters register to be notified of landing icons.</summary>
    ICurrencyImpactController ImpactController { get; }

    CardsRewardAnimation CardsRewardAnimation { get; }

    /// <summary>Shows all changes with the tag at once, without flights.</summary>
    void TriggerTransactionsWithTag(string transactionTag);

    /// <summary>Sets the place from which the currency's icons start.</summary>
    void OverrideFlyingCurrencySourceTransform(string currencyUid, Transform? currencyFromTransform);

    /// <summary>Makes this object fly instead of an icon in the currency's next flight.</summary>
    void SetCurrencyInstance(string currencyUid, SceneObject? instance);

    void ResetCurrencyInstances();

    /// <summary>Flies all changes with the tag to their counters; the callback runs when all have landed.</summary>
    /// <param name="skippedCurrencies">These reach their counters at once. The set is emptied.</param>
    /// <param name="settingsOverride">Replaces the flight settings, and with them the path, of every currency.</param>
    void VisualizeAllTransactionsWithTag(
        string transactionTag,
        ISet<string>? skippedCurrencies = null,
        Action? animCallback = null,
        CurrencyFlightSettings? settingsOverride = null);

    /// <summary>Returns the balance that a counter shows now, without the changes that have not been shown yet.</summary>
    long GetDeltaFreeBalance(string currencyUid);
}
