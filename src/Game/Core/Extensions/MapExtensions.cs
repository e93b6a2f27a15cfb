using System.Collections;
using System.Collections.Specialized;

namespace Tilewind.Core.Extensions;

/// <summary>Calls an action with every item; what it returns is dropped.</summary>
public static class MapExtensions
{
    public static void Map<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (T item in source)
            action(item);
    }

    public static void Map<T, TResult>(this IEnumerable<T> source, Func<T, TResult> action)
    {
        foreach (T item in source)
            action(item);
    }

    public static void Map<TKey, TValue>(this IDictionary<TKey, TValue> source, Action<TKey, TValue> action)
    {
        foreach ((TKey key, TValue value) in source)
            action(key, value);
    }

    /// <summary>Calls the action for each entry in insertion order. Entries of other types raise an invalid-cast error.</summary>
    public static void Map<TKey, TValue>(this IOrderedDictionary source, Action<TKey, TValue?> action)
    {
        foreach (DictionaryEntry entry in source)
            action((TKey)entry.Key, (TValue?)entry.Value);
    }

    public static void Map<TKey, TValue, TResult>(this IDictionary<TKey, TValue> source, Func<TKey, TValue, TResult> action)
    {
        foreach ((TKey key, TValue value) in source)
            action(key, value);
    }
}
