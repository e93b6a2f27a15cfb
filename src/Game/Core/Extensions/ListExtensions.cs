using System.Diagnostics.CodeAnalysis;
using Tilewind.Core.Randoms;

namespace Tilewind.Core.Extensions;

/// <summary>Moves, searches, shuffles and comparison of lists.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IList<T>? list) => list is null || list.Count == 0;

    public static string GetListStatus<T>(this IList<T>? list) => list switch
    {
        null => "null",
        { Count: 0 } => "empty",
        _ => "fine",
    };

    public static void AddRange<T>(this ICollection<T> collection, IEnumerable<T> items)
    {
        foreach (T item in items)
            collection.Add(item);
    }

    /// <summary>Inserts the item, at the end when the list is shorter than that.</summary>
    public static void SafeInsert<T>(this IList<T> list, int index, T item) => list.Insert(Math.Min(index, list.Count), item);

    public static void MoveUp<T>(this IList<T> list, int index)
    {
        if (index >= 1)
            (list[index - 1], list[index]) = (list[index], list[index - 1]);
    }

    public static void MoveDown<T>(this IList<T> list, int index)
    {
        if (index + 1 < list.Count)
            (list[index], list[index + 1]) = (list[index + 1], list[index]);
    }

    /// <summary>Puts an item in front of the one at the other position; gives its new position, or -1 if it stays.</summary>
    public static int MoveFromTo<T>(this IList<T> list, int fromIndex, int toIndex)
    {
        if (fromIndex == toIndex || fromIndex >= list.Count)
            return -1;

        toIndex = Math.Min(toIndex, list.Count);
        if (fromIndex < toIndex)
            toIndex--;

        T item = list[fromIndex];
        list.RemoveAt(fromIndex);
        list.Insert(toIndex, item);
        return toIndex;
    }

    public static int IndexOfMatching<T>(this List<T> list, Predicate<T> matchPredicate) => list.FindIndex(matchPredicate);

    /// <summary>The first of the greatest items.</summary>
    public static T WithMaxValue<T>(this IList<T>? list, Comparison<T> comparison) =>
        Best(list, (best, item) => comparison(best, item) < 0);

    /// <summary>The first of the least items.</summary>
    public static T WithMinValue<T>(this IList<T>? list, Comparison<T> comparison) =>
        Best(list, (best, item) => comparison(best, item) > 0);

    /// <summary>The sum over all pairs of neighbours.</summary>
    public static float SumBetween<T>(this IList<T> list, Func<T, T, float> selector)
    {
        float sum = 0;
        for (int i = 0; i < list.Count - 1; i++)
            sum += selector(list[i], list[i + 1]);

        return sum;
    }

    public static void Shuffle<T>(this IList<T> list) => SwapEachWithAny(list, static count => ShowRandom.Between(0, count));

    /// <summary>A shuffle for worker threads, which must not draw from the shared generator.</summary>
    public static void ShuffleThreadSafe<T>(this IList<T> list) =>
        SwapEachWithAny(list, new SystemRandom((int)GameLoop.Current.Clock.GetLocalNow().Ticks).Next);

    /// <summary>Brings the list into an order that depends on nothing but the seed; no item stays in its place.</summary>
    public static void Shuffle<T>(this IList<T> list, int seed)
    {
        // Use a separate generator: every player gets the same order, and draws elsewhere are not affected.
        SystemRandom random = new(seed);
        for (int last = list.Count - 1; last > 0; last--)
        {
            int other = random.Next(last);
            (list[last], list[other]) = (list[other], list[last]);
        }
    }

    /// <summary>Whether both hold the same items equally often, in whatever order, or both are missing.</summary>
    public static bool SafeEqualsBasedOnItems<T>(this IList<T>? list1, IList<T>? list2)
    {
        if (list1 is null || list2 is null)
            return list1 is null && list2 is null;

        if (list1.Count != list2.Count)
            return false;

        // Long lists mostly differ in a few items, and only those need counting.
        int first = 0;
        int end = list1.Count;
        while (first < end && EqualityComparer<T>.Default.Equals(list1[first], list2[first]))
            first++;

        while (first < end && EqualityComparer<T>.Default.Equals(list1[end - 1], list2[end - 1]))
            end--;

        // Wrap each item in a tuple, because null can't be a key.
        Dictionary<ValueTuple<T>, int> counts = [];
        for (int i = first; i < end; i++)
            counts.AddSafe(new(list1[i]), 1);

        for (int i = first; i < end; i++)
        {
            if (counts.GetSafe(new(list2[i])) == 0)
                return false;

            counts.AddSafe(new(list2[i]), -1);
        }

        return true;
    }

    /// <summary>A hash of all items that does not depend on their order, as the comparison does not either.</summary>
    public static int HashBasedOnItems<T>(this IList<T>? list)
    {
        int hash = 0;
        foreach (T item in list ?? [])
            hash = unchecked(hash + HashCode.Combine(item));

        return hash;
    }

    private static T Best<T>(IList<T>? list, Func<T, T, bool> isBetter)
    {
        if (list is null || list.Count == 0)
            throw new ArgumentException("The list cannot be null or empty.", nameof(list));

        T best = list[0];
        foreach (T item in list)
        {
            if (isBetter(best, item))
                best = item;
        }

        return best;
    }

    private static void SwapEachWithAny<T>(IList<T> list, Func<int, int> draw)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int other = draw(list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
