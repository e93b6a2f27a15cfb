namespace Tilewind.Core.Containers;

/// <summary>A list that may lose items while it is walked: removals are noted and carried out at the next reading.</summary>
public sealed class LazyList<T>
{
    private readonly List<T> _data = [];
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

    /// <summary>Removes every item that equals this one.</summary>
    public void Remove(T data)
    {
        if (data is not null && _data.Contains(data))
            _removeValues.Enqueue(data);
    }

    /// <inheritdoc cref="Remove"/>
    public void RemoveAll(T data) => Remove(data);

    public void Clear()
    {
        foreach (T item in _data)
            _removeValues.Enqueue(item);
    }

    /// <summary>Carries out the removals and gives the list itself.</summary>
    public List<T> Get()
    {
        while (_removeValues.Count > 0)
        {
            T removed = _removeValues.Dequeue();
            _data.RemoveAll(item => EqualityComparer<T>.Default.Equals(item, removed));
        }

        return _data;
    }
}
