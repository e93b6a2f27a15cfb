/*
 * Holds up to a fixed number of points in an array that is read as a ring. _start is the slot of
 * the oldest point, _end the slot after the newest, and _size tells a full ring from an empty one,
 * since _start equals _end in both. Enumeration joins two array segments, the part from _start on
 * and the part that wrapped to slot 0.
 */
using System.Collections;
using System.Numerics;

namespace Tilewind.Core.Containers;

/// <summary>A ring of a fixed number of points, read from the oldest to the newest.</summary>
public sealed class CircularBuffer : IEnumerable<Vector2>
{
    private readonly Vector2[] _buffer;
    private int _start;
    private int _end;
    private int _size;

    public CircularBuffer(int capacity)
        : this(capacity, [])
    {
    }

    public CircularBuffer(int capacity, Vector2[] items)
    {
        if (capacity < 1)
            throw new ArgumentException("Circular buffer cannot have negative or zero capacity.", nameof(capacity));

        ArgumentNullException.ThrowIfNull(items);
        if (items.Length > capacity)
            throw new ArgumentException("Too many items to fit circular buffer", nameof(items));

        _buffer = new Vector2[capacity];
        items.CopyTo(_buffer, 0);
        _size = items.Length;
        // A full ring puts _end back at slot 0: 4 points in 4 slots give _end 0, but 3 points give
        // 3.
        _end = items.Length == capacity ? 0 : items.Length;
    }

    public int Capacity => _buffer.Length;

    public bool IsFull => _size == Capacity;

    public bool IsEmpty => _size == 0;

    public int Size => _size;

    // The elements wrap past the end of the array when the buffer is full or _end lies before _start.
    private ArraySegment<Vector2> ArrayOne =>
        IsEmpty ? ArraySegment<Vector2>.Empty : new(_buffer, _start, (_start < _end ? _end : Capacity) - _start);

    private ArraySegment<Vector2> ArrayTwo =>
        IsEmpty || _start < _end ? ArraySegment<Vector2>.Empty : new(_buffer, 0, _end);

    public void Clear()
    {
        _size = 0;
        _start = 0;
        _end = 0;
    }

    public IEnumerator<Vector2> GetEnumerator()
    {
        // Both segments are taken at the first step, so a Clear during the walk doesn't shorten
        // it.
        ArraySegment<Vector2> first = ArrayOne;
        ArraySegment<Vector2> second = ArrayTwo;

        foreach (Vector2 point in first)
            yield return point;

        foreach (Vector2 point in second)
            yield return point;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
