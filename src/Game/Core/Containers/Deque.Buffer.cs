/*
 * Does the slot arithmetic and element moves of a deque kept in a circular array, where element i
 * lies in slot (i + _offset) % Capacity. The methods trust their callers to pass valid indexes and
 * a deque that isn't empty where one is removed. DoInsert makes room itself; DoAddToBack,
 * DoAddToFront and DoInsertRange need free slots beforehand.
 */
namespace Tilewind.Core.Containers;

public sealed partial class Deque<T>
{
    private int DequeIndexToBufferIndex(int index) => (int)(((long)index + _offset) % Capacity);

    private int PostIncrement(int places)
    {
        int previous = _offset;
        _offset = DequeIndexToBufferIndex(places);
        return previous;
    }

    private int PreDecrement(int places)
    {
        // One added Capacity is enough as long as places is at most Capacity: with 8 slots, offset
        // 1 less 3 is -2, which becomes 6.
        _offset -= places;
        if (_offset < 0)
            _offset += Capacity;

        return _offset;
    }

    private void EnsureCapacityForOneElement()
    {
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
        if (index < Count / 2)
        {
            // The front elements move towards the new start, lowest index first, so none is
            // overwritten before it is copied.
            PreDecrement(items.Length);
            for (int i = 0; i < index; i++)
                CopyWithin(i + items.Length, i);
        }
        else
        {
            for (int i = Count - 1; i >= index; i--)
                CopyWithin(i, i + items.Length);
        }

        for (int i = 0; i < items.Length; i++)
            _buffer[DequeIndexToBufferIndex(index + i)] = items[i];

        Count += items.Length;
    }

    private void DoRemoveRange(int index, int count)
    {
        if (index == 0)
        {
            PostIncrement(count);
        }
        else if (index != Count - count)
        {
            // Compares the middle of the gap with the middle of the deque. Removing 2 of 10 at
            // index 3 gives 4 < 5, so the 3 elements before the gap move, not the 5 after it.
            if (index + (count / 2) < Count / 2)
            {
                for (int i = index - 1; i >= 0; i--)
                    CopyWithin(i, i + count);

                PostIncrement(count);
            }
            else
            {
                for (int i = index; i + count < Count; i++)
                    CopyWithin(i + count, i);
            }
        }

        Count -= count;
    }

    private void CopyWithin(int from, int to) => _buffer[DequeIndexToBufferIndex(to)] = _buffer[DequeIndexToBufferIndex(from)];

    private void CopyElementsTo(T[] array, int arrayIndex)
    {
        // With 8 slots, offset 6 and 4 elements, 2 are copied from slot 6 and 2 from slot 0.
        int beforeWrap = IsSplit ? Capacity - _offset : Count;
        Array.Copy(_buffer, _offset, array, arrayIndex, beforeWrap);
        Array.Copy(_buffer, 0, array, arrayIndex + beforeWrap, Count - beforeWrap);
    }
}
