namespace Tilewind.Core.Pools;

/// <summary>Keeps free items, which can give themselves back from anywhere.</summary>
public class PoolManager<T>(int initialCapacity, int max = int.MaxValue) : IPoolManager
    where T : class, IPoolAble, new()
{
    private readonly int _max = max;

    public string? Name { get; set; }

    public int InitialCapacity { get; } = initialCapacity;

    /// <summary>The number of items made so far.</summary>
    public int Peak { get; private set; }

    /// <summary>The number of free items.</summary>
    public int Count => FreeObjects.Count;

    protected List<T> FreeObjects { get; } = new(initialCapacity);

    public T Obtain()
    {
        if (FreeObjects.Count > 0)
            return HandOut(FreeObjects.Count - 1);

        Peak++;
        return new T { Manager = this };
    }

    public virtual void Release(IPoolAble item)
    {
        if (item is null)
            throw new ArgumentNullException("obj", "obj cannot be null");

        if (FreeObjects.Count < _max)
            FreeObjects.Add((T)item);

        item.Reset();
    }

    /// <summary>Makes as many items as the initial capacity says.</summary>
    public virtual void Prewarm()
    {
        for (int i = 0; i < InitialCapacity; i++)
            FreeObjects.Add(new T());

        Peak += InitialCapacity;
    }

    protected T HandOut(int index)
    {
        T item = FreeObjects[index];
        FreeObjects.RemoveAt(index);
        item.Manager = this;
        return item;
    }
}
