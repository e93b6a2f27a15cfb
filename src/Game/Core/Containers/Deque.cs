using System.Collections;

namespace Tilewind.Core.Containers;

/// <summary>A double-ended queue in one circular buffer: both ends and every position are reached in constant time.</summary>
public sealed partial class Deque<T> : IList<T>, IList
{
    private const int DefaultCapacity = 8;

    private T[] _buffer;
    private int _offset;

    public Deque()
        : this(DefaultCapacity)
    {
    }

    public Deque(int capacity)
    {
        if (capacity < 1)
            throw new ArgumentOutOfRangeException(nameof(capacity), "Capacity must be greater than 0.");

        _buffer = new T[capacity];
    }

    public Deque(IEnumerable<T> collection)
    {
        T[] items = collection.ToArray();
        _buffer = items.Length > 0 ? items : new T[DefaultCapacity];
        Count = items.Length;
    }

    public int Count { get; private set; }

    public int Capacity
    {
        get => _buffer.Length;
        set
        {
            if (value < 1)
                throw new ArgumentOutOfRangeException(nameof(value), "Capacity must be greater than 0.");

            if (value < Count)
                throw new InvalidOperationException("Capacity cannot be set to a value less than Count");

            if (value == _buffer.Length)
                return;

            T[] replacement = new T[value];
            CopyElementsTo(replacement, 0);
            _buffer = replacement;
            _offset = 0;
        }
    }

    private bool IsEmpty => Count == 0;

    private bool IsFull => Count == Capacity;

    private bool IsSplit => _offset > Capacity - Count;

    public T this[int index]
    {
        get
        {
            CheckExistingIndexArgument(Count, index);
            return _buffer[DequeIndexToBufferIndex(index)];
        }

        set
        {
            CheckExistingIndexArgument(Count, index);
            _buffer[DequeIndexToBufferIndex(index)] = value;
        }
    }

    public T GetFirst() => this[0];

    public T GetLast() => this[Count - 1];

    public void AddToBack(T value)
    {
        EnsureCapacityForOneElement();
        DoAddToBack(value);
    }

    public void AddToFront(T value)
    {
        EnsureCapacityForOneElement();
        DoAddToFront(value);
    }

    public T RemoveFromBack()
    {
        CheckNotEmpty();
        return DoRemoveFromBack();
    }

    public T RemoveFromFront()
    {
        CheckNotEmpty();
        return DoRemoveFromFront();
    }

    public void Insert(int index, T item)
    {
        CheckNewIndexArgument(Count, index);
        DoInsert(index, item);
    }

    public void RemoveAt(int index)
    {
        CheckExistingIndexArgument(Count, index);
        DoRemoveAt(index);
    }

    public void InsertRange(int index, IEnumerable<T> collection)
    {
        // A copy, because a lazy sequence may change between counting and walking, and the deque may be its own source.
        T[] items = collection.ToArray();
        CheckNewIndexArgument(Count, index);

        if (items.Length > Capacity - Count)
            Capacity = checked(Count + items.Length);

        if (items.Length > 0)
            DoInsertRange(index, items);
    }

    public void RemoveRange(int offset, int count)
    {
        CheckRangeArguments(Count, offset, count);
        if (count > 0)
            DoRemoveRange(offset, count);
    }

    public int IndexOf(T item)
    {
        for (int i = 0; i < Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(item, _buffer[DequeIndexToBufferIndex(i)]))
                return i;
        }

        return -1;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;

    public bool Remove(T item)
    {
        int index = IndexOf(item);
        if (index < 0)
            return false;

        DoRemoveAt(index);
        return true;
    }

    /// <summary>Forgets all elements and keeps the _buffer.</summary>
    public void Clear()
    {
        _offset = 0;
        Count = 0;
    }

    /// <summary>Walks the elements that are there at the first step; changes meanwhile are not noticed.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        int count = Count;
        for (int i = 0; i < count; i++)
            yield return _buffer[DequeIndexToBufferIndex(i)];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
