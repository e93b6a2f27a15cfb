namespace Tilewind.Backend.Records.Account;

/// <summary>The input of "/debug/SetCurrency".</summary>
public readonly record struct BCDebugSetCurrencyData(IReadOnlyList<BCDebugCurrencyInfo> currencies);
