namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The flight settings of one currency.</summary>
/// <param name="Settings">A key of <see cref="CurrencyFlights.Flights"/>.</param>
/// <param name="PathUidOverride">Replaces the path of the settings, if it is not empty.</param>
public sealed record CurrencyUidSettingsPair(string CurrencyUid, string Settings, string? PathUidOverride = null);
