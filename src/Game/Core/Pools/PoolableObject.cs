namespace Tilewind.Core.Pools;

/// <summary>A class with one pool for the whole process. An instance is released by pushing it back onto that pool.</summary>
/// <remarks>The pool has no lock: only one thread may use objects of one class at a time.</remarks>
public abstract class PoolableObject<T>
    where T : PoolableObject<T>, new()
{
    private const int CountAtStart = 30;

    private static readonly ProcessValue<Stack<T>> s_staticPool = ProcessValue<Stack<T>>.MadeBy(MakePool);

    protected static Stack<T> StaticPool => s_staticPool.Value;

    public static T Spawn()
    {
        if (!StaticPool.TryPop(out T? spawned))
            spawned = new T();

        if (spawned is IPoolableObject poolable)
            poolable.OnSpawn();

        return spawned;
    }

    private static Stack<T> MakePool()
    {
        Stack<T> pool = new(CountAtStart);
        for (int i = 0; i < CountAtStart; i++)
            pool.Push(new T());

        return pool;
    }
}
