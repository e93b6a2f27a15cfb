/*
 * Copies indexed entries into dictionaries and lists, or searches them without copying. The ToDict
 * overloads that take an accessor differ only in how they read an entry's key and value; Fill runs
 * their loop and Emptied supplies the target. Indexes run from 0 to length - 1, so length must fit
 * the accessor.
 */
using FBConfig;

namespace Tilewind.Config;

/// <summary>
/// Turns the lists of a row, of which each has an accessor and a length, into plain collections. A dictionary that the caller
/// provides is emptied and filled again; of equal keys the last one counts.
/// </summary>
public static class FlatBufferHelper
{
    // Empty rows, for lookups that find none.
    public static readonly LockItemConfig DefaultLockItemConfig;
    public static readonly BundleIndexConfig DefaultBundleIndexConfig;
    public static readonly QuestObjectiveConfig DefaultQuestObjectiveConfig;
    public static readonly ProgressionLevelConfig DefaultProgressionLevelConfig;
    public static readonly QuestConfig DefaultQuestConfig;

    public static Dictionary<string, int> ToDict(
        IEnumerable<DictStringIntT?> source, Dictionary<string, int>? providedDict = null)
    {
        // The target is emptied before source is enumerated, so source must not draw on
        // providedDict.
        Dictionary<string, int> entries = Emptied(providedDict);
        foreach (DictStringIntT? entry in source)
        {
            // Null entries are skipped. A dictionary refuses a null key, so such a key becomes "",
            // and several of them share one place.
            if (entry is not null)
                entries[entry.Key ?? ""] = entry.Value;
        }

        return entries;
    }

    public static Dictionary<int, int> ToDict(
        Func<int, DictIntInt?> accessor, int length, Dictionary<int, int>? providedDict = null) =>
        Fill(accessor, length, providedDict, static entry => (entry.Key, entry.Value));

    public static Dictionary<string, int> ToDict(
        Func<int, DictStringInt?> accessor, int length, Dictionary<string, int>? providedDict = null) =>
        Fill(accessor, length, providedDict, static entry => (entry.Key ?? "", entry.Value));

    public static Dictionary<string, float> ToDict(
        Func<int, DictStringFloat?> accessor, int length, Dictionary<string, float>? providedDict = null) =>
        Fill(accessor, length, providedDict, static entry => (entry.Key ?? "", entry.Value));

    public static Dictionary<string, string?> ToDict(
        Func<int, DictStringString?> accessor, int length, Dictionary<string, string?>? providedDict = null) =>
        Fill(accessor, length, providedDict, static entry => (entry.Key ?? "", entry.Value));

    /// <summary>
    /// Null items are kept, unlike in Fill, so an item's place in the list equals its index. A
    /// negative length throws here, while the loops elsewhere just do nothing.
    /// </summary>
    public static List<T> ToList<T>(Func<int, T> accessor, int length)
    {
        var items = new List<T>(length);
        for (int i = 0; i < length; i++)
            items.Add(accessor(i));

        return items;
    }

    /// <summary>
    /// Stops at the first match, so later items are not read; a length of 0 gives false.
    /// </summary>
    public static bool Contains<T>(Func<int, T> accessor, int length, Predicate<T> containsFunction)
    {
        for (int i = 0; i < length; i++)
        {
            if (containsFunction(accessor(i)))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The predicate also receives null items. A null result therefore means that nothing matched
    /// or that the predicate accepted a null item.
    /// </summary>
    public static T? Find<T>(Func<int, T?> accessor, int length, Predicate<T?> findFunction)
        where T : struct
    {
        for (int i = 0; i < length; i++)
        {
            T? item = accessor(i);
            if (findFunction(item))
                return item;
        }

        return null;
    }

    /// <summary>
    /// With the entries (a, 1), null, (a, 3) and length 3, the result holds only a = 3.
    /// </summary>
    private static Dictionary<TKey, TValue> Fill<TEntry, TKey, TValue>(
        Func<int, TEntry?> accessor,
        int length,
        Dictionary<TKey, TValue>? providedDict,
        Func<TEntry, (TKey Key, TValue Value)> read)
        where TEntry : struct
        where TKey : notnull
    {
        Dictionary<TKey, TValue> entries = Emptied(providedDict);
        for (int i = 0; i < length; i++)
        {
            if (accessor(i) is not { } entry)
                continue;

            (TKey key, TValue value) = read(entry);
            // The indexer overwrites an equal key, where Add would throw.
            entries[key] = value;
        }

        return entries;
    }

    /// <summary>
    /// Returns the caller's own instance when there is one, so its former content is lost even if
    /// reading an entry fails later.
    /// </summary>
    private static Dictionary<TKey, TValue> Emptied<TKey, TValue>(Dictionary<TKey, TValue>? providedDict)
        where TKey : notnull
    {
        providedDict?.Clear();
        return providedDict ?? [];
    }
}
