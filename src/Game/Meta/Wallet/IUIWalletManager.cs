using Tilewind.Meta.Wallet.Flights;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.Wallet;

/// <summary>Brings changes of the wallet to the counters when their screen is ready.</summary>
public interface IUIWalletManager
{
    /// <summary>These currencies are about to fly. The list is emptied afterwards, so listeners copy what they keep.</summary>
    event Action<IReadOnlyCollection<(string CurrencyUid, int Amount)>> CurrenciesScheduledToVisualizeEvent;

    /// <summary>The counters may grow by these amounts; the first icon lands after the time in seconds.</summary>
    event Action<CurrencyDictionary, float> CurrenciesVisualizationStartedEvent;

    event Action CurrenciesVisualizationEndedEvent;

    /// <summary>Where counters register to hear of the icons that land on them.</summary>
    ICurrencyImpactController ImpactController { get; }

    CardsRewardAnimation CardsRewardAnimation { get; }

    /// <summary>Shows all changes with the tag at once, without flights.</summary>
    void TriggerTransactionsWithTag(string transactionTag);

    /// <summary>Icons of the currency start at this place.</summary>
    void OverrideFlyingCurrencySourceTransform(string currencyUid, Transform? currencyFromTransform);

    /// <summary>The object flies itself instead of an icon the next time.</summary>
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

    /// <summary>What a counter shows now: changes that still wait don't count.</summary>
    long GetDeltaFreeBalance(string currencyUid);
}
