using System.Collections;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Moves in the order in which they were found; of two over the same cells the first one stays.</summary>
public sealed class PossibleMoveSet : IReadOnlyList<PossibleMove>
{
    private readonly List<PossibleMove> _moves = [];
    private readonly HashSet<PossibleMove> _known = [];

    public int Count => _moves.Count;

    public PossibleMove this[int index] => _moves[index];

    public bool Add(PossibleMove move)
    {
        if (!_known.Add(move))
            return false;

        _moves.Add(move);
        return true;
    }

    public bool Contains(PossibleMove move) => _known.Contains(move);

    public void Clear()
    {
        _moves.Clear();
        _known.Clear();
    }

    public List<PossibleMove>.Enumerator GetEnumerator() => _moves.GetEnumerator();

    IEnumerator<PossibleMove> IEnumerable<PossibleMove>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
