/*
 * Answers lookups and enumeration from an inner dictionary, while two parallel lists carry the
 * same pairs in a form that can be stored. Adding, setting and clearing touch the dictionary
 * alone, so the lists lag behind until OnBeforeSerialize refills them. OnAfterDeserialize goes the
 * other way and replaces the dictionary with what the lists hold. Removal is the one edit that
 * also reaches the lists at once.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tilewind.Core.Containers;

/// <summary>A dictionary that is stored as two lists, in which a key and its value have the same position.</summary>
public class SerializableDictionary<TKey, TValue> : IDictionary<TKey, TValue>
    where TKey : notnull
{
    internal readonly List<TKey> keys = [];
    internal readonly List<TValue> values = [];

    private Dictionary<TKey, TValue> _dictionary = [];

    public ICollection<TKey> Keys => _dictionary.Keys;

    public ICollection<TValue> Values => _dictionary.Values;

    public int Count => _dictionary.Count;

    public bool IsReadOnly => false;

    /// <summary>
    /// The pair-based members of Dictionary are implemented explicitly, so they can be reached only
    /// through this interface.
    /// </summary>
    private ICollection<KeyValuePair<TKey, TValue>> Pairs => _dictionary;

    public virtual TValue this[TKey key]
    {
        get => _dictionary[key];
        set => _dictionary[key] = value;
    }

    /// <summary>Brings the lists up to date; to be called before they are stored.</summary>
    public virtual void OnBeforeSerialize()
    {
        keys.Clear();
        // Keys and Values of an unchanged dictionary enumerate in the same order, which keeps each
        // key and its value at one position.
        keys.AddRange(_dictionary.Keys);
        values.Clear();
        values.AddRange(_dictionary.Values);
    }

    /// <summary>Rebuilds the dictionary from the lists; call it after they were loaded.</summary>
    public virtual void OnAfterDeserialize()
    {
        _dictionary = [];
        // The shorter list sets the limit: 3 keys and 2 values give 2 pairs. A repeated key makes
        // Add throw.
        for (int i = 0; i < Math.Min(keys.Count, values.Count); i++)
            Add(keys[i], values[i]);
    }

    public virtual bool ContainsKey(TKey key) => _dictionary.ContainsKey(key);

    public virtual bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _dictionary.TryGetValue(key, out value);

    public virtual bool Contains(KeyValuePair<TKey, TValue> item) => Pairs.Contains(item);

    public virtual void Add(TKey key, TValue value) => _dictionary.Add(key, value);

    public virtual void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    /// <summary>Empties the dictionary but not the lists.</summary>
    public virtual void Clear() => _dictionary.Clear();

    public virtual bool Remove(TKey key)
    {
        if (!_dictionary.Remove(key))
            return false;

        RemoveFromLists(key);
        return true;
    }

    public virtual bool Remove(KeyValuePair<TKey, TValue> item)
    {
        // Succeeds only if the stored value equals the item's value too; a matching key alone
        // removes nothing.
        if (!Pairs.Remove(item))
            return false;

        RemoveFromLists(item.Key);
        return true;
    }

    public virtual void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => Pairs.CopyTo(array, arrayIndex);

    public virtual IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void RemoveFromLists(TKey key)
    {
        // A key added since the last OnBeforeSerialize is not listed yet and gives -1. Otherwise
        // the same index leaves both lists, so later pairs stay aligned.
        int index = keys.IndexOf(key);
        if (index < 0)
            return;

        keys.RemoveAt(index);
        if (index < values.Count)
            values.RemoveAt(index);
    }
}
