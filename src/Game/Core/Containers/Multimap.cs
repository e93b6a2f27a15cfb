namespace Tilewind.Core.Containers;

/// <summary>An ordered list of values under each key.</summary>
public sealed class Multimap<KT, VT>
    where KT : notnull
{
    private readonly Dictionary<KT, List<VT>> _map = [];

    /// <summary>Every key, also those whose list has become empty.</summary>
    public IEnumerable<KT> Keys => _map.Keys;

    public int Count => _map.Count;

    public int ValuesCount => _map.Values.Sum(values => values.Count);

    /// <summary>All values, key after key; a live view.</summary>
    public IEnumerable<VT> AllValues => _map.Values.SelectMany(values => values);

    public int GetCountFor(KT key) => _map.TryGetValue(key, out List<VT>? values) ? values.Count : 0;

    /// <summary>The key's own list, in which later changes show, or null for an absent key.</summary>
    public IReadOnlyList<VT>? GetValues(KT key) => _map.GetValueOrDefault(key);

    public void Add(KT key, VT value)
    {
        if (!_map.TryGetValue(key, out List<VT>? values))
        {
            values = [];
            _map.Add(key, values);
        }

        values.Add(value);
    }

    public void ReplaceFirst(KT key, VT value, Predicate<VT> predicate)
    {
        if (!_map.TryGetValue(key, out List<VT>? values))
            return;

        int index = values.FindIndex(predicate);
        if (index >= 0)
            values[index] = value;
    }

    public void Sort(KT key, Comparison<VT> comparison)
    {
        if (_map.TryGetValue(key, out List<VT>? values))
            values.Sort(comparison);
    }

    /// <summary>Removes values by position; the key stays, even with an empty list.</summary>
    public void RemoveRange(KT key, int startIndex, int count)
    {
        if (_map.TryGetValue(key, out List<VT>? values))
            values.RemoveRange(startIndex, count);
    }

    /// <summary>Removes the first such value, and the key when its list is then empty.</summary>
    public void Remove(KT key, VT value)
    {
        if (!_map.TryGetValue(key, out List<VT>? values))
            return;

        values.Remove(value);
        if (values.Count == 0)
            _map.Remove(key);
    }

    public void Remove(KT key) => _map.Remove(key);

    /// <summary>Removes every such value under every key, and all keys whose list is then empty.</summary>
    public void RemoveFromEverywhere(VT value)
    {
        foreach ((KT key, List<VT> values) in _map.ToArray())
        {
            values.RemoveAll(other => EqualityComparer<VT>.Default.Equals(other, value));
            if (values.Count == 0)
                _map.Remove(key);
        }
    }

    public bool ContainsKey(KT key) => _map.ContainsKey(key);

    public bool ContainsValue(VT value) => _map.Values.Any(values => values.Contains(value));

    public void Clear() => _map.Clear();

    /// <summary>Empties every list and keeps the keys.</summary>
    public void ClearLists()
    {
        foreach (List<VT> values in _map.Values)
            values.Clear();
    }
}
