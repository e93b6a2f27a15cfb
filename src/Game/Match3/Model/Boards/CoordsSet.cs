/*
 * Stores coordinates in an array in insertion order and mirrors those that have a place in
 * CellBits as bits. Add, Remove and Clear change both together, because Contains relies on the
 * bits alone wherever a place exists. Coordinates without a place, for which PlaceOf is negative,
 * are found by scanning the array.
 */
using System.Collections;

namespace Tilewind.Match3.Model.Boards;

/// <summary>A set of coordinates that keeps the order of insertion.</summary>
/// <remarks>Every action of a simulated move holds one, so a look-up costs one bit test and no memory.</remarks>
public sealed class CoordsSet : IReadOnlyCollection<Coords>
{
    private const int FirstCapacity = 4;

    private Coords[] _items = [];
    private CellBits _onBoard;

    public CoordsSet()
    {
    }

    public CoordsSet(params ReadOnlySpan<Coords> items)
    {
        foreach (Coords item in items)
            Add(item);
    }

    public int Count { get; private set; }

    public Coords this[int index] => AsSpan()[index];

    public bool Add(Coords coords)
    {
        if (Contains(coords))
            return false;

        // The capacity grows 0, 4, 8, 16; the maximum with FirstCapacity is needed because
        // doubling zero stays zero.
        if (Count == _items.Length)
            Array.Resize(ref _items, Math.Max(FirstCapacity, Count * 2));

        _items[Count++] = coords;
        if (CellBits.PlaceOf(coords) is >= 0 and var place)
            _onBoard.Add(place);

        return true;
    }

    public void UnionWith(IEnumerable<Coords> others)
    {
        foreach (Coords coords in others)
            Add(coords);
    }

    public bool Contains(Coords coords)
    {
        int place = CellBits.PlaceOf(coords);
        return place >= 0 ? _onBoard.Has(place) : AsSpan().Contains(coords);
    }

    /// <summary>Removes coordinates, keeping the order of the others.</summary>
    public bool Remove(Coords coords)
    {
        int index = AsSpan().IndexOf(coords);
        if (index < 0)
            return false;

        Count--;
        // Count is already lowered here: removing index 1 of 4 items leaves Count 3 and moves 2
        // items down.
        Array.Copy(_items, index + 1, _items, index, Count - index);
        if (CellBits.PlaceOf(coords) is >= 0 and var place)
            _onBoard.Remove(place);

        return true;
    }

    public void Clear()
    {
        // The array is kept for reuse; entries from Count on are stale and stay hidden behind
        // AsSpan.
        Count = 0;
        _onBoard = default;
    }

    /// <summary>
    /// The span views the current array, so an Add that grows the set leaves an earlier span on the
    /// old one.
    /// </summary>
    public ReadOnlySpan<Coords> AsSpan() => _items.AsSpan(0, Count);

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<Coords> IEnumerable<Coords>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(CoordsSet set) : IEnumerator<Coords>
    {
        private int _index = -1;

        public readonly Coords Current => set._items[_index];

        readonly object IEnumerator.Current => Current;

        /// <summary>
        /// Count is read anew at each step, so items added during a loop are visited too.
        /// </summary>
        public bool MoveNext() => ++_index < set.Count;

        public void Reset() => _index = -1;

        public readonly void Dispose()
        {
        }
    }
}
