namespace Tilewind.Services.Analytics.Clients;

/// <summary>Keeps in memory what one service was given, for tests and debugging. It may be used from any thread.</summary>
/// <remarks>Values that name a person or prove an identity are replaced by <see cref="Withheld"/>.</remarks>
public sealed class AnalyticsJournal
{
    public const int Capacity = 200;
    public const string Withheld = "***";

    private static readonly string[] s_privateKeys =
        [AnalyticUserProperties.Email, CustomEventParameters.AppleId, CustomEventParameters.GoogleId];

    private readonly Lock _lock = new();
    private readonly Queue<JournalEntry> _entries = new();
    private readonly OrderedDictionary<string, object?> _userProperties = [];

    /// <summary>The last <see cref="Capacity"/> entries, the oldest first.</summary>
    public IReadOnlyList<JournalEntry> Entries
    {
        get
        {
            lock (_lock)
                return [.. _entries];
        }
    }

    /// <summary>The latest value of each user property, in the order in which they were first set.</summary>
    public IReadOnlyDictionary<string, object?> UserProperties
    {
        get
        {
            lock (_lock)
                return new OrderedDictionary<string, object?>(_userProperties);
        }
    }

    public string? UserId { get; set; }

    /// <summary>Returns the entries of one name.</summary>
    public IReadOnlyList<JournalEntry> Named(string name) => [.. Entries.Where(entry => entry.Name == name)];

    /// <summary>Adds an entry. The dictionary is kept, so the caller must not change it afterwards.</summary>
    public void Add(string name, IReadOnlyDictionary<string, object?> values)
    {
        if (Array.Exists(s_privateKeys, values.ContainsKey))
            values = values.ToDictionary(static pair => pair.Key, static pair => Redact(pair.Key, pair.Value));

        lock (_lock)
        {
            if (_entries.Count == Capacity)
                _entries.Dequeue();

            _entries.Enqueue(new JournalEntry(name, values));
        }
    }

    public void SetUserProperty(string name, object? value)
    {
        lock (_lock)
            _userProperties[name] = Redact(name, value);
    }

    private static object? Redact(string key, object? value) =>
        value is string { Length: > 0 } && s_privateKeys.Contains(key) ? Withheld : value;
}
