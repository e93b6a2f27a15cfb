/*
 * Makes new collections whose elements point into the copied tree rather than the template.
 * CopyPlan asks for a copier once per plan and keeps the delegate, so the reflection is not
 * repeated for each value. The copiers pass elements through CopyMap.Follow, which may come back
 * here for nested collections.
 */
using System.Reflection;

namespace Engine.Templating;

/// <summary>Copies arrays, lists, sets and dictionaries together with the references they hold.</summary>
internal static class CollectionCopier
{
    private static readonly Dictionary<Type, string> s_copiers = new()
    {
        [typeof(List<>)] = nameof(CopyList),
        [typeof(HashSet<>)] = nameof(CopySet),
        [typeof(Dictionary<,>)] = nameof(CopyDictionary),
    };

    /// <summary>The copier for a collection type, or null when the type is none.</summary>
    public static Func<object, CopyMap, object>? For(Type type)
    {
        // Only one-dimensional arrays match: int[] gets CopyArray<int>, while int[,] ends at null
        // and CopyPlan.CopyValue then returns the same instance.
        if (type.IsSZArray)
            return Make(nameof(CopyArray), type.GetElementType()!);

        // Compares the exact definition, so a class derived from List<T> gets no copier and stays
        // shared.
        if (type.IsGenericType && s_copiers.TryGetValue(type.GetGenericTypeDefinition(), out string? copier))
            return Make(copier, type.GetGenericArguments());

        return null;
    }

    /// <summary>
    /// The copiers are found by name as non-public static methods, and their type parameters must
    /// match the collection's in number and order.
    /// </summary>
    private static Func<object, CopyMap, object> Make(string copier, params Type[] elements) =>
        typeof(CollectionCopier)
            .GetMethod(copier, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(elements)
            .CreateDelegate<Func<object, CopyMap, object>>();

    private static object CopyArray<T>(object original, CopyMap map)
    {
        var copy = (T[])((T[])original).Clone();
        // Elements that can't refer to engine objects are finished after the shallow clone.
        if (!CopyPlan.MayRefer(typeof(T)))
            return copy;

        for (int i = 0; i < copy.Length; i++)
            copy[i] = (T)map.Follow(copy[i])!;

        return copy;
    }

    private static object CopyList<T>(object original, CopyMap map)
    {
        var copy = new List<T>((List<T>)original);
        if (!CopyPlan.MayRefer(typeof(T)))
            return copy;

        for (int i = 0; i < copy.Count; i++)
            copy[i] = (T)map.Follow(copy[i])!;

        return copy;
    }

    private static object CopySet<T>(object original, CopyMap map)
    {
        var set = (HashSet<T>)original;
        // Filled anew because a followed item can have another hash code; the comparer is kept.
        var copy = new HashSet<T>(set.Count, set.Comparer);
        foreach (T item in set)
            copy.Add((T)map.Follow(item)!);

        return copy;
    }

    private static object CopyDictionary<TKey, TValue>(object original, CopyMap map)
        where TKey : notnull
    {
        var entries = (Dictionary<TKey, TValue>)original;
        var copy = new Dictionary<TKey, TValue>(entries.Count, entries.Comparer);
        // Keys are followed too; Add throws if two of them become equal.
        foreach ((TKey key, TValue value) in entries)
            copy.Add((TKey)map.Follow(key)!, (TValue)map.Follow(value)!);

        return copy;
    }
}
