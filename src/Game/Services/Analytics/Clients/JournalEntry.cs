namespace Tilewind.Services.Analytics.Clients;

/// <summary>An event, purchase or span that a service was given.</summary>
public sealed record JournalEntry(string Name, IReadOnlyDictionary<string, object?> Values);
