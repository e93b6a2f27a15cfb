/*
 * Removes items from lists without shifting the rest, finds an object by identity among equal
 * ones, and sorts stably in place. TimSort first has InsertionSort order short runs of step items,
 * then Merge joins neighbouring runs while their width doubles. The list is changed only through
 * its indexer while sorting, so its length stays the same; Merge keeps just positions, not items,
 * in extra memory.
 */
namespace Tilewind.Core.Extensions;

public static partial class EnumerableExtensions
{
    /// <summary>
    /// Counted in ints, so a merge takes at most 4 KB of stack; longer ones use an array.
    /// </summary>
    private const int LongestMergeOnStack = 1024;

    public static T LastElementNoCheck<T>(this IList<T> list) => list[list.Count - 1];

    /// <summary>Removes an item at once by putting the last one into its place.</summary>
    public static void RemoveAtSwapBack<T>(this IList<T> list, int index)
    {
        int last = list.Count - 1;
        if (index < 0 || index > last)
            throw new IndexOutOfRangeException();

        if (index < last)
            list[index] = list[last];

        list.RemoveAt(last);
    }

    /// <summary>
    /// Removes only the first match and does nothing without one; the last item takes its place, so
    /// the order changes.
    /// </summary>
    public static void RemoveSwapBack<T>(this IList<T> list, T item)
    {
        int index = list.IndexOf(item);
        if (index >= 0)
            list.RemoveAtSwapBack(index);
    }

    /// <summary>The position of this very object in a sorted list; negative when it is not there.</summary>
    public static int BinarySearchReference<T>(this List<T> list, T item, IComparer<T> binarySearchComparer)
        where T : class
    {
        int found = list.BinarySearch(item, binarySearchComparer);
        if (found < 0)
            return found;

        // BinarySearch may land on any of several items that compare equal, so walk back through
        // them from there, then forward.
        for (int i = found; i >= 0 && binarySearchComparer.Compare(list[i], item) == 0; i--)
        {
            if (ReferenceEquals(list[i], item))
                return i;
        }

        for (int i = found + 1; i < list.Count && binarySearchComparer.Compare(list[i], item) == 0; i++)
        {
            if (ReferenceEquals(list[i], item))
                return i;
        }

        // Equal items exist, but not this object. As -1 is also ~0, a negative result is no
        // reliable insertion point.
        return -1;
    }

    /// <summary>Sorts in place, keeps the order of equal items, and is quick when the list is nearly sorted.</summary>
    public static void TimSort<T>(this IList<T>? list, IComparer<T>? comparer = null, int step = 8)
    {
        if (step < 1)
            throw new ArgumentException($"'step'({step}) can't be less than 1");

        if (list is null || list.Count < 2)
            return;

        comparer ??= Comparer<T>.Default;
        int count = list.Count;

        for (int start = 0; start < count; start += step)
            list.InsertionSort(start, Math.Min(start + step, count) - 1, comparer);

        // With 20 items and step 8, width 8 merges 0-7 with 8-15 and leaves 16-19 alone; width 16
        // then merges 0-15 with 16-19.
        for (int width = step; width < count; width *= 2)
        {
            for (int left = 0; left + width < count; left += 2 * width)
                Merge(list, left, left + width - 1, Math.Min(left + (2 * width), count) - 1, comparer);
        }
    }

    /// <summary>Sorts the items from one position to another, both included.</summary>
    public static void InsertionSort<T>(this IList<T> list, int left, int right, IComparer<T>? comparer = null)
    {
        if (left < 0)
            throw new ArgumentOutOfRangeException(nameof(left), $"'left'({left}) shouldn't be less than 0");

        if (right >= list.Count)
            throw new ArgumentOutOfRangeException(nameof(right), $"'right'({right}) shouldn't be more than {list.Count}");

        comparer ??= Comparer<T>.Default;

        for (int i = left + 1; i <= right; i++)
        {
            T item = list[i];
            int place = i;
            // Strictly greater, so equal items never pass each other.
            for (; place > left && comparer.Compare(list[place - 1], item) > 0; place--)
                list[place] = list[place - 1];

            list[place] = item;
        }
    }

    // Merges the sorted ranges [l, m] and [m + 1, r]: first finds where each item goes, then moves them in cycles.
    private static void Merge<T>(IList<T> list, int l, int m, int r, IComparer<T> comparer)
    {
        int length = r - l + 1;
        Span<int> destinations = length <= LongestMergeOnStack ? stackalloc int[length] : new int[length];

        int left = l;
        int right = m + 1;

        for (int place = l; place <= r; place++)
        {
            // A tie takes the left item, which keeps the sort stable. The range checks come first,
            // so no used-up side is compared.
            bool takesLeft = right > r || (left <= m && comparer.Compare(list[left], list[right]) <= 0);
            // Indexed by where an item is now, holding where it must go: 3, 5 | 1 gives 1, 2, 0.
            destinations[(takesLeft ? left++ : right++) - l] = place;
        }

        for (int place = l; place <= r; place++)
        {
            // Each swap brings one item to its final place, so the loop ends. For 3, 5, 1 the
            // swaps give 5, 3, 1 and then 1, 3, 5.
            while (destinations[place - l] != place)
            {
                int destination = destinations[place - l];
                (list[place], list[destination]) = (list[destination], list[place]);
                destinations[place - l] = destinations[destination - l];
                destinations[destination - l] = destination;
            }
        }
    }
}
