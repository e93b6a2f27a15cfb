namespace Tilewind.Ui.Currencies;

/// <summary>A change of one currency, and the balance after it.</summary>
public readonly record struct CurrencyTuple(string CurrencyUid, long DeltaValue, long FinalValue);
