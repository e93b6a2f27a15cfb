using System.Collections;
using System.Runtime.CompilerServices;

namespace Tilewind.Match3.Model;

/// <summary>The few goal counts of one tile or cell, in their order.</summary>
/// <remarks>The whole board is asked several times in a simulated move, so they take no memory of their own.</remarks>
public struct AssistPairs : IEnumerable<AssistPair>
{
    private Slots _slots;

    public AssistPairs(AssistPair pair)
        : this()
    {
        Add(pair);
    }

    public AssistPairs(AssistPair first, AssistPair second)
        : this()
    {
        Add(first);
        Add(second);
    }

    public int Count { get; private set; }

    public readonly AssistPair this[int index] => _slots[index];

    public void Add(AssistPair pair) => _slots[Count++] = pair;

    public readonly Enumerator GetEnumerator() => new(this);

    readonly IEnumerator<AssistPair> IEnumerable<AssistPair>.GetEnumerator() => GetEnumerator();

    readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // A tile has four layers that count, and so has a cell.
    [InlineArray(4)]
    private struct Slots
    {
        private AssistPair _first;
    }

    public struct Enumerator(AssistPairs pairs) : IEnumerator<AssistPair>
    {
        private int _index = -1;

        public readonly AssistPair Current => pairs[_index];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => ++_index < pairs.Count;

        public void Reset() => _index = -1;

        public readonly void Dispose()
        {
        }
    }
}
