using System.Collections;

namespace Tilewind.Core.Containers;

/// <summary>A ring of elements that can be rolled either way.</summary>
public sealed class LoopDeque<T> : IEnumerable<T>
{
    private readonly Deque<T> _deque = new();

    public LoopDeque()
    {
    }

    public LoopDeque(IEnumerable<T> elements)
    {
        foreach (T element in elements)
            _deque.AddToBack(element);
    }

    public T Peek() => _deque.GetFirst();

    /// <summary>Moves the front element to the back.</summary>
    public void RollClockwise() => _deque.AddToBack(_deque.RemoveFromFront());

    /// <summary>Moves the back element to the front.</summary>
    public void RollCounterClockwise() => _deque.AddToFront(_deque.RemoveFromBack());

    /// <summary>Rolls clockwise until the element is in front; gives up when the first front element comes round again.</summary>
    public bool RollUntil(T element)
    {
        EqualityComparer<T> equality = EqualityComparer<T>.Default;
        T first = Peek();
        T current = first;

        do
        {
            if (equality.Equals(current, element))
                return true;

            RollClockwise();
            current = Peek();
        }
        while (!equality.Equals(current, first));

        return false;
    }

    public void Add(T element) => _deque.AddToBack(element);

    public void Clear() => _deque.Clear();

    public IEnumerator<T> GetEnumerator() => _deque.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
