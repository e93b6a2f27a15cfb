namespace Tilewind.Core.Paths;

/// <summary>The open list of a search: gives the cheapest item and remembers all it ever held.</summary>
public sealed class RelaxList<TItem, TValue>(Comparison<TItem>? comparison = null)
    where TItem : class, IRelaxable<TValue>
    where TValue : notnull
{
    private readonly Dictionary<TValue, TItem> _allItems = [];
    private readonly List<TItem> _cleanItems = [];
    private readonly Comparison<TItem> _comparison = comparison ?? (static (first, second) => first.Cost.CompareTo(second.Cost));

    public void Clear()
    {
        _allItems.Clear();
        _cleanItems.Clear();
    }

    /// <summary>Adds an item in front of those of the same cost.</summary>
    public void Push(TItem newItem)
    {
        _allItems.Add(newItem.Value, newItem);
        int index = _cleanItems.FindIndex(item => _comparison(item, newItem) >= 0);
        _cleanItems.Insert(index < 0 ? _cleanItems.Count : index, newItem);
    }

    public TItem? Pop()
    {
        if (_cleanItems.Count == 0)
            return null;

        TItem first = _cleanItems[0];
        _cleanItems.RemoveAt(0);
        return first;
    }

    public void Relax(TValue value, long newCost)
    {
        _allItems[value].Cost = newCost;
        _cleanItems.Sort(_comparison);
    }

    /// <summary>The cheapest of all items, taken ones too, that satisfies the condition.</summary>
    public TItem? Find(Func<TItem, bool> condition) => Sorted().FirstOrDefault(condition);

    /// <summary>All items, taken ones too, that satisfy the condition at the lowest cost.</summary>
    public List<TItem> FindAll(Func<TItem, bool> condition)
    {
        List<TItem> found = [.. Sorted().Where(condition)];
        return found.FindAll(item => item.Cost == found[0].Cost);
    }

    private IEnumerable<TItem> Sorted() => _allItems.Values.Order(Comparer<TItem>.Create(_comparison));
}
