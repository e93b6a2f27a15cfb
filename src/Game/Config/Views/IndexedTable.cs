/*
 * Copies the rows of a table into a dictionary once, in the constructor, and answers lookups from
 * there. The read function given by the subclass decides what is stored for a row: the row itself
 * or its unpacked object. Afterwards Override, written by the subclass, finds a value by key and
 * puts the changed one back through the indexer. Removing and clearing are refused.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Core.Configs;
using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Views;

/// <summary>A dictionary over one table that reads all rows when it is created. Only live overrides change it.</summary>
public abstract class IndexedTable<TDict, TItem, TItemT, TValue>
    : IDictionary<string, TValue>, IFlatbufferWrapper, IOverridableTable
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    /// <summary>
    /// Keys compare ordinally, so "Level" and "level" are two different rows.
    /// </summary>
    private readonly Dictionary<string, TValue> _internalDict;

    private protected IndexedTable(TDict? collection, Func<TItem, TValue> read)
    {
        // A missing table becomes an empty dictionary with an empty hash, so callers need no null
        // check.
        int count = collection?.ValuesLength ?? 0;
        Hash = collection?.Hash ?? "";
        _internalDict = new Dictionary<string, TValue>(count, StringComparer.Ordinal);
        for (int i = 0; i < count; i++)
        {
            // The first row with a given Uid wins and later ones are only logged: the Uids "a",
            // "b", "a" give two entries. A null row is skipped, so Count can be lower than the
            // table's length.
            if (collection!.Value.Values(i) is { } row && !_internalDict.TryAdd(row.Uid, read(row)))
                EngineLog.Error($"Attempt to add duplicated key: {row.Uid}, {typeof(TItemT)}");
        }
    }

    /// <summary>
    /// Describes the table as it was read; overrides do not change it.
    /// </summary>
    public string Hash { get; }

    public int Count => _internalDict.Count;

    public bool IsReadOnly => true;

    public ICollection<string> Keys => _internalDict.Keys;

    public ICollection<TValue> Values => _internalDict.Values;

    public TValue this[string key]
    {
        // Throws KeyNotFoundException for an unknown key; use TryGetValue when the key may be
        // absent.
        get => _internalDict[key];
        // Adds the key or replaces its value, which lets an override introduce a row that the file
        // lacks.
        set => _internalDict[key] = value;
    }

    public abstract void Override(string key, Action<object> change);

    /// <summary>
    /// Unlike the indexer, this throws when the key exists.
    /// </summary>
    public void Add(string key, TValue value) => _internalDict.Add(key, value);

    public bool ContainsKey(string key) => _internalDict.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out TValue value) => _internalDict.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<string, TValue> item) => _internalDict.Contains(item);

    public void CopyTo(KeyValuePair<string, TValue>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<string, TValue>>)_internalDict).CopyTo(array, arrayIndex);

    public IEnumerator<KeyValuePair<string, TValue>> GetEnumerator() => _internalDict.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // The table is read-only.
    void ICollection<KeyValuePair<string, TValue>>.Add(KeyValuePair<string, TValue> item) => throw new NotImplementedException();

    bool IDictionary<string, TValue>.Remove(string key) => throw new NotImplementedException();

    bool ICollection<KeyValuePair<string, TValue>>.Remove(KeyValuePair<string, TValue> item) =>
        throw new NotImplementedException();

    void ICollection<KeyValuePair<string, TValue>>.Clear() => throw new NotImplementedException();
}
