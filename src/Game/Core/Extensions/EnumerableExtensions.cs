using System.Text;

namespace Tilewind.Core.Extensions;

/// <summary>Picks, searches and texts of sequences.</summary>
public static class EnumerableExtensions
{
    private const int LongestMergeOnStack = 1024;

    /// <summary>Any item with equal chances; nothing when there is none.</summary>
    public static T? GetRandomItem<T>(this IEnumerable<T>? items)
    {
        if (items is null)
            return default;

        IReadOnlyCollection<T> counted = Counted(items);
        return counted.Count == 0 ? default : counted.ElementAt(ShowRandom.Between(0, counted.Count));
    }

    /// <summary>Any item with chances in proportion to the weights; nothing when they add up to nothing.</summary>
    public static T? GetRandomItemByWeight<T>(this IEnumerable<T>? items, Func<T, float> weightSelector)
    {
        if (items is null)
            return default;

        IReadOnlyCollection<T> counted = Counted(items);
        float total = 0;
        foreach (T item in counted)
            total += weightSelector(item);

        if (total <= 0 || !float.IsFinite(total))
            return default;

        // Draw again if rounding gives the total itself, which belongs to no item.
        while (true)
        {
            float drawn = ShowRandom.Between(0f, total);
            float sum = 0;
            foreach (T item in counted)
            {
                sum += weightSelector(item);
                if (drawn < sum)
                    return item;
            }
        }
    }

    /// <summary>The position of the first equal item, or -1; a null is never found.</summary>
    public static int IndexOf<T>(this IEnumerable<T> items, T item) =>
        items.IndexOf(other => EqualityComparer<T>.Default.Equals(other, item));

    /// <summary>The position of the first item that satisfies the condition, or -1; nulls are passed over.</summary>
    public static int IndexOf<T>(this IEnumerable<T> items, Func<T, bool> predicate)
    {
        int index = 0;
        foreach (T item in items)
        {
            if (item is not null && predicate(item))
                return index;

            index++;
        }

        return -1;
    }

    /// <summary>The first item with the smallest key; no extension, because .NET has one of this name.</summary>
    public static T MinBy<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector, IComparer<TKey>? comparer = null)
    {
        comparer ??= Comparer<TKey>.Default;
        return BestBy(source, selector, (key, best) => comparer.Compare(key, best) < 0);
    }

    /// <summary>The first item with the largest key; no extension, because .NET has one of this name.</summary>
    public static T MaxBy<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector, IComparer<TKey>? comparer = null)
    {
        comparer ??= Comparer<TKey>.Default;
        return BestBy(source, selector, (key, best) => comparer.Compare(key, best) > 0);
    }

    public static string Merge(this IEnumerable<string?> strEnumerable, char separator = ' ') =>
        string.Join(separator, strEnumerable);

    /// <summary>A numbered line for each item, under a header with their number if one is given; nulls have no number.</summary>
    public static string ToText<T>(this IEnumerable<T>? source, string? header = null, Func<T, string?>? renderer = null)
    {
        renderer ??= static item => item?.ToString() ?? "null";
        StringBuilder lines = new();
        int rows = 0;

        foreach (T item in source ?? [])
        {
            if (item is null)
                lines.AppendLine("null");
            else
                lines.AppendLine($"{++rows}: {renderer(item)}");
        }

        string text = string.IsNullOrEmpty(header) ? lines.ToString() : $"{header} [rows: {rows}]\n{lines}";
        return text.TrimEnd('\r', '\n');
    }

    /// <summary>The value with this name or number, or the zero value when there is none.</summary>
    public static TEnum TryParseToEnum<TEnum>(this string? value, bool ignoreCase = false)
        where TEnum : struct, Enum
    {
        if (string.IsNullOrEmpty(value))
            EngineLog.Error("Trying to parse null string to Enum");

        return Enum.TryParse(value, ignoreCase, out TEnum parsed) ? parsed : default;
    }

    /// <summary>Converts the keys to enum values. The first of equal keys wins.</summary>
    public static Dictionary<TEnum, TValue> ParseEnumDictionary<TEnum, TValue>(this IDictionary<string, TValue> source)
        where TEnum : struct, Enum
    {
        Dictionary<TEnum, TValue> parsed = [];
        foreach ((string key, TValue value) in source)
            parsed.TryAdd(key.TryParseToEnum<TEnum>(), value);

        return parsed;
    }

    // Copies a lazy sequence, which may give other items the next time.
    private static IReadOnlyCollection<T> Counted<T>(IEnumerable<T> items) => items as IReadOnlyCollection<T> ?? [.. items];

    private static T BestBy<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector, Func<TKey, TKey, bool> isBetter)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(selector);

        using IEnumerator<T> items = source.GetEnumerator();
        if (!items.MoveNext())
            throw new InvalidOperationException("Sequence contains no elements");

        T best = items.Current;
        TKey bestKey = selector(best);

        while (items.MoveNext())
        {
            TKey key = selector(items.Current);
            if (!isBetter(key, bestKey))
                continue;

            best = items.Current;
            bestKey = key;
        }

        return best;
    }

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
            bool takesLeft = right > r || (left <= m && comparer.Compare(list[left], list[right]) <= 0);
            destinations[(takesLeft ? left++ : right++) - l] = place;
        }

        for (int place = l; place <= r; place++)
        {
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
