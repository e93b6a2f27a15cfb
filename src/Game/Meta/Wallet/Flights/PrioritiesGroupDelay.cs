namespace Tilewind.Meta.Wallet.Flights;

/// <summary>An extra pause, in seconds, before the first currency whose sort order is at or below a boundary.</summary>
public sealed record PrioritiesGroupDelay(int PrioritiesGroup, float Delay);
