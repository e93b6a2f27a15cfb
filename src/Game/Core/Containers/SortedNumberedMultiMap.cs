using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tilewind.Core.Containers;

/// <summary>Lists of items under numbers (turns, delays) in ascending order; every operation holds the map's lock.</summary>
/// <remarks>
/// Item lists are handed out and shared, never copied. A sequence that is left before its end must be disposed:
/// it keeps the lock until then.
/// </remarks>
public sealed class SortedNumberedMultiMap<T> : IEnumerable<(int Number, List<T> Items)>
    where T : class
{
    private static readonly TupleComparer s_comparer = new();

    // Stored, because sorting with the comparer itself allocates a delegate each time.
    private static readonly Comparison<(int Number, List<T> Items)> s_byNumber = s_comparer.Compare;

    private readonly List<(int Number, List<T> Items)> _list;

    public SortedNumberedMultiMap() => _list = [];

    /// <summary>A map with the entries of another; both share the item lists.</summary>
    public SortedNumberedMultiMap(SortedNumberedMultiMap<T> source) => _list = [.. source._list];

    /// <summary>The smallest number, 0 in an empty map.</summary>
    public int MinNumber
    {
        get
        {
            lock (_list)
                return _list.Count == 0 ? 0 : _list[0].Number;
        }
    }

    /// <summary>The largest number, 0 in an empty map.</summary>
    public int MaxNumber
    {
        get
        {
            lock (_list)
                return _list.Count == 0 ? 0 : _list[^1].Number;
        }
    }

    /// <summary>Whether there is any entry, be its list empty or not.</summary>
    /// <remarks>One number is read whole, so this needs no lock; the simulation asks it all the time.</remarks>
    public bool NotEmpty => _list.Count > 0;

    public IEnumerable<int> Numbers
    {
        get
        {
            Monitor.Enter(_list);
            try
            {
                for (int i = 0; i < _list.Count; i++)
                    yield return _list[i].Number;
            }
            finally
            {
                Monitor.Exit(_list);
            }
        }
    }

    /// <summary>All items from the last of the highest number to the first of the lowest.</summary>
    public IEnumerable<T> ReversedElements
    {
        get
        {
            Monitor.Enter(_list);
            try
            {
                for (int i = _list.Count - 1; i >= 0; i--)
                {
                    List<T> items = _list[i].Items;
                    for (int j = items.Count - 1; j >= 0; j--)
                        yield return items[j];
                }
            }
            finally
            {
                Monitor.Exit(_list);
            }
        }
    }

    public void Add(int number, T newItem)
    {
        lock (_list)
        {
            // Turns come in order, so there is rarely anything to sort.
            if (Add_Internal(number, newItem) && _list.Count > 1 && _list[^2].Number > number)
                _list.Sort(s_byNumber);
        }
    }

    public void Append(SortedNumberedMultiMap<T> other)
    {
        lock (_list)
        {
            foreach ((int number, List<T> items) in other)
            {
                // The count is taken first because both maps may share this list.
                int count = items.Count;
                for (int i = 0; i < count; i++)
                    Add_Internal(number, items[i]);
            }

            _list.Sort(s_byNumber);
        }
    }

    /// <summary>Adds an entry without looking for one that has the number already, and gives its list.</summary>
    public List<T> AddEmptyListToNumber(int number)
    {
        lock (_list)
        {
            List<T> items = [];
            _list.Add((number, items));
            _list.Sort(s_byNumber);
            return items;
        }
    }

    public bool GetFromNumber(int number, [NotNullWhen(true)] out List<T>? resultItems)
    {
        resultItems = null;
        if (!NotEmpty)
            return false;

        lock (_list)
        {
            if (_list.Count == 0 || number < _list[0].Number || number > _list[^1].Number)
                return false;

            int index = _list.BinarySearch((number, null!), s_comparer);
            if (index < 0)
                return false;

            resultItems = _list[index].Items;
            return true;
        }
    }

    /// <summary>Whether the first entry of the number holds an item equal to the given one.</summary>
    public bool ContainsAt(int number, T someItem)
    {
        lock (_list)
        {
            foreach ((int entryNumber, List<T> items) in _list)
            {
                if (entryNumber != number)
                    continue;

                foreach (T item in items)
                {
                    if (item.Equals(someItem))
                        return true;
                }

                return false;
            }

            return false;
        }
    }

    public void Remove(int number)
    {
        lock (_list)
        {
            for (int i = 0; i < _list.Count; i++)
            {
                if (_list[i].Number != number)
                    continue;

                _list.RemoveAt(i);
                return;
            }
        }
    }

    public void RemoveEmptyCollections()
    {
        lock (_list)
            _list.RemoveAll(static entry => entry.Items.Count == 0);
    }

    /// <summary>Lowers every number by one; entries that fall below zero are dropped.</summary>
    public void Shift()
    {
        if (!NotEmpty)
            return;

        lock (_list)
        {
            for (int i = 0; i < _list.Count; i++)
            {
                (int number, List<T> items) = _list[i];
                _list[i] = (number - 1, items);
                if (number - 1 >= 0)
                    continue;

                EngineLog.Info("Negative number found in SortedNumberedMultiMap");
                _list.RemoveAt(i);
                i--;
            }
        }
    }

    public void Clear()
    {
        lock (_list)
            _list.Clear();
    }

    public List<(int Number, List<T> Items)>.Enumerator GetEnumerator()
    {
        lock (_list)
            return _list.GetEnumerator();
    }

    IEnumerator<(int Number, List<T> Items)> IEnumerable<(int Number, List<T> Items)>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // Returns true when the number is new.
    private bool Add_Internal(int number, T newItem)
    {
        bool isNumberFound = false;

        for (int i = _list.Count - 1; i >= 0; i--)
        {
            if (_list[i].Number != number)
                continue;

            (int Number, List<T> Items) entry = _list[i];
            entry.Items.Add(newItem);

            // Write the entry back, so that a running enumeration notices the change.
            _list[i] = entry;
            isNumberFound = true;
        }

        if (!isNumberFound)
            _list.Add((number, [newItem]));

        return !isNumberFound;
    }

    private sealed class TupleComparer : IComparer<(int Number, List<T> Items)>
    {
        public int Compare((int Number, List<T> Items) x, (int Number, List<T> Items) y) => x.Number.CompareTo(y.Number);
    }
}
