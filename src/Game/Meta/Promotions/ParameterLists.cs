namespace Tilewind.Meta.Promotions;

/// <summary>Turns the lists of keys and values in rows and templates into dictionaries.</summary>
internal static class ParameterLists
{
    /// <summary>A later entry replaces an earlier one with the same key.</summary>
    public static Dictionary<string, TValue> ToLastWins<TEntry, TValue>(
        this IEnumerable<TEntry> entries, Func<TEntry, (string Key, TValue Value)> read)
    {
        Dictionary<string, TValue> values = [];
        foreach ((string key, TValue value) in entries.Select(read))
            values[key] = value;

        return values;
    }
}
