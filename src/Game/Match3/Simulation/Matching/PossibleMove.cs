using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>A move that the player could make; the default value stands for none.</summary>
/// <remarks>The cells are those of the board that was searched. Two moves are equal when they use the same cells.</remarks>
public readonly partial struct PossibleMove : IEquatable<PossibleMove>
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

    /// <summary>What the swap lines up; null for boosters.</summary>
    public MatchSet? Matches { get; }

    public PossibleMoveType Type { get; }

    public static bool operator ==(PossibleMove a, PossibleMove b) => a.Equals(b);

    public static bool operator !=(PossibleMove a, PossibleMove b) => !a.Equals(b);

    public bool Equals(PossibleMove other) =>
        ReferenceEquals(FirstCell, other.FirstCell) && ReferenceEquals(SecondCell, other.SecondCell);

    public override bool Equals(object? obj) => obj is PossibleMove other && Equals(other);

    public override int GetHashCode() => ((FirstCell?.GetHashCode() ?? 0) * 397) ^ (SecondCell?.GetHashCode() ?? 0);

    public override string ToString() =>
        $"{FirstCell} {SecondCell} {string.Concat((Matches ?? []).Select(static match => $"{match} "))}";
}
