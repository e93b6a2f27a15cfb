namespace Tilewind.Meta.GameEvents;

/// <summary>The analytics labels of the transaction that pays an event's reward.</summary>
public readonly record struct GameEventCurrencyFlowData(string? Category, string? Family, string? Item);
