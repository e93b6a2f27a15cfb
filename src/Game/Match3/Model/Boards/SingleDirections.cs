/*
 * Splits a direction mask into its set bits, lowest first, without building a list. A foreach on
 * the struct uses the public enumerator directly, while going through the interfaces boxes it.
 */
using System.Collections;

namespace Tilewind.Match3.Model.Boards;

/// <summary>The single directions of a mask, clockwise from north.</summary>
public readonly struct SingleDirections(CardinalDirections mask) : IEnumerable<CardinalDirections>
{
    public Enumerator GetEnumerator() => new((int)mask);

    IEnumerator<CardinalDirections> IEnumerable<CardinalDirections>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(int mask) : IEnumerator<CardinalDirections>
    {
        private int _rest = mask;

        public CardinalDirections Current { get; private set; }

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (_rest == 0)
                return false;

            // A number and its negative share only the lowest set bit: 12 gives 4, and the XOR
            // leaves 8 for the next call.
            int lowest = _rest & -_rest;
            _rest ^= lowest;
            Current = (CardinalDirections)lowest;
            return true;
        }

        public void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
        }
    }
}
