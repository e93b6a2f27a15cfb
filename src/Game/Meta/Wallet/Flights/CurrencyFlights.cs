namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The tuning of all currency flights, read from <c>content/settings/CurrencyFlights.json</c>.</summary>
public sealed class CurrencyFlights
{
    public float DurationMultiplier { get; init; } = 1;

    /// <summary>Warps the time of every flight before its translation curve is applied.</summary>
    public Curve TranslationTimeCurve { get; init; } = Curve.Straight;

    /// <summary>The kinds of flight by name.</summary>
    public Dictionary<string, CurrencyFlightSettings> Flights { get; init; } = [];

    public IReadOnlyList<CurrencyUidSettingsPair> SettingsList { get; init; } = [];

    /// <summary>The settings for currencies that are not in <see cref="SettingsList"/>.</summary>
    public CurrencyFlightSettings DefaultSetting { get; init; } = new();

    /// <summary>Priorities by currency uid. Higher ones fly first; a missing one is 0.</summary>
    public Dictionary<string, float> SortingPriorities { get; init; } = [];

    /// <summary>The delays, ordered from the highest boundary to the lowest.</summary>
    public IReadOnlyList<PrioritiesGroupDelay> PrioritiesGroupDelays { get; init; } = [];

    public IReadOnlyList<PathUidInstanceBasedFlightSettingsPair> InstanceBasedCurrencyFlightSettingsList { get; init; } = [];

    public InstanceBasedCurrencyFlightSettings DefaultInstanceBasedCurrencyFlightSettings { get; init; } = new();

    /// <summary>Returns how a currency flies and on which path. An override replaces the currency's own path too.</summary>
    /// <exception cref="InvalidDataException">The currency names a kind of flight that does not exist.</exception>
    public (CurrencyFlightSettings Settings, string PathUid) GetFlight(
        string currencyUid, CurrencyFlightSettings? settingsOverride)
    {
        CurrencyUidSettingsPair? pair = SettingsList.LastOrDefault(entry => entry.CurrencyUid == currencyUid);
        CurrencyFlightSettings? own = null;
        if (pair is not null && !Flights.TryGetValue(pair.Settings, out own))
            throw new InvalidDataException($"{nameof(CurrencyFlights)}: {currencyUid} names no flight: '{pair.Settings}'");

        CurrencyFlightSettings settings = settingsOverride ?? own ?? DefaultSetting;
        return (settings, settings == own && pair is { PathUidOverride: { Length: > 0 } path } ? path : settings.PathUid);
    }

    public InstanceBasedCurrencyFlightSettings GetInstanceFlight(string pathUid) =>
        InstanceBasedCurrencyFlightSettingsList.LastOrDefault(entry => entry.PathUid == pathUid)?.Settings
        ?? DefaultInstanceBasedCurrencyFlightSettings;

    public int GetPriority(string currencyUid) => (int)MathF.Round(SortingPriorities.GetValueOrDefault(currencyUid));

    /// <summary>Returns the pause before a currency that follows one of a higher sort order.</summary>
    public float GetGroupDelay(int order, float previousOrder)
    {
        foreach ((int boundary, float delay) in PrioritiesGroupDelays)
        {
            if (boundary < order)
                return 0;

            if (boundary < previousOrder)
                return delay;
        }

        return 0;
    }
}
