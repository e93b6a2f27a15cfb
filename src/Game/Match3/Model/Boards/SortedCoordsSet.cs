/*
 * Gives groups of matches a value identity based on the cells they cover. The constructor drops
 * duplicates and sorts by X and then Y, so equality and hash can simply walk the list.
 */
using Tilewind.Match3.Model.Matches;

namespace Tilewind.Match3.Model.Boards;

/// <summary>The cells that a group of matches covers, whatever the order in which the matches were found.</summary>
public sealed class SortedCoordsSet : IEquatable<SortedCoordsSet>
{
    private readonly List<Coords> _coords;

    public SortedCoordsSet(IEnumerable<Match> matches)
    {
        CoordsSet covered = new();
        foreach (Match match in matches)
        {
            foreach (Coords coords in match)
                covered.Add(coords);
        }

        _coords = [.. covered.OrderBy(static coords => coords.X).ThenBy(static coords => coords.Y)];
    }

    public bool Equals(SortedCoordsSet? other) => other is not null && _coords.SequenceEqual(other._coords);

    public override bool Equals(object? obj) => Equals(obj as SortedCoordsSet);

    public override int GetHashCode()
    {
        uint hash = 2166136261;
        // Each step depends on the order of the coordinates, and the sorting makes equal sets give
        // equal hashes.
        foreach (Coords coords in _coords)
            hash = (hash * 16777619) ^ (uint)coords.GetHashCode();

        return (int)hash;
    }
}
