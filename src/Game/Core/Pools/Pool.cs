namespace Tilewind.Core.Pools;

/// <summary>Keeps free objects for the next use; the last freed is taken first.</summary>
public sealed class Pool<T>
{
    private const int DefaultCapacity = 16;

    private readonly Stack<T> _freeObjects;
    private readonly int _max;
    private readonly Func<T> _newInstanceFunc;

    public Pool(Func<T>? newInstanceFunc = null)
        : this(DefaultCapacity, newInstanceFunc)
    {
    }

    public Pool(int initialCapacity, Func<T>? newInstanceFunc = null)
        : this(initialCapacity, int.MaxValue, newInstanceFunc)
    {
    }

    public Pool(int initialCapacity, int max, Func<T>? newInstanceFunc = null)
    {
        _freeObjects = new Stack<T>(initialCapacity);
        _max = max;
        _newInstanceFunc = newInstanceFunc ?? Activator.CreateInstance<T>;
    }

    /// <summary>An object that wants to know when it is freed.</summary>
    public interface IPoolable
    {
        void Reset();
    }

    /// <summary>The largest number of free objects there ever was.</summary>
    public int Peak { get; private set; }

    /// <summary>The number of free objects.</summary>
    public int Count => _freeObjects.Count;

    public T Obtain() => _freeObjects.TryPop(out T? free) ? free : _newInstanceFunc();

    public TWanted Obtain<TWanted>()
        where TWanted : T =>
        (TWanted)Obtain()!;

    /// <summary>Takes an object back; what is too much is reset but not kept.</summary>
    public void Free(T obj)
    {
        if (obj is null)
            throw new ArgumentNullException(nameof(obj), "obj cannot be null");

        if (_freeObjects.Count < _max)
        {
            _freeObjects.Push(obj);
            Peak = Math.Max(Peak, _freeObjects.Count);
        }

        if (obj is IPoolable poolable)
            poolable.Reset();
    }

    public void Clear() => _freeObjects.Clear();
}
