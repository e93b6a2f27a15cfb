namespace Tilewind.Core.Pools;

/// <summary>A pool whose objects are reset by a callback when they are made and when they come back.</summary>
public sealed class SimplePool<T>
    where T : class, new()
{
    private readonly Stack<T> _stack = new();
    private Action<T>? _resetAction;

    public void SetupResetAction(Action<T>? resetAction) => _resetAction = resetAction;

    public void Prewarm(int count)
    {
        for (int i = 0; i < count; i++)
            Release(new T());
    }

    public T Spawn()
    {
        if (_stack.TryPop(out T? pooled))
            return pooled;

        T made = new();
        _resetAction?.Invoke(made);
        return made;
    }

    public void Release(T obj)
    {
        _resetAction?.Invoke(obj);
        _stack.Push(obj);
    }

    /// <summary>Resets and forgets all objects, then the callback.</summary>
    public void Reset()
    {
        foreach (T pooled in _stack)
            _resetAction?.Invoke(pooled);

        _stack.Clear();
        _resetAction = null;
    }
}
