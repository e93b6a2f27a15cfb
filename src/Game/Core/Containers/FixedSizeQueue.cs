using System.Collections;

namespace Tilewind.Core.Containers;

/// <summary>A queue that keeps the newest elements up to a fixed number.</summary>
public sealed class FixedSizeQueue<T>(int fixedSize) : IEnumerable<T>
{
    /// <summary>Called with each element that a newer one pushes out.</summary>
    public Action<T>? OnElementDequeued;

    private readonly Queue<T> _queue = new();
    private int _fixedSize = fixedSize;

    public bool IsFull => _queue.Count >= _fixedSize;

    public void Enqueue(T element)
    {
        _queue.Enqueue(element);
        if (_queue.Count <= _fixedSize)
            return;

        T oldest = _queue.Dequeue();
        OnElementDequeued?.Invoke(oldest);
    }

    /// <summary>The oldest element, which stays.</summary>
    public T Peek() => _queue.Peek();

    public void Clear() => _queue.Clear();

    public void ChangeSizeAndClear(int newSize)
    {
        _fixedSize = newSize;
        _queue.Clear();
    }

    /// <summary>Enumerates from the oldest element to the newest.</summary>
    public Queue<T>.Enumerator GetEnumerator() => _queue.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
