using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>A move that the player could make; the default value stands for none.</summary>
/// <remarks>The cells are those of the board that was searched. Two moves are equal when they use the same cells.</remarks>
public readonly struct PossibleMove : IEquatable<PossibleMove>
{
    /// <summary>A swap that makes matches.</summary>
    public PossibleMove(Cell cell, Cell otherCell, MatchSet? matches)
        : this(cell, otherCell, matches, PossibleMoveType.Simple)
    {
    }

    public PossibleMove(Cell cell, Cell otherCell, MatchSet? matches, PossibleMoveType type)
    {
        bool isInOrder = cell.Coords < otherCell.Coords;
        FirstCell = isInOrder ? cell : otherCell;
        SecondCell = isInOrder ? otherCell : cell;
        Matches = matches;
        Type = type;
    }

    /// <summary>The lower or left one of both cells.</summary>
    public Cell FirstCell { get; }

    /// <summary>The other cell; the same one for a double tap.</summary>
    public Cell SecondCell { get; }

    /// <summary>The matches that the swap creates; null for boosters.</summary>
    public MatchSet? Matches { get; }

    public PossibleMoveType Type { get; }

    public PossibleMoveDir DirType
    {
        get
        {
            if (FirstCell.Coords.X == SecondCell.Coords.X)
                return PossibleMoveDir.Ver;

            return FirstCell.Coords.Y == SecondCell.Coords.Y ? PossibleMoveDir.Hor : PossibleMoveDir.Unknown;
        }
    }

    public static bool operator ==(PossibleMove a, PossibleMove b) => a.Equals(b);

    public static bool operator !=(PossibleMove a, PossibleMove b) => !a.Equals(b);

    public bool Equals(PossibleMove other) =>
        ReferenceEquals(FirstCell, other.FirstCell) && ReferenceEquals(SecondCell, other.SecondCell);

    public override bool Equals(object? obj) => obj is PossibleMove other && Equals(other);

    public override int GetHashCode() => ((FirstCell?.GetHashCode() ?? 0) * 397) ^ (SecondCell?.GetHashCode() ?? 0);

    public override string ToString() =>
        $"{FirstCell} {SecondCell} {string.Concat((Matches ?? []).Select(static match => $"{match} "))}";

    public int GetLongestMatchLength()
    {
        int longest = 0;
        foreach (Match match in Matches ?? [])
            longest = Math.Max(longest, match.Length);

        return longest;
    }

    /// <summary>The lengths of all matches of one colour together, for the colour that has most.</summary>
    public int GetMaxEqualMatchesLength()
    {
        Span<int> lengths = stackalloc int[(int)TileKinds.White + 1];
        int longest = 0;
        foreach (Match match in Matches ?? [])
        {
            if (match.Kind is < TileKinds.Green or > TileKinds.White)
                continue;

            lengths[(int)match.Kind] += match.Length;
            longest = Math.Max(longest, lengths[(int)match.Kind]);
        }

        return longest;
    }

    /// <summary>Returns the direction in which the tile at these coordinates slides in the swap.</summary>
    public CardinalDirections GetMoveDirectionForTile(Coords coords)
    {
        PossibleMoveDir line = DirType;
        if (line == PossibleMoveDir.Unknown)
            throw new InvalidOperationException("The DirType is undefined");

        Coords first = FirstCell.Coords;
        Coords second = SecondCell.Coords;
        int delta = line == PossibleMoveDir.Hor
            ? coords.X - (coords.X == first.X ? second.X : first.X)
            : coords.Y - (coords.Y == first.Y ? second.Y : first.Y);

        return (line, delta) switch
        {
            (PossibleMoveDir.Hor, -1) => CardinalDirections.E,
            (PossibleMoveDir.Hor, 1) => CardinalDirections.W,
            (PossibleMoveDir.Ver, -1) => CardinalDirections.N,
            (PossibleMoveDir.Ver, 1) => CardinalDirections.S,
            _ => throw new InvalidOperationException("GetMoveDirectionForTile: delta is wrong"),
        };
    }

    public bool HasCoord(Coords coords) => FirstCell.Coords == coords || SecondCell.Coords == coords;

    public bool HasSpeciality(TileSpeciality speciality) =>
        FirstCell.Tile?.Speciality == speciality || SecondCell.Tile?.Speciality == speciality;

    /// <summary>Returns both swapped cells, then all other cells of the matches. A cell of two matches comes twice.</summary>
    public IEnumerable<Coords> GetAllInvolvedCoords()
    {
        yield return FirstCell.Coords;
        yield return SecondCell.Coords;

        foreach (Coords coords in GetAllMatchedCoords())
        {
            if (!HasCoord(coords))
                yield return coords;
        }
    }

    public IEnumerable<Coords> GetAllMatchedCoords()
    {
        foreach (Match match in Matches ?? [])
        {
            foreach (Coords coords in match)
                yield return coords;
        }
    }
}
