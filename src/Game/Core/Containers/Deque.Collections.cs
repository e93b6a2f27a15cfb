/*
 * Lets a deque be used through the generic and the untyped collection interfaces, and holds the
 * argument checks. Untyped values pass through Typed before they reach the typed methods. The
 * Check methods throw before anything is changed, and they take the length as an argument, so one
 * range check serves both the deque and a destination array.
 */
using System.Collections;

namespace Tilewind.Core.Containers;

public sealed partial class Deque<T>
{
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

    /// <summary>
    /// Count is a valid insert position, so no check is needed; DoInsert grows the buffer when it
    /// is full.
    /// </summary>
    void ICollection<T>.Add(T item) => DoInsert(Count, item);

    int IList.Add(object? value)
    {
        AddToBack(Typed(value));
        // The new element is the last, so its index is one less than the new Count.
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

        try
        {
            // SetValue checks and converts each element for the array's real type. Elements
            // written before a failure stay in the array.
            for (int i = 0; i < Count; i++)
                array.SetValue(this[i], index + i);
        }
        catch (Exception error) when (error is InvalidCastException or ArgumentException)
        {
            throw new ArgumentException("Destination array is of incorrect type.", error);
        }
    }

    /// <summary>
    /// Null passes only if T can hold it, as with string or int?; for int it throws, like a value
    /// of another type.
    /// </summary>
    private static T Typed(object? value) => value switch
    {
        T typed => typed,
        null when default(T) is null => default!,
        _ => throw new ArgumentException("Item is not of the correct type.", nameof(value)),
    };

    private static void CheckNewIndexArgument(int sourceLength, int index)
    {
        if (index < 0 || index > sourceLength)
            throw new ArgumentOutOfRangeException(nameof(index), $"Invalid new index {index} for source length {sourceLength}");
    }

    private static void CheckExistingIndexArgument(int sourceLength, int index)
    {
        if (index < 0 || index >= sourceLength)
            throw new ArgumentOutOfRangeException(nameof(index), $"Invalid existing index {index} for source length {sourceLength}");
    }

    private static void CheckRangeArguments(int sourceLength, int offset, int count)
    {
        if (offset < 0)
            throw new ArgumentOutOfRangeException(nameof(offset), $"Invalid offset {offset}");

        if (count < 0)
            throw new ArgumentOutOfRangeException(nameof(count), $"Invalid count {count}");

        // Subtracting avoids the overflow that offset + count could cause. For length 5, offset 3
        // allows a count of up to 2, and offset 5 a count of 0.
        if (sourceLength - offset < count)
            throw new ArgumentException($"Invalid offset ({offset}) or count + ({count}) for source length {sourceLength}");
    }

    private void CheckNotEmpty()
    {
        if (IsEmpty)
            throw new InvalidOperationException("The deque is empty.");
    }
}
