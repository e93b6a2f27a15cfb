using System.Collections;
using Tilewind.Match3.Model.Matches;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Matches in the order in which they were found, each once.</summary>
/// <remarks>A board has few at a time, so a look through the list is quicker than a table.</remarks>
public sealed class MatchSet : IReadOnlyList<Match>
{
    private readonly List<Match> _matches = new(8);

    public int Count => _matches.Count;

    public Match this[int index] => _matches[index];

    public bool Add(Match match)
    {
        if (_matches.Contains(match))
            return false;

        _matches.Add(match);
        return true;
    }

    public bool Contains(Match match) => _matches.Contains(match);

    /// <summary>Takes out the matches that meet a condition; the others keep their order.</summary>
    public int RemoveWhere(Predicate<Match> condition) => _matches.RemoveAll(condition);

    public void Clear() => _matches.Clear();

    public List<Match>.Enumerator GetEnumerator() => _matches.GetEnumerator();

    IEnumerator<Match> IEnumerable<Match>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
