namespace Tilewind.Backend.Records.Account;

/// <summary>An amount to add to a currency, or to reset it to.</summary>
public readonly record struct BCDebugCurrencyInfo(string Uid, long Amount, bool Reset);
