using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Look-ups that never fail, counters, and comparison of whole dictionaries.</summary>
public static class DictionaryExtensions
{
    /// <summary>The value under the key; the default value when dictionary, key or entry is missing.</summary>
    public static TValue? GetSafe<TKey, TValue>(this IDictionary<TKey, TValue>? dictionary, TKey? key) =>
        dictionary is not null && key is not null && dictionary.TryGetValue(key, out TValue? value) ? value : default;

    public static TValue? GetSafe<TValue>(this IDictionary dictionary, object key) =>
        dictionary.Contains(key) ? (TValue?)dictionary[key] : default;

    /// <summary>The value under the key; else calls back and gives the default.</summary>
    public static TValue? Get<TKey, TValue>(
        this IDictionary<TKey, TValue>? dic,
        TKey? key,
        TValue? defaultValue = default,
        Action? defaultValueCallback = null)
    {
        if (dic is not null && key is not null && dic.TryGetValue(key, out TValue? value))
            return value;

        defaultValueCallback?.Invoke();
        return defaultValue;
    }

    /// <summary>The object under the key, or a new one that is not stored.</summary>
    public static TValue GetOrCreate<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key)
        where TValue : class, new() =>
        dict.TryGetValue(key, out TValue? value) ? value : new TValue();

    /// <summary>The value under the key; a new one is stored when there is none.</summary>
    public static TValue GetOrNew<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key)
        where TValue : new()
    {
        if (!dictionary.TryGetValue(key, out TValue? value))
        {
            value = new TValue();
            dictionary[key] = value;
        }

        return value;
    }

    public static bool IsNullOrEmpty<TKey, TValue>([NotNullWhen(false)] this IDictionary<TKey, TValue>? dict) =>
        dict is null || dict.Count == 0;

    /// <summary>The hash of the first key with such a value (of a whole number: the number itself), or -1.</summary>
    public static int KeyOfValue<TKey, TValue>(this IDictionary<TKey, TValue> dict, TValue? value)
        where TKey : notnull
    {
        foreach ((TKey key, TValue other) in dict)
        {
            if (other.SafeEquals(value))
                return key.GetHashCode();
        }

        return -1;
    }

    public static object? GetValueAt(this IDictionary dic, int index) => ItemAt(dic.Values, index);

    public static object? GetKeyAt(this IDictionary dic, int index) => ItemAt(dic.Keys, index);

    /// <summary>Adds the pair if the condition holds.</summary>
    public static void Add<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key, TValue value, bool condition)
    {
        if (condition)
            dict.Add(key, value);
    }

    /// <summary>Raises the counter under the key, which starts at 0.</summary>
    public static void AddSafe<TKey>(this IDictionary<TKey, int> dict, TKey key, int increment)
    {
        dict.TryGetValue(key, out int current);
        dict[key] = unchecked(current + increment);
    }

    public static void AddRange<TKey, TValue>(
        this IDictionary<TKey, TValue> source,
        IEnumerable<KeyValuePair<TKey, TValue>> collection)
    {
        foreach ((TKey key, TValue value) in collection)
            source.Add(key, value);
    }

    /// <summary>Adds the counters of the source to those of the target.</summary>
    public static void Absorb(this IDictionary<string, int>? targetDict, IDictionary<string, int> sourceDict)
    {
        if (targetDict is null)
            throw new ArgumentException("Target dictionary is null in Absorb");

        foreach ((string key, int value) in sourceDict)
            targetDict.AddSafe(key, value);
    }

    /// <summary>Removes all keys that the other dictionary holds.</summary>
    public static void SubtractOther<TValue>(this IDictionary<string, TValue>? own, IDictionary<string, TValue>? other)
    {
        if (own is null || other is null)
            return;

        foreach (string key in other.Keys.ToArray())
            own.Remove(key);
    }

    public static Dictionary<TKey, object?> ConvertValuesToObjects<TKey, TValue>(this IDictionary<TKey, TValue> dict)
        where TKey : notnull =>
        dict.ToDictionary(pair => pair.Key, pair => (object?)pair.Value);

    /// <summary>Whether both hold the same pairs, in whatever order, or both are missing.</summary>
    public static bool SafeEqualsBasedOnItems<TKey, TValue>(
        this IDictionary<TKey, TValue>? dict1,
        IDictionary<TKey, TValue>? dict2)
    {
        if (dict1 is null || dict2 is null)
            return dict1 is null && dict2 is null;

        return dict1.Count == dict2.Count
            && dict1.All(pair => dict2.TryGetValue(pair.Key, out TValue? other) && pair.Value.SafeEquals(other));
    }

    /// <summary>A hash of all pairs that does not depend on their order, as the comparison does not either.</summary>
    public static int HashBasedOnItems<TKey, TValue>(this IDictionary<TKey, TValue>? dict)
    {
        int hash = 0;
        foreach ((TKey key, TValue value) in dict ?? Enumerable.Empty<KeyValuePair<TKey, TValue>>())
            hash = unchecked(hash + HashCode.Combine(key, value));

        return hash;
    }

    private static object? ItemAt(ICollection items, int index) =>
        index < 0 ? null : items.Cast<object?>().ElementAtOrDefault(index);

    /// <summary>Puts an empty text in place of every null, also in dictionaries inside; lists are left alone.</summary>
    public static void ConvertNullsToEmptyStrings(this IDictionary<string, object?> dictionary)
    {
        foreach (string key in dictionary.Keys.ToArray())
        {
            switch (dictionary[key])
            {
                case null:
                    dictionary[key] = string.Empty;
                    break;
                case IDictionary<string, object?> inner:
                    inner.ConvertNullsToEmptyStrings();
                    break;
            }
        }
    }

    public static bool HasStringProperty(this IDictionary<string, object?> properties, string property) =>
        properties.GetSafe(property) is not null;

    public static string GetStringProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, string.Empty, "string", static text => text);

    public static bool GetBoolProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, false, "bool", bool.Parse);

    public static int GetIntProperty(this IDictionary<string, object?> properties, string property) =>
        ReadProperty(properties, property, 0, "int", static text => int.Parse(text, CultureInfo.InvariantCulture));

    private static T ReadProperty<T>(
        IDictionary<string, object?> properties,
        string property,
        T neutral,
        string typeName,
        Func<string, T> parse)
    {
        if (properties.GetSafe(property) is not { } value)
            return neutral;

        try
        {
            return parse(Convert.ToString(value, CultureInfo.InvariantCulture) ?? string.Empty);
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Couldn't cast property: {property} to {typeName} because of {failure.Message}");
            return neutral;
        }
    }
}
