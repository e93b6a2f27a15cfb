namespace Tilewind.Core.Containers;

/// <summary>A list that may lose items while it is walked: removals are noted and carried out at the next reading.</summary>
public sealed class LazyList<T>
{
    private readonly List<T> _data = [];
    private readonly Queue<T> _removeValuesAll = new();
    private readonly Queue<T> _removeValues = new();

    /// <summary>Adds an item at once; null is ignored.</summary>
    public void Add(T data)
    {
        if (data is not null)
            _data.Add(data);
    }

    public void AddNotExist(T data)
    {
        if (!_data.Contains(data))
            Add(data);
    }

    public void Remove(T data) => Note(data, _removeValues);

    public void RemoveAll(T data) => Note(data, _removeValuesAll);

    public void Clear()
    {
        foreach (T item in _data)
            _removeValuesAll.Enqueue(item);
    }

    /// <summary>Carries out the removals and gives the list itself.</summary>
    public List<T> Get()
    {
        Clean(_removeValuesAll);
        Clean(_removeValues);
        return _data;
    }

    private void Note(T data, Queue<T> removals)
    {
        if (data is not null && _data.Contains(data))
            removals.Enqueue(data);
    }

    private void Clean(Queue<T> removals)
    {
        while (removals.TryDequeue(out T? removed))
        {
            for (int i = _data.Count - 1; i >= 0; i--)
            {
                if (EqualityComparer<T>.Default.Equals(_data[i], removed))
                    _data.RemoveAt(i);
            }
        }
    }
}
