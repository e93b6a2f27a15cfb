/*
 * Stores a sequence in a circular array: element i lies in slot (i + _offset) % Capacity, and
 * Count says how many slots from _offset on are in use. Methods that take an index or need an
 * element check that first, then pass on to the Do methods, which check neither. Room must be made
 * before elements are written, and growing moves them to a new array with element 0 in slot 0. The
 * explicit interface members convert untyped values and then use the same paths. Nothing here
 * locks, so callers on several threads must do so.
 */
using System.Collections;

namespace Tilewind.Core.Containers;

/// <summary>A double-ended queue in one circular buffer: both ends and every position are reached in constant time.</summary>
public sealed class Deque<T> : IList<T>, IList
{
    private const int DefaultCapacity = 8;

    private T[] _buffer;
    /// <summary>
    /// The slot of element 0, kept from 0 to Capacity - 1. Moving it adds or removes elements at
    /// the front without shifting the others.
    /// </summary>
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
        // ToArray makes a new array, so it can serve as the buffer without being shared with the
        // caller. The deque then starts full, and the next single add doubles it. An empty array
        // can't be used, because a capacity of 0 would break the modulo and the doubling.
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
            // The copy must come before the two assignments below, because it reads the old
            // buffer, offset and capacity. It lays the elements out from slot 0, which is why the
            // offset becomes 0.
            CopyElementsTo(replacement, 0);
            _buffer = replacement;
            _offset = 0;
        }
    }

    private bool IsEmpty => Count == 0;

    private bool IsFull => Count == Capacity;

    /// <summary>
    /// True when the elements run past the end of the array and go on at slot 0. With 8 slots and 4
    /// elements, offset 4 still fits, and offset 5 is split.
    /// </summary>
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

    bool ICollection<T>.IsReadOnly => false;

    bool IList.IsFixedSize => false;

    bool IList.IsReadOnly => false;

    bool ICollection.IsSynchronized => false;

    object ICollection.SyncRoot => this;

    object? IList.this[int index]
    {
        get => this[index];
        set => this[index] = Typed(value);
    }

    public T GetFirst() => this[0];

    /// <summary>
    /// On an empty deque the index is -1, so the indexer throws ArgumentOutOfRangeException,
    /// whereas the Remove methods for the ends throw InvalidOperationException.
    /// </summary>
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
        // Copy the items, because a lazy sequence may change between two enumerations, and the source may be this deque.
        T[] items = collection.ToArray();
        CheckNewIndexArgument(Count, index);

        // Grows to the exact size needed, not by doubling. Each later range that doesn't fit
        // therefore copies the whole buffer again.
        if (items.Length > Capacity - Count)
            Capacity = checked(Count + items.Length);

        if (items.Length > 0)
            DoInsertRange(index, items);
    }

    public void RemoveRange(int offset, int count)
    {
        // An offset equal to Count passes if count is 0, and then nothing happens.
        CheckRangeArguments(Count, offset, count);
        if (count > 0)
            DoRemoveRange(offset, count);
    }

    public int IndexOf(T item)
    {
        for (int i = 0; i < Count; i++)
        {
            // Compares from front to back, so the first of several equal items is found, and
            // Remove takes out that one.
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

    /// <summary>Removes all elements and keeps the buffer.</summary>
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

    /// <summary>
    /// The sum is a long because index and offset together can exceed the int range. With 8 slots
    /// and offset 6, index 3 gives 9 % 8, slot 1. Passing Count gives the first free slot, provided
    /// the buffer isn't full.
    /// </summary>
    private int DequeIndexToBufferIndex(int index) => (int)(((long)index + _offset) % Capacity);

    /// <summary>
    /// Drops elements from the front by moving the offset and returns the old one, the slot of the
    /// former first element. With 8 slots, offset 6 moved by 3 becomes 1, and 6 is returned.
    /// </summary>
    private int PostIncrement(int places)
    {
        int previous = _offset;
        _offset = DequeIndexToBufferIndex(places);
        return previous;
    }

    /// <summary>
    /// Opens slots at the front and returns the new offset. A single wrap is enough because places
    /// is never more than the free slots.
    /// </summary>
    private int PreDecrement(int places)
    {
        _offset -= places;
        if (_offset < 0)
            _offset += Capacity;

        return _offset;
    }

    private void EnsureCapacityForOneElement()
    {
        // The checked product throws OverflowException where it would otherwise wrap to a negative
        // capacity.
        if (IsFull)
            Capacity = checked(Capacity * 2);
    }

    private void DoAddToBack(T value)
    {
        _buffer[DequeIndexToBufferIndex(Count)] = value;
        Count++;
    }

    private void DoAddToFront(T value)
    {
        _buffer[PreDecrement(1)] = value;
        Count++;
    }

    private T DoRemoveFromBack()
    {
        T last = _buffer[DequeIndexToBufferIndex(Count - 1)];
        Count--;
        return last;
    }

    private T DoRemoveFromFront()
    {
        Count--;
        return _buffer[PostIncrement(1)];
    }

    private void DoInsert(int index, T item)
    {
        EnsureCapacityForOneElement();

        // The ends are handled without moving elements. On an empty deque index 0 takes the front
        // branch, which gives the same sequence as adding to the back.
        if (index == 0)
            DoAddToFront(item);
        else if (index == Count)
            DoAddToBack(item);
        else
            DoInsertRange(index, [item]);
    }

    private void DoRemoveAt(int index)
    {
        if (index == 0)
            DoRemoveFromFront();
        else if (index == Count - 1)
            DoRemoveFromBack();
        else
            DoRemoveRange(index, 1);
    }

    // Moves whichever side of the gap is shorter.
    private void DoInsertRange(int index, T[] items)
    {
        // Needs items.Length free slots. For one item at index 2 of 6, with 8 slots and offset 0,
        // 2 < 3 holds: the offset becomes 7, elements 0 and 1 move one slot forward in the array's
        // order of wrap, from slots 0 and 1 to 7 and 0, and the item goes into slot 1.
        if (index < Count / 2)
        {
            PreDecrement(items.Length);
            for (int i = 0; i < index; i++)
                CopyWithin(i + items.Length, i);
        }
        else
        {
            // Goes from the last element down, so that a move to a higher index doesn't overwrite
            // an element still to be copied.
            for (int i = Count - 1; i >= index; i--)
                CopyWithin(i, i + items.Length);
        }

        for (int i = 0; i < items.Length; i++)
            _buffer[DequeIndexToBufferIndex(index + i)] = items[i];

        Count += items.Length;
    }

    private void DoRemoveRange(int index, int count)
    {
        // A range at the front needs only a new offset, and one at the back only a smaller Count,
        // so neither moves an element.
        if (index == 0)
        {
            PostIncrement(count);
        }
        else if (index != Count - count)
        {
            if (index + (count / 2) < Count / 2)
            {
                // Moves the front part up over the gap, highest index first to keep the source
                // intact. The offset then skips the slots this leaves at the front.
                for (int i = index - 1; i >= 0; i--)
                    CopyWithin(i, i + count);

                PostIncrement(count);
            }
            else
            {
                // Closes the gap from behind, lowest index first. Count is still the old one here
                // and bounds the source index, so it may shrink only after the loop.
                for (int i = index; i + count < Count; i++)
                    CopyWithin(i + count, i);
            }
        }

        Count -= count;
    }

    private void CopyWithin(int from, int to) => _buffer[DequeIndexToBufferIndex(to)] = _buffer[DequeIndexToBufferIndex(from)];

    private void CopyElementsTo(T[] array, int arrayIndex)
    {
        // Without a split the first copy takes everything and the second has length 0.
        int beforeWrap = IsSplit ? Capacity - _offset : Count;
        Array.Copy(_buffer, _offset, array, arrayIndex, beforeWrap);
        Array.Copy(_buffer, 0, array, arrayIndex + beforeWrap, Count - beforeWrap);
    }

    void ICollection<T>.Add(T item) => DoInsert(Count, item);

    int IList.Add(object? value)
    {
        AddToBack(Typed(value));
        return Count - 1;
    }

    bool IList.Contains(object? value) => Contains(Typed(value));

    int IList.IndexOf(object? value) => IndexOf(Typed(value));

    void IList.Insert(int index, object? value) => Insert(index, Typed(value));

    void IList.Remove(object? value) => Remove(Typed(value));

    void ICollection<T>.CopyTo(T[] array, int arrayIndex)
    {
        if (array is null)
            throw new ArgumentNullException(nameof(array), "Array is null");

        CheckRangeArguments(array.Length, arrayIndex, Count);
        CopyElementsTo(array, arrayIndex);
    }

    void ICollection.CopyTo(Array array, int index)
    {
        if (array is null)
            throw new ArgumentNullException(nameof(array), "Destination array cannot be null.");

        CheckRangeArguments(array.Length, index, Count);

        // SetValue throws for an element the array can't hold, or for an array of several
        // dimensions; both reach the caller as ArgumentException with the cause inside.
        try
        {
            for (int i = 0; i < Count; i++)
                array.SetValue(this[i], index + i);
        }
        catch (Exception error) when (error is InvalidCastException or ArgumentException)
        {
            throw new ArgumentException("Destination array is of incorrect type.", error);
        }
    }

    /// <summary>
    /// Applies to searches too: Contains, IndexOf and Remove through IList throw for a value of
    /// another type and don't report it as missing.
    /// </summary>
    private static T Typed(object? value) => value switch
    {
        T typed => typed,
        null when default(T) is null => default!,
        _ => throw new ArgumentException("Item is not of the correct type.", nameof(value)),
    };

    private static void CheckNewIndexArgument(int sourceLength, int index)
    {
        // An index equal to the length is allowed, as it means inserting after the last element.
        if (index < 0 || index > sourceLength)
            throw new ArgumentOutOfRangeException(nameof(index), $"Invalid new index {index} for source length {sourceLength}");
    }

    private static void CheckExistingIndexArgument(int sourceLength, int index)
    {
        if (index < 0 || index >= sourceLength)
            throw new ArgumentOutOfRangeException(
                nameof(index), $"Invalid existing index {index} for source length {sourceLength}");
    }

    private static void CheckRangeArguments(int sourceLength, int offset, int count)
    {
        if (offset < 0)
            throw new ArgumentOutOfRangeException(nameof(offset), $"Invalid offset {offset}");

        if (count < 0)
            throw new ArgumentOutOfRangeException(nameof(count), $"Invalid count {count}");

        // The offset is known not to be negative here, so the subtraction can't overflow, while
        // offset + count could.
        if (sourceLength - offset < count)
            throw new ArgumentException($"Invalid offset ({offset}) or count + ({count}) for source length {sourceLength}");
    }

    private void CheckNotEmpty()
    {
        if (IsEmpty)
            throw new InvalidOperationException("The deque is empty.");
    }
}
