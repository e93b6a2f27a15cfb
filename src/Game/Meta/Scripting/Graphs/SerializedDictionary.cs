namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>A dictionary that is copied with its template as two parallel lists.</summary>
[AuthoredRecord]
public sealed class SerializedDictionary<TKey, TValue>
    where TKey : notnull
{
    [Authored]
    private List<TKey> _keys = [];

    [Authored]
    private List<TValue> _values = [];

    private Dictionary<TKey, TValue>? _dictionary;

    /// <summary>The live entries. In a copy they are read from the lists when they are first asked for.</summary>
    public Dictionary<TKey, TValue> Dictionary => _dictionary ??= Load();

    /// <summary>Writes the live entries to the lists, so that later copies have them.</summary>
    public void Save() => (_keys, _values) = ([.. Dictionary.Keys], [.. Dictionary.Values]);

    private Dictionary<TKey, TValue> Load()
    {
        Dictionary<TKey, TValue> entries = [];
        for (int i = 0; i < _keys.Count; i++)
            entries.Add(_keys[i], _values[i]);
        return entries;
    }
}
