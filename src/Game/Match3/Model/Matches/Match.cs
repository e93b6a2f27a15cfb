using System.Collections;
using Tilewind.Core.Containers;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Matches;

/// <summary>A line of three or more tiles of one colour, or a square of four.</summary>
public readonly struct Match(Coords start, int length, CardinalDirections direction, TileKinds kind, MatchType matchType)
    : IEquatable<Match>, IEnumerable<Coords>
{
    private readonly CardinalDirections _direction = direction;

    /// <summary>The first cell of a line, the lower left one of a square.</summary>
    public Coords Start { get; } = start;

    public int Length { get; } = length;

    public TileKinds Kind { get; } = kind;

    public MatchType MatchType { get; } = matchType;

    public float DefaultPriority => MatchType switch
    {
        MatchType.Normal => Length,
        MatchType.Square => 3.5f,
        _ => 0,
    };

    public static bool operator ==(Match a, Match b) => a.Equals(b);

    public static bool operator !=(Match a, Match b) => !a.Equals(b);

    public Coords GetCoords(int offset) => MatchType == MatchType.Square
        ? MatchHelper.SquareCoordsFromIndex(offset, Start)
        : Start.GoSingleCardinalDirection(_direction, offset);

    /// <summary>The cells from the start on.</summary>
    public Match GetAllCoords() => this;

    /// <summary>The cells of a line from its third last to its last, then those before them; a square as it is.</summary>
    public IEnumerable<Coords> GetAllCoordsStartingInTheMiddle()
    {
        int first = MatchType == MatchType.Square ? 0 : Length - 3;
        for (int i = first; i < Length; i++)
            yield return GetCoords(i);

        for (int i = 0; i < first; i++)
            yield return GetCoords(i);
    }

    public bool Contains(Coords coords)
    {
        if (coords == Start)
            return true;

        if (MatchType == MatchType.Square)
            return (uint)(coords.X - Start.X) < 2 && (uint)(coords.Y - Start.Y) < 2;

        return CardinalDirectionsHelper.GetDistanceAndDirrection(Start, coords, out CardinalDirections way, out int distance)
            && way == _direction
            && distance < Length;
    }

    public bool AnyOverlap(Match other)
    {
        foreach (Coords coords in other)
        {
            if (Contains(coords))
                return true;
        }

        return false;
    }

    /// <summary>The cell where two lines cross.</summary>
    public bool EdgeIntersect(Match other, out Coords coords)
    {
        coords = new Coords(Start.X, other.Start.Y);
        if (Contains(coords) && other.Contains(coords))
            return true;

        coords = new Coords(other.Start.X, Start.Y);
        if (Contains(coords) && other.Contains(coords))
            return true;

        coords = default;
        return false;
    }

    public SimplifiedDirections GetSimplifiedDirections() => _direction.GetSimplifiedDirections();

    /// <summary>The sides of a cell that do not lead into the match.</summary>
    public CardinalDirections GetMatchAdjacentShape(Coords coord)
    {
        CardinalDirections shape = CardinalDirections.N_E_S_W;
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            if (Contains(coord.GoSingleCardinalDirection(direction)))
                shape &= ~direction;
        }

        return shape;
    }

    /// <summary>Adds the neighbours of every cell of the match, also those that belong to the match.</summary>
    public void GetMatchAdjacentCoords(CoordsSet coords)
    {
        foreach (Coords own in this)
        {
            foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
                coords.Add(own.GoSingleCardinalDirection(direction));
        }
    }

    /// <summary>Whether both cover the same cells in the same way; the colour is not looked at.</summary>
    public bool Equals(Match other) => Start == other.Start
        && Length == other.Length
        && _direction == other._direction
        && MatchType == other.MatchType;

    public override bool Equals(object? obj) => obj is Match other && Equals(other);

    public override int GetHashCode() =>
        (((((Start.GetHashCode() * 397) ^ Length) * 397) ^ (int)_direction) * 397) ^ (int)MatchType;

    public override string ToString() =>
        $"Match: {string.Concat(this.Select(coords => $"{coords},"))} of kind {Kind} of type {MatchType}";

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<Coords> IEnumerable<Coords>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Returns the cell for this match's special tile: a preferred cell, else the tile that settled last, else the middle.
    /// </summary>
    public Coords GetSpawnCoord(IReadOnlyList<Coords>? preferredCoords, FixedSizeQueue<int>? lastSettledTileIds, Grid? grid)
    {
        if (preferredCoords is not null)
        {
            List<Coords> preferredInside = preferredCoords.Where(Contains).ToList();
            if (preferredInside.Count > 0)
                return preferredInside.Count == 1 ? preferredInside[0] : preferredInside.DeterministicRandomInSelf();
        }

        return FindLastSettled(lastSettledTileIds, grid) ?? GetSpawnCoord(grid);
    }

    public Coords GetSpawnCoord(Grid? grid) => (MatchType, Length) switch
    {
        (MatchType.Normal, 3) => GetCoords(1),
        (MatchType.Normal, 4 or 5) => GetCoords(2),
        _ => Start,
    };

    private Coords? FindLastSettled(FixedSizeQueue<int>? lastSettledTileIds, Grid? grid)
    {
        if (lastSettledTileIds is null || grid is null)
            return null;

        // The queue runs from the oldest to the newest, so the last one found is wanted.
        Coords? lastSettled = null;
        foreach (int tileId in lastSettledTileIds)
            lastSettled = FindTile(tileId, grid) ?? lastSettled;

        return lastSettled;
    }

    private Coords? FindTile(int tileId, Grid grid)
    {
        foreach (Coords coords in this)
        {
            if (grid.TryGetCell(coords, out Cell? cell) && cell.Tile is { } tile && tile.Id == tileId)
                return coords;
        }

        return null;
    }

    public struct Enumerator(Match match) : IEnumerator<Coords>
    {
        private int _offset = -1;

        public readonly Coords Current => match.GetCoords(_offset);

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => ++_offset < match.Length;

        public void Reset() => _offset = -1;

        public readonly void Dispose()
        {
        }
    }
}
